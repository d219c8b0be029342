import { Injectable } from '@angular/core';
import type { TranslateLoader, TranslationObject } from '@ngx-translate/core';
import { defer, type Observable } from 'rxjs';

/** Fetches the texts. The usual loader would bring Angular's HTTP client, which nothing else needs. */
@Injectable()
export class TextFileLoader implements TranslateLoader {
  getTranslation(language: string): Observable<TranslationObject> {
    return defer(async () => (await fetch(`assets/i18n/${language}.json`)).json() as Promise<TranslationObject>);
  }
}
