export const versionName = '5.1.46';
export const buildNumber = '5115308';
