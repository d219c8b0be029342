import type { MarkerClusterer } from '@googlemaps/markerclusterer';
import { clusterRenderer, markerIcons } from './marker-looks';
import type { Place } from './places';

type Marker = google.maps.Marker;

/** The markers on a map: alone or in clusters, all of them or those of some categories. */
export class Markers {
  private readonly all: Marker[];
  private clusterer?: MarkerClusterer;

  constructor(
    private readonly map: google.maps.Map,
    places: Place[],
    onClick: (marker: Marker, place: Place) => void,
  ) {
    this.all = places.map((place) => {
      const { id, position, title, filterNames } = place;
      const marker = new google.maps.Marker({ map, position, title, icon: markerIcons.normal(), optimized: false });
      marker.setValues({ id, filterNames });
      marker.addListener('mouseover', () => marker.getClickable() && marker.setIcon(markerIcons.hovered()));
      marker.addListener('mouseout', () => marker.getClickable() && marker.setIcon(markerIcons.normal()));
      marker.addListener('click', () => onClick(marker, place));
      return marker;
    });
  }

  cluster(Clusterer: typeof MarkerClusterer): void {
    this.clusterer = new Clusterer({ map: this.map, markers: this.all, renderer: clusterRenderer });
  }

  /** Leaves those that have one of these names. */
  filter(names: string[], fitsAll: boolean): void {
    const { all, clusterer, map } = this;
    const chosen = all.filter((marker) => (marker.get('filterNames') as string[]).some((name) => names.includes(name)));
    for (const marker of all) marker.setMap(!clusterer && chosen.includes(marker) ? map : null);
    clusterer?.clearMarkers();
    clusterer?.addMarkers(chosen);
    if (fitsAll) this.fit();
    else if (clusterer) this.fit(chosen);
  }

  fit(markers = this.all): void {
    if (!markers.length) return; // empty bounds would show the ocean
    const bounds = new google.maps.LatLngBounds();
    for (const marker of markers) bounds.extend(marker.getPosition()!);
    this.map.fitBounds(bounds);
  }
}
