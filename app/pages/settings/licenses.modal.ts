import { Component, CUSTOM_ELEMENTS_SCHEMA, signal } from '@angular/core';
import { IonFooter } from '@ionic/angular/ion-footer';
import { TranslatePipe } from '@ngx-translate/core';
import { ErrorCardComponent } from '../../shell/error-card/error-card.component';
import { sheetCloser } from '../../shell/sheet/sheet-closer';
import { SheetComponent } from '../../shell/sheet/sheet.component';

/** The packages of one publisher; the build writes them. */
interface Publisher {
  sPublisher: string;
  aLicenses: {
    name: string;
    licenses: string;
    /** With `bIsLink` its address. */
    licenseText: string;
    bIsLink?: boolean;
  }[];
}

/** Whose work is in the app, and on which terms. */
@Component({
  selector: 'app-licenses',
  imports: [ErrorCardComponent, IonFooter, SheetComponent, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    <nuvra-modal>
      <nuvra-ui-headline size="h4" scheme="darkgrey" [text]="'SETTINGS.SUBTITLE.LICENSEINFORMATION' | translate" />
      @if (licenseData(); as publishers) {
        <nuvra-ui-accordion>
          @for (publisher of publishers; track $index) {
            <nuvra-ui-accordion-pane [slot]="'Pane' + $index" [paneTitle]="publisher.sPublisher">
              @for (license of publisher.aLicenses; track $index) {
                <h2>{{ license.name }} - {{ license.licenses }}</h2>
                @if (license.bIsLink === true) {
                  <a target="_blank" rel="noopener" [href]="license.licenseText">{{ license.licenseText }}</a>
                } @else {
                  <p>{{ license.licenseText }}</p>
                }
              }
            </nuvra-ui-accordion-pane>
          }
        </nuvra-ui-accordion>
      } @else if (failed()) {
        <app-error-card (reload)="loadLicenses()" />
      }
      <ion-footer class="ion-no-border">
        <nuvra-ui-link hide-icon [text]="'ERROR.CLOSE' | translate" (click)="close()" />
      </ion-footer>
    </nuvra-modal>
  `,
  styleUrl: '../../shell/sheet/sheet.css',
  styles: `
    nuvra-ui-accordion {
      display: block;
    }

    nuvra-ui-accordion,
    app-error-card {
      margin: var(--nuvra-padding) 0;
    }

    h2 {
      margin: var(--nuvra-padding) 0 var(--nuvra-margin-small);
      font-size: 1rem;
    }

    p {
      margin: 0;
      font-size: 0.875rem;
      overflow-wrap: anywhere;
    }
  `,
})
export class LicensesModal {
  protected readonly close = sheetCloser();
  protected readonly licenseData = signal<Publisher[] | undefined>(undefined);
  protected readonly failed = signal(false);

  constructor() {
    void this.loadLicenses();
  }

  protected async loadLicenses(): Promise<void> {
    this.failed.set(false);
    try {
      const answer = await fetch('assets/misc/licenses.json');
      this.licenseData.set((await answer.json()) as Publisher[]);
    } catch {
      this.failed.set(true);
    }
  }
}
