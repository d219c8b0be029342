import type { RollupPlugin } from './common-chunk';

/** Asks once more, a moment later. Firefox never repeats an address that has failed. */
const fetchLate = `import('$1').catch(async () => {
  await new Promise((later) => setTimeout(later, 1000));
  return import('$1?again');
})`;

/** Code that is fetched only when it is needed may get lost on its way. */
export const lateCode: RollupPlugin = {
  name: 'late-code',
  renderChunk: (code: string) => ({ code: code.replace(/\bimport\(['"](\.\/[^'"]+)['"]\)/g, fetchLate), map: null }),
};
