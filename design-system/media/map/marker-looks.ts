/*
 * Draws the icons of single markers and the markers that stand for whole clusters, whose size
 * grows with their count.
 */
import type { Renderer } from '@googlemaps/markerclusterer';
import { getAssetPath } from '@stencil/core';

const picture = (name: string, width: number, height: number): google.maps.Icon => ({
  url: getAssetPath(`assets-map/${name}.svg`),
  scaledSize: new google.maps.Size(width, height),
});

/**
 * Functions, because google.maps.Size exists only once the service's script has run.
 */
export const markerIcons = {
  normal: () => picture('map-marker', 22, 30),
  hovered: () => picture('map-marker', 24, 32),
  open: () => picture('map-marker', 30, 44),
};

function clusterIcon(count: number): google.maps.Icon {
  // 19 markers give 60 pixels, 20 to 49 give 80, and 50 or more 88; at 80 the anchor is 40, 40,
  // the picture's middle.
  const [name, size] = count < 20 ? ['10-19', 60] : count < 50 ? ['30-49', 80] : ['40-79', 88];
  return { ...picture(`marker_cluster${name}`, size, size), anchor: new google.maps.Point(size / 2, size / 2) };
}

export const clusterRenderer: Renderer = {
  render: ({ count, position }) =>
    new google.maps.Marker({
      position,
      icon: clusterIcon(count),
      label: { text: String(count), color: 'white', fontSize: '12px' },
      title: `Cluster of ${count} markers`,
      zIndex: google.maps.Marker.MAX_ZINDEX + count,
    }),
};
