import { Pipe, type PipeTransform } from '@angular/core';
import { escapeHtml } from '../../services/general/escape-html';

/** For a value from outside in a property or a text that takes markup: it shows as it is. */
@Pipe({ name: 'escapeHtml' })
export class EscapeHtmlPipe implements PipeTransform {
  transform(value: string | number | null | undefined): string {
    return escapeHtml(`${value ?? ''}`);
  }
}
