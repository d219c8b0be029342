import { Component, computed, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';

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
            <button type="button" (click)="selectItem.emit(row.item)">{{ row.label }}</button>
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
}
