/*
 * Turns a `ShownPostbox` into rows ready to draw. The sorted list is cut to the number to display,
 * each entry gets its date and, if it is a case, its title and status, and the rows are then
 * grouped into blocks. The component changes nothing in the postbox itself: opening an entry and
 * reloading leave as outputs for the parent to act on.
 */
import { Component, computed, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { injectTexts } from '../../../services/general/texts';
import { isCase, type PostboxDocument } from '../../../services/postbox/postbox';
import { BusyDirective } from '../../../shell/busy/busy.directive';
import { ErrorCardComponent } from '../../../shell/error-card/error-card.component';
import { ShowMoreComponent } from '../../../shell/show-more/show-more.component';
import { TappableDirective } from '../../../shell/tappable/tappable.directive';
import { ListItemComponent } from '../../../shell/list-item/list-item.component';
import { caseStatusOf, caseTitleOf } from '../nx-inbox/cases/case-rules';
import { inPortions, portion } from '../in-portions';
import { firstMessages, type ShownPostbox } from './shown-postbox';

/** The documents and cases of a postbox, newest first. */
@Component({
  selector: 'app-messages',
  imports: [BusyDirective, ErrorCardComponent, ListItemComponent, ShowMoreComponent, TappableDirective, TranslatePipe],
  templateUrl: 'messages.component.html',
  styleUrl: '../segment.css',
  // of hundreds of rows the browser lays out only the blocks in sight
  styles: `
    :host {
      display: flex;
      flex-direction: column;
      gap: var(--nuvra-padding);
    }

    .stack {
      margin: -4px;
      padding: 4px; /* it would cut off the frame of a row with the focus */
      content-visibility: auto;
      contain-intrinsic-height: auto calc(var(--rows) * 75px - 16px);
    }
  `,
})
export class MessagesComponent {
  private readonly text = injectTexts();
  readonly postbox = input.required<ShownPostbox>();
  readonly openDocument = output<PostboxDocument>();
  readonly openCase = output<PostboxDocument>();
  readonly reload = output();
  protected readonly firstMessages = firstMessages;
  /**
   * With 10 entries and 3 to display, this holds the first 3. A document has no `asCase`, which
   * tells the two kinds apart.
   */
  private readonly shown = computed(() =>
    this.postbox()
      .filteredList()
      .slice(0, this.postbox().amountOfMessagesToDisplay())
      .map((entry) => ({
        entry,
        date: this.postbox().dateOf(entry),
        asCase: isCase(entry) ? { title: caseTitleOf(entry), status: caseStatusOf(entry, this.text) } : undefined,
      })),
  );
  /**
   * Places are handed over, not rows: marking an entry as read builds new row objects, while the
   * places stay 0, 1, 2.
   */
  private readonly drawn = inPortions(() => [...this.shown().keys()]);
  protected readonly blocks = computed(() => {
    // The `!` relies on `drawn` naming only places that `shown` has.
    const rows = this.drawn().map((place) => this.shown()[place]!);
    // Rounding up keeps the last, shorter block: were `portion` 10, 23 rows would give blocks of
    // 10, 10 and 3. No rows give no block.
    return Array.from({ length: Math.ceil(rows.length / portion) }, (_, block) =>
      rows.slice(block * portion, (block + 1) * portion),
    );
  });
}
