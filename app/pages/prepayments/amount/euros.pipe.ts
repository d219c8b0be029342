import { Pipe, type PipeTransform } from '@angular/core';
import { withDecimalComma } from '../../../services/prepayments/money';
import type { Amount } from './amount-rules';

/** A monthly amount within a sentence: "85", and cents only where there are some. */
@Pipe({ name: 'euros' })
export class EurosPipe implements PipeTransform {
  transform(amount: Amount | undefined): string {
    return withDecimalComma(Number(amount ?? 0)).replace(/,00$/, '');
  }
}
