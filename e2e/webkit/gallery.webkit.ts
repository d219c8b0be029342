import { createServer } from 'vite';
import { serveIcons } from '../../tools/serve-icons';
import { serveSandbox } from '../../tools/serve-sandbox';
import { expect, test } from './test';

test('the header and the stage of a home page fill the window in WebKit', async ({ webkit }) => {
  const server = await createServer({ configFile: false, logLevel: 'error', plugins: [serveIcons, serveSandbox] });
  await server.listen();
  try {
    await webkit.resize({ width: 1280, height: 1000 });
    await webkit.load(`${server.resolvedUrls!.local[0]}design-system/gallery/?page=home`);
    const endOfStage = () =>
      webkit.evaluate(() => document.querySelector('nuvra-ui-stage')?.getBoundingClientRect().bottom);
    await expect.poll(endOfStage).toBe(1000);
  } finally {
    await server.close();
  }
});
