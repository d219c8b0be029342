/*
 * Button that navigates to a given address and puts its arrow on the side it leads to. The
 * direction input decides both the arrow and the kind of navigation.
 */
import { Component, inject, input } from '@angular/core';
import { NavController } from '@ionic/angular/common';

/** Leads a page back or forward. */
@Component({
  selector: 'nuvra-nav-button',
  template: `
    <button type="button" (click)="navigate()">
      @if (navDirection() === 'back') {
        <span aria-hidden="true">◀</span>
      }
      {{ label() }}
      @if (navDirection() !== 'back') {
        <span aria-hidden="true">▶</span>
      }
    </button>
  `,
  styles: `
    button {
      padding: 0;
      background: none;
      color: var(--nuvra-red);
      font: 20px var(--ion-font-family);
    }
  `,
})
export class NavButtonComponent {
  private readonly nav = inject(NavController);
  readonly target = input.required<string>();
  readonly label = input<string>();
  /** How the next page comes in. */
  readonly navDirection = input<'back' | 'forward'>('forward');

  protected async navigate(): Promise<void> {
    // Both branches go to `target`; the direction changes the page animation and how Ionic treats
    // its page stack, not the destination.
    if (this.navDirection() === 'back') await this.nav.navigateBack(this.target());
    else await this.nav.navigateForward(this.target());
  }
}
