import { playwright } from '@vitest/browser-playwright';
import { defineConfig } from 'vitest/config';
import { chromium } from './tools/chromium';
import { nameRetried } from './tools/name-retried';
import { serveIcons } from './tools/serve-icons';
import { serveSandbox } from './tools/serve-sandbox';

export default defineConfig({
  plugins: [serveIcons, serveSandbox],
  optimizeDeps: { include: ['@stencil/core', 'animated-scroll-to', 'axe-core', 'dompurify'] },
  test: {
    isolate: true, // what a file leaves on its page would fail whichever file happens to follow, and its retry too
    retry: process.env['CI'] ? 1 : 0, // a real browser's focus and timing; where one works, a fault shows at once
    reporters: ['default', nameRetried],
    restoreMocks: true,
    // a busy machine is slow, not broken
    testTimeout: 60_000,
    expect: { poll: { interval: 5, timeout: 10_000 } },
    // for the elements, and for the app's own tests, which `ng test` runs
    browser: {
      enabled: true,
      headless: true,
      connectTimeout: 300_000, // with all processors busy the first page takes its time
      screenshotFailures: false,
      provider: playwright({
        launchOptions: { executablePath: chromium },
        contextOptions: { timezoneId: 'Europe/Berlin' },
      }),
      instances: [{ browser: 'chromium', viewport: { width: 390, height: 844 } }],
    },
    projects: [
      {
        extends: true,
        test: {
          name: 'design-system',
          include: ['design-system/**/!(*.node).spec.ts'],
          setupFiles: ['design-system/test/setup.ts'],
        },
      },
      {
        extends: true,
        test: {
          name: 'node',
          include: ['{sandbox,tools}/**/*.spec.ts', 'design-system/**/*.node.spec.ts'],
          browser: { enabled: false },
        },
      },
    ],
  },
});
