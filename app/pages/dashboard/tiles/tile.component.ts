/*
 * Draws the frame of a dashboard section: a translated heading, an optional link beside it and the
 * projected content below. The key serves twice: METER gives the text key
 * `DASHBOARD.DIVIDER.METER` and the test attribute `tile-METER`. A tap on the link is merely
 * passed on as `showAll`, so the surrounding tile decides where it leads.
 */
import { Component, CUSTOM_ELEMENTS_SCHEMA, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { TileKey } from '../../../services/storage/dashboard-storage.service';

/** A section of the dashboard under its heading. */
@Component({
  selector: 'app-tile',
  imports: [TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    <header>
      <h2>{{ 'DASHBOARD.DIVIDER.' + key() | translate }}</h2>
      @if (withLink()) {
        <nuvra-ui-link
          scheme="red"
          size="small"
          hide-icon
          [text]="'global.SHOW_ALL' | translate"
          (click)="showAll.emit()"
        />
      }
    </header>
    <ng-content />
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--nuvra-margin-small);
    }

    header {
      display: flex;
      align-items: center;
      justify-content: space-between;
      flex-wrap: wrap;
      column-gap: var(--nuvra-margin-small);
      min-height: 28px;
    }

    h2 {
      margin: 0;
      font-size: 18px;
      font-weight: 700;
    }
  `,
  host: { '[attr.data-test]': "'tile-' + key()" },
})
export class TileComponent {
  readonly key = input.required<TileKey>();
  /**
   * Off by default, so a tile without a list needs no setting and `showAll` then has no link to
   * emit it.
   */
  readonly withLink = input(false);
  readonly showAll = output();
}
