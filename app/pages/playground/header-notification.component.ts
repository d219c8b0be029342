import { Component } from '@angular/core';

/** A notice in a page's head. */
@Component({
  selector: 'nuvra-header-notification',
  template: `
    <img src="assets/icon/nuvra-bells.svg" alt="" />
    <ng-content />
  `,
  styles: `
    :host {
      display: block;
      width: 85%;
      margin: auto;
      padding: 0 var(--nuvra-padding) var(--nuvra-padding);
      box-sizing: border-box;
      border-radius: 8px;
      background: var(--nuvra-turquoise);
      color: var(--nuvra-white);
      font-size: 18px;
      text-align: center;
    }

    img {
      display: block;
      width: 55px;
      height: 55px;
      margin: auto;
      translate: 0 -50%;
    }
  `,
})
export class HeaderNotificationComponent {}
