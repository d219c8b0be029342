import { Injectable } from '@angular/core';
import { TranslateDefaultParser, type TranslateParser } from '@ngx-translate/core';
import { builtIn } from '../../environments';

/** Any text may name what differs by environment, as in "{{ supplier.phone.formattedNumber }}". A value that is missing leaves no trace. */
@Injectable()
export class TextParser extends TranslateDefaultParser {
  override interpolate(...[text, params, context]: Parameters<TranslateParser['interpolate']>): string | undefined {
    return super.interpolate(text, { supplier: builtIn.supplier, ...params }, context);
  }

  protected override formatValue(...[value, context]: Parameters<TranslateDefaultParser['formatValue']>) {
    return super.formatValue(value ?? '', context);
  }
}
