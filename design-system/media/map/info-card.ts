import { whenLaidOut } from '../../foundations/dom';
import { Timer } from '../../foundations/timer';
import { isMobile, isTablet } from '../../foundations/viewport';
import { markerIcons } from './marker-looks';

type Marker = google.maps.Marker;

interface Frame {
  readonly area?: HTMLElement;
  /** Where the card shows. */
  readonly container?: HTMLElement;
  readonly map?: google.maps.Map;
  readonly infoLayerZoomLevel?: number;
  readonly closingInfoLayer: { emit(): unknown };
}

const slideOutTime = 400;

/** The card of the marker that was clicked, and how the map makes room for it. */
export class InfoCard {
  /** Its card shows. */
  marker?: Marker;
  /** The zoom to return to. */
  private currentZoom?: number;
  private currentlyZooming = false;
  private readonly timer = new Timer();

  constructor(private readonly frame: Frame) {}

  /** A card that shows slides out first. */
  open(marker: Marker, infoLayer: Element): void {
    this.stopWaiting();
    if (!this.marker) return this.show(marker, infoLayer);
    this.mark('changing', true);
    this.timer.start(slideOutTime, () => this.show(marker, infoLayer));
  }

  readonly close = (): void => {
    this.hide();
    if (this.currentZoom !== undefined) this.zoomTo(this.currentZoom);
    this.frame.closingInfoLayer.emit();
  };

  /** A zoom that is not the card's own takes the marker from its side, and is the one to keep. */
  readonly onZoom = (): void => {
    if (this.currentlyZooming) return;
    this.hide();
    this.currentZoom = this.frame.map!.getZoom();
  };

  stopWaiting(): void {
    this.timer.cancel();
    this.mark('changing', false);
  }

  private mark(name: 'is-visible' | 'changing' | 'small', isOn: boolean): void {
    this.frame.container?.classList.toggle(name === 'small' ? 'nuvraui-small' : name, isOn);
  }

  private zoomTo(zoom: number): void {
    this.currentlyZooming = true;
    this.frame.map!.setZoom(zoom);
    this.currentlyZooming = false;
  }

  private hide(): void {
    this.mark('is-visible', false);
    this.frame.container?.style.removeProperty('height');
    this.marker?.setIcon(markerIcons.normal());
    this.marker?.setClickable(true);
    this.marker = undefined;
  }

  private show(marker: Marker, infoLayer: Element): void {
    const container = this.frame.container!;
    const card = infoLayer.cloneNode(true) as HTMLElement;
    this.stopWaiting();
    this.hide();
    this.marker = marker;
    marker.setIcon(markerIcons.open());
    marker.setClickable(false);
    container.replaceChildren(card);
    this.mark('is-visible', true);
    this.mark('small', card.getAttribute('small') === 'true');
    container.focus({ preventScroll: true }); // the marker can't be used now, and the Tab key should lead into the card
    this.zoomIn();

    const makeRoom = () => whenLaidOut(card, () => requestAnimationFrame(() => this.makeRoom(marker)));
    card.addEventListener('closeClicked', this.close);
    card.addEventListener('imageSrcLoaded', makeRoom);
    void (card as HTMLNuvraUiMapInfoLayerElement).componentOnReady().then(makeRoom); // a picture may never come
  }

  private zoomIn(): void {
    const level = this.frame.infoLayerZoomLevel;
    const zoom = this.frame.map!.getZoom();
    if (zoom !== level || this.currentZoom === undefined) this.currentZoom = zoom;
    if (level && this.currentZoom! < level) this.zoomTo(level);
  }

  /** Puts the marker where the card points: above it on a phone, else to its left. */
  private makeRoom(marker: Marker): void {
    if (marker !== this.marker) return;
    const { area, container, map } = this.frame as Required<Frame>;
    const highest = area.offsetHeight - (isMobile() ? 80 : isTablet() ? 32 : 48);
    if (container.offsetHeight >= highest) container.style.height = `${highest}px`;
    map.panTo(marker.getPosition()!);
    if (isMobile()) map.panBy(0, area.offsetHeight / 2 - 55);
    else map.panBy(container.offsetWidth - area.offsetWidth / 2 + (isTablet() ? 44 : 52), -30);
  }
}
