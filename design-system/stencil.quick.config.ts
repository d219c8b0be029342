import type { Config } from '@stencil/core';
import { config as usual } from './stencil.config';

/** For who starts the app and edits no element: checks and source maps would be half of the wait. */
export const config: Config = { ...usual, validateTypes: false, sourceMap: false };
