import { builtIn } from '../../environments';

/** A project at the outside survey service. */
export interface SurveyOptions {
  brandId: string;
  projectId: string;
  interceptId: string;
}

const { survey } = builtIn.supplier;

/** For production and for all other environments; the form of the remote value. */
export const localQualtricsOptions: Record<'qualtricsOptions' | 'qualtricsOptionsDev', SurveyOptions> = {
  qualtricsOptions: { brandId: 'nuvra', ...survey.PROD },
  qualtricsOptionsDev: { brandId: 'nuvra', ...survey.DEV },
};
