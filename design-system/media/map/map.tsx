import { Component, Element, Event, type EventEmitter, Listen, Method, Prop, Watch, h } from '@stencil/core';
import { followChildren } from '../../foundations/children';
import { classes } from '../../foundations/classes';
import type { TagPillSelection } from '../../foundations/composites';
import { hasOnlyOtherHeight } from '../../foundations/viewport';
import { InfoCard } from './info-card';
import { mapDesigns } from './map-designs';
import { isMapsScriptLoaded, loadMapsScript } from './maps-script';
import { Markers } from './markers';
import { type Places, positionOf, readPlaces } from './places';

const styledType = 'map_style';

const defaultOptions: google.maps.MapOptions = {
  scrollwheel: true,
  draggable: true,
  disableDoubleClickZoom: true,
  streetViewControl: false,
  clickableIcons: true,
  fullscreenControl: false,
};

/** A map of the maps service. It reads its markers and circles from its children, and shows none of them. */
@Component({ tag: 'nuvra-ui-map', styleUrl: 'map.css', assetsDirs: ['assets-map'], shadow: true })
export class NuvraMap {
  @Element() host!: HTMLElement;
  /** The page's key for the service; without it nothing loads. */
  @Prop() apiKey?: string;
  /** places also loads the service's places library, which calls the page's `initAutocomplete`. */
  @Prop() apiType = 'maps';
  /** The latitude of the centre at the start. */
  @Prop() lat?: number;
  /** Its longitude. */
  @Prop() lng?: number;
  /** The zoom at the start. */
  @Prop() zoom = 10;
  /** Shows all markers at the start, and after each change of the filter. */
  @Prop() fitBounds = true;
  /** Options for the service, over ours. */
  @Prop() options?: google.maps.MapOptions;
  /** Markers that stand close together show as one. */
  @Prop() clusters = true;
  /** The name of the map's look. */
  @Prop() mapDesign = 'nuvraBright';
  /** Shows a pill for each category of the markers, if there are several. */
  @Prop() filtersEnabled?: boolean;
  /** alphabetically_asc or count_desc; without it as the categories appear. */
  @Prop() filterSortOrder?: string;
  /** The pills show how many markers they stand for. */
  @Prop() filterShowCount = true;
  /** The pills show their icons. */
  @Prop() filterShowIcon?: boolean;
  /** The least zoom while a card is open. */
  @Prop() infoLayerZoomLevel?: number;

  /** The service's script, which this map has put on the page, has loaded. */
  @Event() googleMapsApiKeyLoaded!: EventEmitter<void>;
  /** The card was closed, if one was open. */
  @Event() closingInfoLayer!: EventEmitter<void>;

  area?: HTMLElement;
  container?: HTMLElement;
  map?: google.maps.Map;
  private places!: Places;
  private markers?: Markers;
  private circles: google.maps.Circle[] = [];
  /** The chosen pills, which may be so before the markers are there; none stands for all, also for those that come. */
  private filterNames: string[] = [];
  private readonly card: InfoCard = new InfoCard(this);

  connectedCallback(): void {
    this.start();
  }

  disconnectedCallback(): void {
    this.card.stopWaiting();
  }

  componentWillLoad(): void {
    followChildren(this, () => {
      this.places = readPlaces(this.host);
      this.showPlaces();
    });
  }

  componentDidLoad(): void {
    this.start();
  }

  /** Hands options to the service's map. Refused while there is none. */
  @Method()
  async setOptions(options: google.maps.MapOptions): Promise<void> {
    if (!this.map) throw new Error('The map has not been created yet.');
    this.map.setOptions(options);
  }

  @Listen('googleMapsApiKeyLoaded', { target: 'document' })
  @Watch('apiKey')
  @Watch('lat')
  @Watch('lng')
  start(): void {
    if (this.map || !this.apiKey || !this.area?.isConnected) return;
    loadMapsScript(this.apiKey, this.apiType === 'places', this.announceScript);
    const center = positionOf(this);
    if (center && isMapsScriptLoaded()) this.createMap(this.area, center);
  }

