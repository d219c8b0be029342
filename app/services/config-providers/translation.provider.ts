import { inject, Injectable } from '@angular/core';
import { TranslateService, type TranslationObject } from '@ngx-translate/core';
import { firstValueFrom } from 'rxjs';
import { RemoteConfigService } from '../firebase/firebase.service';
import { isRecord } from '../general/helper.service';

/** Lets the supplier change single texts. */
@Injectable({ providedIn: 'root' })
export class TranslationProvider {
  private readonly firebaseService = inject(RemoteConfigService);
  private readonly translate = inject(TranslateService);

  async setTranslationsFromRemoteConfig(): Promise<void> {
    const texts = await this.firebaseService.getFirebaseValue<TranslationObject>('translation');
    if (!isRecord(texts)) return;
    await firstValueFrom(this.translate.use('de')); // the file, arriving later, would overwrite them
    this.translate.setTranslation('de', texts, true);
  }
}
