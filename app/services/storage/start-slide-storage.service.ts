/*
 * Remembers one text, the app version passed to the last save, and gives it back for comparison. A
 * later save replaces it.
 */
import { inject, Injectable } from '@angular/core';
import { LocalStorageService } from './local-storage.service';
import { LoggedStore } from './logged-store';

const source = '[src:app:services:storage:start-slide-storage.service]';
const key = 'startSlides';

/** For which version of the app the customer has seen the start slides. */
@Injectable({ providedIn: 'root' })
export class StartSlideStorageService {
  /**
   * The second argument makes `LoggedStore` work on `LocalStorageService` instead of the store it
   * takes without one.
   */
  private readonly store = new LoggedStore(source, inject(LocalStorageService));

  saveShownStartSlides(version: string): Promise<boolean> {
    return this.store.save(key, version, 'Error while storing last shown slides');
  }

  getShownStartSlides(): Promise<string | undefined> {
    return this.store.get(key, 'Error while loading last shown slides from storage');
  }
}
