import { readdirSync, rmSync, statSync, watch } from 'node:fs';
import { join } from 'node:path';

const folder = 'design-system';
const registry = 'dist/elements/nuvra-ui/nuvra-ui.esm.js';

/** What the compiler writes itself, and what it does not read. */
const noSource = /^(\.stencil|components\.d\.ts|gallery|test)\b|\.(spec|example)\.ts$/;

const changedAt = (path: string) => statSync(path, { throwIfNoEntry: false })?.mtimeMs ?? 0;

/** Whether the built elements are younger than all that they are made of. A deleted file shows in its folder's date. */
export function elementsAreBuilt(): boolean {
  const sources = readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((path) => !noSource.test(path))
    .map((path) => join(folder, path));
  return changedAt(registry) > Math.max(...[...sources, 'package-lock.json'].map(changedAt));
}

/** Before a build that checks types: the compiler trips over a list that lacks an element. */
export const removeElementTypes = () => rmSync(join(folder, 'components.d.ts'), { force: true });

export const nextEditOfAnElement = () =>
  new Promise<void>((settle) => {
    const watcher = watch(folder, { recursive: true }, (_, path) => {
      if (!path || noSource.test(path)) return;
      watcher.close();
      settle();
    });
  });
