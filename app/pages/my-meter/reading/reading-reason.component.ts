import {
  afterRenderEffect,
  Component,
  computed,
  CUSTOM_ELEMENTS_SCHEMA,
  type ElementRef,
  input,
  viewChild,
} from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { TypedDirective } from '../../../shell/form/typed.directive';
import type { ReadingDraft } from './reading-draft';

/** Asks why a reading is right that the backend finds implausible. */
@Component({
  selector: 'app-reading-reason',
  imports: [TranslatePipe, TypedDirective],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    @let implausible = 'MY_METER.FLASH.NOT_PLAUSIBLE' | translate;
    <nuvra-ui-dropdown
      #field
      required
      [label]="'MY_METER.LABEL.DEFAULT_REASON' | translate"
      [customRequiredMessage]="implausible"
      [value]="draft().noteKey()"
      [error]="draft().noteKey() ? '' : implausible"
      (typed)="draft().noteKey.set($event)"
    >
      @for (note of notes(); track note[0]) {
        <nuvra-ui-dropdown-option [value]="note[0]" [label]="note[1]" />
      }
    </nuvra-ui-dropdown>
  `,
})
export class ReadingReasonComponent {
  private readonly field = viewChild.required<ElementRef<HTMLNuvraUiDropdownElement>>('field');
  readonly draft = input.required<ReadingDraft>();
  /** Key and text, by key. */
  protected readonly notes = computed(() =>
    Object.entries(this.draft().possibleNotes() ?? {}).sort(([one], [other]) => (one < other ? -1 : 1)),
  );

  constructor() {
    // its error is all that tells a screen reader that nothing was saved, or that the reason is gone
    afterRenderEffect(async () => {
      if (this.draft().noteKey()) return;
      const field = this.field().nativeElement;
      await field.componentOnReady();
      field.focus();
    });
  }
}
