import { Component } from '@stencil/core';

/** Stacks its children with the grid's spacing. It draws nothing: its style sheet does it all. */
@Component({ tag: 'nuvra-ui-grid-control-column', styleUrl: 'grid-control-column.css' })
export class GridControlColumn {}
