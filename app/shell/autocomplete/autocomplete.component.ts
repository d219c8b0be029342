import { afterRenderEffect, Component, computed, ElementRef, inject, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { focused } from '../../services/general/focus';

/** Shows suggestions under the input that stands inside it, and tells which one is tapped. */
@Component({
  selector: 'autocomplete',
  imports: [TranslatePipe],
  template: `
    <ng-content />
    <span role="status">
      @if (rows().length; as number) {
        {{ 'global.SUGGESTIONS' | translate: { number } }}
      }
    </span>
    @if (rows().length) {
      <ul class="autocomplete_list">
        @for (row of rows(); track $index) {
          <li>
            <button type="button" (click)="select(row.item)">{{ row.label }}</button>
          </li>
        }
      </ul>
    }
  `,
  styleUrl: 'autocomplete.component.css',
})
export class AutocompleteComponent<Item> {
  readonly autocompleteList = input<Item[] | undefined>([]);
  /** Which field of an item its row shows; without it the item is a text. */
  readonly displayProperty = input<keyof Item>();
  readonly selectItem = output<Item>();

  protected readonly rows = computed(() => {
    const field = this.displayProperty();
    const items = this.autocompleteList()?.filter(Boolean) ?? [];
    return items.map((item) => ({ item, label: field === undefined ? item : item[field] }));
  });
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  constructor() {
    // or they would come below the keyboard; where both have no room, the field stays
    afterRenderEffect(() => {
      // who goes on in another field before they come is not led back
      if (this.rows().length && this.host.matches(':focus-within')) this.host.scrollIntoView({ block: 'nearest' });
    });
  }

  /** The row goes with its list. Its field takes the focus first: there are fields that this empties. */
  protected select(item: Item): void {
    this.host.querySelector<HTMLElement>('input, nuvra-ui-input')?.focus();
    const field = focused() as HTMLInputElement;
    // given the focus so, its text is selected, and the next key would replace the end of what takes its place
    if (field.selectionEnd) field.selectionStart = field.selectionEnd;
    this.selectItem.emit(item);
  }
}
