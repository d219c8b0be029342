/*
 * Keeps one service marker for each place's element and decides which of them stand on the map.
 * Places come in through take, which changes the set; show then picks by filter names and puts the
 * chosen ones on the map, or hands them to the clusterer if cluster was called. So show has to
 * follow both take and cluster before the map is up to date.
 */
import type { MarkerClusterer } from '@googlemaps/markerclusterer';
import { clusterRenderer, markerIcons } from './marker-looks';
import type { Place } from './places';

type Marker = google.maps.Marker;

/** The markers on a map: alone or in clusters, all of them or those of some categories. */
export class Markers {
  private byElement = new Map<Element, Marker>();
  private clusterer?: MarkerClusterer;

  constructor(
    private readonly map: google.maps.Map,
    private readonly onClick: (marker: Marker, element: Element) => void,
  ) {}

  private get all(): Marker[] {
    return Array.from(this.byElement.values());
  }

  /** Those that were there keep their markers. */
  take(places: Place[]): void {
    const before = this.byElement;
    this.byElement = new Map(
      places.map(({ element, position, title, ...values }) => {
        // The values left over include filterNames, which show later reads back from the marker.
        const marker = before.get(element) ?? this.create(element, { position, title });
        marker.setValues({ position, title, ...values });
        return [element, marker];
      }),
    );
    for (const [element, marker] of before) if (!this.byElement.has(element)) marker.setMap(null);
  }

  includes(marker: Marker): boolean {
    return this.all.includes(marker);
  }

  private create(element: Element, options: google.maps.MarkerOptions): Marker {
    const marker = new google.maps.Marker({
      map: this.map,
      icon: markerIcons.normal(),
      optimized: false,
      ...options,
    });
    // While a marker is not clickable, the pointer leaves its icon as it is.
    marker.addListener('mouseover', () => marker.getClickable() && marker.setIcon(markerIcons.hovered()));
    marker.addListener('mouseout', () => marker.getClickable() && marker.setIcon(markerIcons.normal()));
    marker.addListener('click', () => this.onClick(marker, element));
    return marker;
  }

  /**
   * The class is passed in, as the import above is of the type only and loads nothing.
   */
  cluster(Clusterer: typeof MarkerClusterer): void {
    this.clusterer = new Clusterer({ map: this.map, renderer: clusterRenderer });
  }

  /** Those that have one of these names; without names all. */
  show(names?: string[]): Marker[] {
    const { all, clusterer, map } = this;
    const namesOf = (marker: Marker) => marker.get('filterNames') as string[];
    // One shared name is enough; a marker without names shows only when no names are given.
    const chosen = new Set(all.filter((marker) => !names || namesOf(marker).some((name) => names.includes(name))));
    // With a clusterer every marker first leaves the map, since the clusterer itself places single
    // markers and clusters.
    for (const marker of all) marker.setMap(!clusterer && chosen.has(marker) ? map : null);
    clusterer?.clearMarkers();
    clusterer?.addMarkers(Array.from(chosen));
    return Array.from(chosen);
  }

  filter(names: string[], fitsAll: boolean): void {
    const chosen = this.show(names);
    // This fits all markers, also those the filter hides; otherwise only a clustered map moves, to
    // the chosen ones.
    if (fitsAll) this.fit();
    else if (this.clusterer) this.fit(chosen);
  }

  fit(markers = this.all): void {
    if (!markers.length) return; // empty bounds would show the ocean
    const bounds = new google.maps.LatLngBounds();
    for (const marker of markers) bounds.extend(marker.getPosition()!);
    this.map.fitBounds(bounds);
  }
}
