import { Component, Prop } from '@stencil/core';

/** A circle that the map around it draws. */
@Component({ tag: 'nuvra-ui-map-circle' })
export class MapCircle {
  /** The latitude of its centre. */
  @Prop() lat?: number;
  /** The longitude of its centre. */
  @Prop() lng?: number;
  /** In metres. */
  @Prop() radius?: number;
  /** A colour as in a style sheet. */
  @Prop() fillColor?: string;
}
