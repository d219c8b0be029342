/*
 * Picks one of two survey projects by environment, from the remote record or, where that lacks it,
 * from the built-in one.
 */
import { inject, Injectable } from '@angular/core';
import { RemoteConfigService } from '../firebase/remote-config.service';
import { EnvironmentProvider } from './environment.provider';
import { localQualtricsOptions, type SurveyOptions } from './survey-options';

/** The project that asks this environment's customers. */
@Injectable({ providedIn: 'root' })
export class SurveyOptionsProvider {
  private readonly firebaseService = inject(RemoteConfigService);
  private readonly environmentProvider = inject(EnvironmentProvider);

  async getQualtricsOptionsFromRemoteConfig(): Promise<{ qualtricsOptions: SurveyOptions }> {
    const name = this.environmentProvider.environment.env === 'PROD' ? 'qualtricsOptions' : 'qualtricsOptionsDev';
    // Both projects lie in one remote record, so the key is the same in every environment and
    // `name` chooses inside the answer.
    const remote = await this.firebaseService.getFirebaseValue<Partial<typeof localQualtricsOptions>>(
      'qualtricsOptions',
      localQualtricsOptions,
    );
    // If the remote record holds just `qualtricsOptions`, a test environment still gets its
    // built-in project.
    return { qualtricsOptions: remote[name] ?? localQualtricsOptions[name] };
  }
}
