import type { Config } from '@stencil/core';
import { commonChunk } from './common-chunk';

export const config: Config = {
  namespace: 'nuvra-ui',
  srcDir: '.',
  tsconfig: 'tsconfig.build.json', // tests use the types that this build makes
  globalScript: 'forms/form-association.ts',
  hashFileNames: false,
  nodeResolve: { exportConditions: ['import', 'module', 'default'] }, // else a package may come whole, as CommonJS
  rollupPlugins: commonChunk,
  devServer: { reloadStrategy: 'pageReload' },
  bundles: [
    { components: ['nuvra-ui-accordion', 'nuvra-ui-accordion-pane'] },
    { components: ['nuvra-ui-button', 'nuvra-ui-preloader-squares'] },
    { components: ['nuvra-ui-dropdown-option', 'nuvra-ui-dropdown', 'nuvra-ui-input'] },
    { components: ['nuvra-ui-image', 'nuvra-ui-caption'] },
    { components: ['nuvra-ui-tooltip'] }, // alone, since few need the engine that it brings
  ],
  outputTargets: [{ type: 'dist', dir: '../dist/elements', collectionDir: null }],
};
