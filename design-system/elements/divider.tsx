/*
 * Draws a bare rule in a shadow root, without props.
 */
import { Component, h } from '@stencil/core';

@Component({ tag: 'nuvra-ui-divider', shadow: true })
export class Divider {
  render() {
    return <hr />;
  }
}
