import type { Environment } from './environment';

/** A constant of the build: the file that it was given. */
declare const ENVIRONMENT: Environment;

export const builtIn = ENVIRONMENT;
