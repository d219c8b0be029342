import { Component, Prop } from '@stencil/core';

/** A place that the map around it marks. Its first child is its `nuvra-ui-map-info-layer`. */
@Component({ tag: 'nuvra-ui-map-marker' })
export class MapMarker {
  /** The latitude. */
  @Prop() lat?: number;
  /** The longitude. */
  @Prop() lng?: number;
}
