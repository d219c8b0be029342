import type { Config } from '@stencil/core';

export const config: Config = {
  namespace: 'nuvra-ui',
  srcDir: '.',
  tsconfig: 'tsconfig.json',
  hashFileNames: false,
  devServer: { reloadStrategy: 'pageReload' },

  outputTargets: [{ type: 'dist', dir: '../dist/elements', collectionDir: null }],
};
