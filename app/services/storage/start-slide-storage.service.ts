import { inject, Injectable } from '@angular/core';
import { LoggingService } from '../general/logging.service';
import { LocalStorageService } from './local-storage.service';

const source = '[src:app:services:storage:start-slide-storage.service]';
const key = 'startSlides';

/** For which version of the app the customer has seen the start slides. */
@Injectable({ providedIn: 'root' })
export class StartSlideStorageService {
  private readonly storage = inject(LocalStorageService);
  private readonly log = inject(LoggingService);

  async saveShownStartSlides(version: string): Promise<boolean> {
    const saved = await this.storage.saveEntry(key, version);
    if (!saved) this.log.error(source, 'Error while storing last shown slides');
    return saved;
  }

  getShownStartSlides(): Promise<string | undefined> {
    return this.storage.getEntry(key);
  }
}
