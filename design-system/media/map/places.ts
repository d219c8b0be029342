import { elementsByTag } from '../../foundations/dom';
import { type FilterEntry, filterEntriesOf, filterNamesOf } from './filters';

export interface Place {
  /** The position of its element among the map's markers. */
  id: number;
  position: google.maps.LatLngLiteral;
  title?: string;
  filterNames: string[];
  /** What declares it. */
  element: Element;
}

export interface Places {
  markers: Place[];
  circles: google.maps.CircleOptions[];
  filters: FilterEntry[];
  markerCount: number;
}

/** 0 is a coordinate like any other. */
export const positionOf = ({ lat, lng }: { lat?: number; lng?: number }): google.maps.LatLngLiteral | undefined =>
  Number.isFinite(lat) && Number.isFinite(lng) ? { lat: lat!, lng: lng! } : undefined;

/** What the children of a map declare. One without its coordinates, or a circle without a radius, is left out. */
export function readPlaces(host: Element): Places {
  const markers = elementsByTag(host, 'nuvra-ui-map-marker');
  return {
    markerCount: markers.length,
    filters: filterEntriesOf(elementsByTag(host, 'nuvra-ui-map-info-layer')),
    markers: markers.flatMap((marker, id) => {
      const position = positionOf(marker);
      const infoLayer = marker.querySelector('nuvra-ui-map-info-layer');
      const filterNames = filterNamesOf(infoLayer?.filterText);
      return position ? { id, position, title: infoLayer?.headerTitle, filterNames, element: marker } : [];
    }),
    circles: elementsByTag(host, 'nuvra-ui-map-circle').flatMap((circle) => {
      const { radius, fillColor } = circle;
      const center = positionOf(circle);
      return center && radius ? { center, radius, fillColor, draggable: false, editable: false, clickable: false } : [];
    }),
  };
}
