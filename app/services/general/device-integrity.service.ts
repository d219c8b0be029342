import { Injectable } from '@angular/core';

/** The place for a check that the phone was not tampered with. None is made yet, and nothing depends on its answer. */
@Injectable({ providedIn: 'root' })
export class DeviceIntegrityService {
  check(): 'not checked' {
    return 'not checked';
  }
}
