import type { Config } from '@stencil/core';

export type RollupPlugin = NonNullable<NonNullable<Config['rollupPlugins']>['after']>[number];

/** The elements that hardly a page does without. */
export const commonElements = ['background', 'button', 'icon', 'link'];

interface Modules {
  getModuleInfo(id: string): { importers: readonly string[] } | null;
}

const isCommonElement = (id: string) => commonElements.some((name) => id.endsWith(`/elements/${name}/${name}.tsx`));

const isRuntime = (id: string) => id.includes('@stencil/core');

function servesCommonElement(id: string, modules: Modules): boolean {
  const users = new Set([id]);
  for (const user of users)
    for (const importer of modules.getModuleInfo(user)?.importers ?? []) if (!isRuntime(importer)) users.add(importer);
  return [...users].some(isCommonElement);
}

function chunkOf(id: string, modules: Modules): string | undefined {
  // the registry needs the runtime alone
  if (isRuntime(id)) return 'runtime';
  const isElementOrItsStyle = /\.(tsx|css)(\?|$)/.test(id);
  return !isElementOrItsStyle && servesCommonElement(id, modules) ? 'common' : undefined;
}

/** Puts all that those elements share with others into one file: left alone, the bundler cuts it into a dozen. */
export const commonChunk: RollupPlugin = {
  name: 'common-chunk',
  outputOptions: (options: object) => ({ ...options, manualChunks: chunkOf }),
};
