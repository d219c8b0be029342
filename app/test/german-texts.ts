import { TestBed } from '@angular/core/testing';
import { provideTranslateService, TranslateService } from '@ngx-translate/core';
import german from '../../assets/i18n/de.json';
import { injectTexts, type TextOf } from '../services/general/texts';

/** The app's own texts, for a test of a rule that writes sentences. Once a test. */
export function germanTexts(): TextOf {
  TestBed.configureTestingModule({ providers: [provideTranslateService()] });
  const translate = TestBed.inject(TranslateService);
  translate.setTranslation('de', german);
  translate.use('de');
  return TestBed.runInInjectionContext(injectTexts);
}
