import { Component } from '@angular/core';

@Component({
  selector: 'app-root',
  standalone: false,
  template: `
    <ion-app><ion-router-outlet id="root-outlet" /></ion-app>
  `,
})
export class AppComponent {}
