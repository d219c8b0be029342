import { inject, Injectable } from '@angular/core';
import { TranslateService, type TranslationObject } from '@ngx-translate/core';
import { firstValueFrom } from 'rxjs';
import { RemoteConfigService } from '../firebase/remote-config.service';
import { isRecord, isValidJSONString } from '../general/usable-data';

/** Lets the supplier change single texts. */
@Injectable({ providedIn: 'root' })
export class TranslationProvider {
  private readonly firebaseService = inject(RemoteConfigService);
  private readonly translate = inject(TranslateService);

  async setTranslationsFromRemoteConfig(): Promise<void> {
    const value = await this.firebaseService.getFirebaseValue<TranslationObject | string>('translation');
    // the record may come as a text
    const texts = isValidJSONString(value) ? (JSON.parse(value as string) as TranslationObject) : value;
    if (!isRecord(texts)) return;
    await firstValueFrom(this.translate.use('de')); // the file, arriving later, would overwrite them
    this.translate.setTranslation('de', texts, true);
  }
}
