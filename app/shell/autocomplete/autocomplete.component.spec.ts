/*
 * Renders three lists in one form, of records, of texts and of nothing, and checks their rows, the
 * focus and the emitted items.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { describe, expect, test } from 'vitest';
import { startPhone } from '../../test/phone';
import { AutocompleteComponent } from './autocomplete.component';

/**
 * The record without a label is still an object and not an empty item, so it keeps its row and
 * `rows[1]` belongs to it.
 */
const places = [{ label: '14467 Potsdam' }, {}, { label: '28195 Bremen' }];

@Component({
  imports: [AutocompleteComponent],
  template: `
    <autocomplete displayProperty="label" [autocompleteList]="places" (selectItem)="chosen.push($event)">
      <input />
    </autocomplete>
    <autocomplete [autocompleteList]="['Am Deich', '', 'Am Dom']" />
    <autocomplete [autocompleteList]="undefined" />
  `,
})
class Form {
  readonly places = places as { label: string }[];
  readonly chosen: object[] = [];
}

describe('suggestions', () => {
  test('stand under the input, without empty ones, and stay until the form takes them away', async () => {
    startPhone();
    const fixture = TestBed.createComponent(Form);
    await fixture.whenStable();
    const [records, texts, none] = (fixture.nativeElement as Element).querySelectorAll('autocomplete');
    expect(records!.firstElementChild!.localName).toBe('input');
    const rows = records!.querySelectorAll('button');
    rows[1]!.click();
    // A tap moves the focus from the row to the input.
    expect(document.activeElement).toBe(records!.firstElementChild);
    rows[2]!.click();
    // The second tap on the same row is emitted too: the component does not remove its list, that
    // is up to the form.
    rows[2]!.click();
    expect(fixture.componentInstance.chosen).toEqual([places[1], places[2], places[2]]);
    // The empty text between the two has been filtered out.
    expect([...texts!.querySelectorAll('button')].map((row) => row.textContent)).toEqual(['Am Deich', 'Am Dom']);
    expect(texts!.querySelector('[role=status]')!.textContent).toContain('SUGGESTIONS');
    expect(none!.textContent.trim()).toBe('');
  });
});
