import { playwright } from '@vitest/browser-playwright';
import { defineConfig } from 'vitest/config';
import { chromium } from './tools/chromium';

export default defineConfig({
  test: {
    include: ['design-system/**/*.spec.{ts,tsx}'],
    setupFiles: ['design-system/test/setup.ts'],
    isolate: false,
    browser: {
      enabled: true,
      headless: true,
      screenshotFailures: false,
      provider: playwright({ launchOptions: { executablePath: chromium } }),
      instances: [{ browser: 'chromium', viewport: { width: 390, height: 844 } }],
    },
    projects: [
      { extends: true, test: { name: 'elements' } },
      { test: { name: 'sandbox', include: ['{sandbox,tools}/**/*.spec.ts'] } },
    ],
  },
});
