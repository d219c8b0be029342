import type { Environment } from './environment';
import { sandbox } from './sandbox';

/** A constant of the build: the environment it was given, or null. */
declare const ENVIRONMENT: Environment | null;

export const builtIn: Environment = ENVIRONMENT ?? sandbox;
