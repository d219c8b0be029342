import type { Config } from '@stencil/core';
import { commonChunk } from './common-chunk';
import { lateCode } from './late-code';
import { runtimeChanges } from './runtime-changes';
import { transform } from 'lightningcss';

/** The oldest web views served know no nested rules, and some properties only with a prefix. */
const targets = { ios_saf: (16 << 16) | (4 << 8), chrome: 111 << 16 };
const flatten = (css: string, filename: string) =>
  new TextDecoder().decode(transform({ filename, code: new TextEncoder().encode(css), targets, minify: true }).code);

/**
 * What the browser's own rules would get wrong: an element's `display` wins against `hidden`, and links in a text that
 * came as markup are blue on any colour.
 */
function withBasics(css: string): string {
  const host = /^(:host|nuvra-ui-[\w-]+) \{/m.exec(css)?.[1];
  if (!host) return css;
  const isShadow = host === ':host';
  const hidden = `${isShadow ? ':host([hidden])' : `${host}[hidden]`} { display: none !important }`;
  return `${isShadow ? ':where(a) { color: inherit }' : ''} ${css} ${hidden}`;
}

export const config: Config = {
  namespace: 'nuvra-ui',
  srcDir: '.',
  tsconfig: 'tsconfig.build.json', // tests use the types that this build makes
  globalScript: 'forms/form-association.ts',
  hashFileNames: false,
  nodeResolve: { exportConditions: ['import', 'module', 'default'] }, // else a package may come whole, as CommonJS
  rollupPlugins: { after: [commonChunk, lateCode, runtimeChanges] },
  hydratedFlag: { selector: 'attribute' }, // the class belongs to the page
  extras: {
    initializeNextTick: true, // Angular connects an element first and binds it afterwards
    experimentalSlotFixes: true, // a radio button has no shadow tree, and frameworks take out its label and its help
  },
  plugins: [
    {
      name: 'flat-css',
      pluginType: 'css',
      transform: (css: string, id: string) =>
        /\.css(\?|$)/.test(id) ? { id, code: flatten(withBasics(css), id) } : null,
    },
  ],
  devServer: { reloadStrategy: 'pageReload' },
  bundles: [
    { components: ['nuvra-ui-accordion', 'nuvra-ui-accordion-pane'] },
    { components: ['nuvra-ui-button', 'nuvra-ui-preloader-squares'] },
    { components: ['nuvra-ui-dropdown-option', 'nuvra-ui-dropdown', 'nuvra-ui-input'] },
    { components: ['nuvra-ui-image', 'nuvra-ui-caption'] },
    { components: ['nuvra-ui-videoplayer-controls', 'nuvra-ui-videoplayer-file', 'nuvra-ui-youtubeplayer'] },
    { components: ['nuvra-ui-list', 'nuvra-ui-carousel', 'nuvra-ui-carousel-item', 'nuvra-ui-list-item'] },
    { components: ['nuvra-ui-tooltip'] }, // alone, since few need it
  ],
  outputTargets: [{ type: 'dist', dir: '../dist/elements', collectionDir: null }],
};