  @Listen('resize', { target: 'window', passive: true })
  onResize(): void {
    if (!hasOnlyOtherHeight()) this.card.close();
  }

  /** Other maps wait for it, also when this one has left the page meanwhile. */
  private readonly announceScript = (): void => {
    if (this.host.isConnected) this.googleMapsApiKeyLoaded.emit();
    else document.dispatchEvent(new CustomEvent('googleMapsApiKeyLoaded'));
  };

  private createMap(area: HTMLElement, center: google.maps.LatLngLiteral): void {
    const { ROADMAP } = google.maps.MapTypeId;
    const design = mapDesigns[this.mapDesign];
    const types = design?.styles
      ? { mapTypeControl: false, mapTypeControlOptions: { mapTypeIds: [ROADMAP, styledType] } }
      : { mapTypeId: ROADMAP };
    const options = { ...defaultOptions, zoom: this.zoom, ...this.options, center, ...types };
    const map = (this.map = new google.maps.Map(area, options));
    if (design?.styles) {
      map.mapTypes.set(styledType, new google.maps.StyledMapType(design.styles, { name: design.name }));
      map.setMapTypeId(styledType);
    }
    map.addListener('dragstart', this.card.close);
    map.addListener('click', this.card.close);
    map.addListener('zoom_changed', this.card.onZoom);
    google.maps.event.addListenerOnce(map, 'idle', () => void this.addPlaces(map));
  }

  private async addPlaces(map: google.maps.Map): Promise<void> {
    const engine = this.clusters ? await import('@googlemaps/markerclusterer') : undefined;
    this.markers = new Markers(map, (marker, element) => {
      const infoLayer = element.querySelector('nuvra-ui-map-info-layer');
      if (infoLayer) this.card.open(marker, infoLayer);
    });
    if (engine) this.markers.cluster(engine.MarkerClusterer);
    this.showPlaces();
  }

  private showPlaces(): void {
    const { card, map, markers, places } = this;
    if (!markers) return;
    for (const circle of this.circles) circle.setMap(null);
    this.circles = places.circles.map((circle) => new google.maps.Circle({ ...circle, strokeWeight: 0 }));
    for (const circle of this.circles) circle.setMap(map!);
    markers.take(places.markers);
    if (card.marker && !markers.includes(card.marker)) card.close();
    this.filterNames = this.filterNames.filter((name) => places.filters.some(({ filterName }) => filterName === name));
    const isFiltered = this.filterNames.length > 0;
    const shown = markers.show(isFiltered ? this.filterNames : undefined);
    if (card.marker) return; // it stands where its card points
    if (this.fitBounds) markers.fit();
    else if (isFiltered && this.clusters) markers.fit(shown);
  }

  private readonly onFilter = ({ detail: { filterNames } }: CustomEvent<TagPillSelection>): void => {
    const isAll = filterNames.length === this.places.filters.length;
    // pills that have only just come say so too, and the map stands where its card points
    if (isAll && !this.filterNames.length && this.card.marker) return;
    this.filterNames = isAll ? [] : filterNames;
    this.markers?.filter(filterNames, this.fitBounds);
  };

  private pills() {
    const showCount = this.filterShowCount;
    return (
      <nuvra-ui-tag-pill-group
        isAllButtonVisible
        allButtonCount={this.places.markerCount}
        sortOrder={this.filterSortOrder}
        showCount={showCount}
        onTagPillClick={this.onFilter}
      >
        {this.places.filters.map(({ filterName, filterText, filterIcon, count }) => (
          <nuvra-ui-tag-pill
            key={filterName}
            filterName={filterName}
            text={filterText}
            count={showCount ? count : undefined}
            icon={this.filterShowIcon ? filterIcon : undefined}
          />
        ))}
      </nuvra-ui-tag-pill-group>
    );
  }

  render() {
    return [
      this.filtersEnabled && this.places.filters.length > 1 && this.pills(),
      <div key="container" class={classes('container')}>
        <div class={classes('map')} ref={(area) => (this.area = area)} />
        <div id="info-layer-container" tabindex={-1} ref={(container) => (this.container = container)} />
      </div>,
    ];
  }
}
