import { Component, Prop, h } from '@stencil/core';

/** A place that the map around it marks. @slot - its `nuvra-ui-map-info-layer`, as the first child */
@Component({ tag: 'nuvra-ui-map-marker' })
export class MapMarker {
  /** The latitude. */
  @Prop() lat?: number;
  /** The longitude. */
  @Prop() lng?: number;

  render() {
    return <slot />;
  }
}
