import { version } from '../package.json';

export const versionName = version;
export const buildNumber = '5115308';
