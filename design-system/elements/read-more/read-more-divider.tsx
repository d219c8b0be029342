import { Component } from '@stencil/core';

/** Marks where a nuvra-ui-read-more folds its content. */
@Component({ tag: 'nuvra-ui-read-more-divider', styles: ':host(:not([hidden])) { display: block }', shadow: true })
export class ReadMoreDivider {}
