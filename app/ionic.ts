/*
 * Sets Ionic up for Angular before the first component is created.
 */
import {
  DOCUMENT,
  type EnvironmentProviders,
  inject,
  makeEnvironmentProviders,
  provideAppInitializer,
} from '@angular/core';
import { AngularDelegate, ConfigToken } from '@ionic/angular/common';
import { initialize } from '@ionic/core/components';

/** Ionic without its overlays, which would land in the first bundle. */
export function provideIonic(): EnvironmentProviders {
  // The iOS look applies on Android too. useSetInputAPI lets Ionic fill signal inputs of the
  // components it creates.
  const config = { mode: 'ios', useSetInputAPI: true } as const;
  return makeEnvironmentProviders([
    { provide: ConfigToken, useValue: config },
    AngularDelegate,
    provideAppInitializer(() => {
      // Ionic's core styles keep the body hidden until this class is there.
      inject(DOCUMENT).documentElement.classList.add('ion-ce');
      initialize(config);
    }),
  ]);
}
