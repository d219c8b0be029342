import { booleanAttribute, Component, input } from '@angular/core';
import { IonSkeletonText } from '@ionic/angular/ion-skeleton-text';
import { reloadApp } from '../../services/general/navigation';
import { ErrorCardComponent } from '../../shell/error-card/error-card.component';

/** Stands for the tiles while their code is on its way, or when it did not come. */
@Component({
  selector: 'app-overview-placeholder',
  imports: [ErrorCardComponent, IonSkeletonText],
  template: `
    @if (failed()) {
      <app-error-card (reload)="reloadApp()" />
    } @else {
      <ion-skeleton-text animated />
      <ion-skeleton-text animated />
    }
  `,
  styles: 'ion-skeleton-text { height: 180px; border-radius: var(--nuvra-border-radius) }',
  host: { class: 'stack' },
})
export class OverviewPlaceholderComponent {
  readonly failed = input(false, { transform: booleanAttribute });
  protected readonly reloadApp = reloadApp;
}
