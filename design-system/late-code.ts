import type { RollupPlugin } from './common-chunk';

/** Asks once more, a moment later. Firefox never repeats an address that has failed. */
const fetchLate = `(file => import(file).catch(async () => {
  await new Promise(later => setTimeout(later, 1000));
  return import(file + '?again');
}))`;

interface DynamicImport {
  format: string;
  targetModuleId: string | null;
}

/** Code that is fetched only when it is needed may get lost on its way. */
export const lateCode: RollupPlugin = {
  name: 'late-code',
  renderDynamicImport: ({ format, targetModuleId }: DynamicImport) =>
    format === 'es' && targetModuleId ? { left: `${fetchLate}(`, right: ')' } : null,
};
