import type { Reporter } from 'vitest/node';

/** Ends a run by naming the tests that passed only when they were tried again, as Playwright does by itself. */
export const nameRetried: Reporter = {
  onTestRunEnd(modules) {
    const tests = modules.flatMap((module) => Array.from(module.children.allTests()));
    const retried = tests.filter((test) => test.diagnostic()?.flaky);
    if (retried.length === 0) return;
    console.log(`\n ${retried.length} passed only when tried again, and are to be mended before anything else:`);
    for (const { fullName, module } of retried) console.log(`   ${module.relativeModuleId} > ${fullName}`);
  },
};
