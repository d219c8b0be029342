import { Injectable } from '@angular/core';
import { registerPlugin } from '@capacitor/core';
import { native } from './native';

/** What tells the survey service whom it asks. */
export type SurveyProperties = Record<string, string | undefined>;

/** The outside survey service's kit. Whether a survey appears is up to it. */
@Injectable({ providedIn: 'root', useFactory: () => (native ? registerPlugin('Qualtrics') : new QualtricsWeb()) })
export abstract class Survey {
  abstract initializeProject(options: { brandId: string; projectId: string; interceptId: string }): Promise<unknown>;
  abstract evaluateProject(): Promise<unknown>;
  abstract setProperties(properties: SurveyProperties): Promise<unknown>;
  abstract resetProperties(): Promise<unknown>;
}

/** Shows in the console what the kit would be told. */
class QualtricsWeb extends Survey {
  private readonly done = { result: true };

  async initializeProject({ brandId, projectId, interceptId }: Parameters<Survey['initializeProject']>[0]) {
    console.debug('config', { brandId, projectId, interceptId });
    return this.done;
  }

  async evaluateProject() {
    return this.done;
  }

  async setProperties({ customerType, segment, migrationWave, currentView }: SurveyProperties) {
    console.debug('properties', { customerType, segment, migrationWave, currentView });
    return this.done;
  }

  async resetProperties() {
    return this.done;
  }
}
