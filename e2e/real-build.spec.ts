import { expect, test } from '@playwright/test';
import { execFileSync } from 'node:child_process';
import { readdirSync, readFileSync, rmSync } from 'node:fs';
import { keys } from '../sandbox/keys';
import { startSandbox } from '../sandbox/server';
import { realBuildOptions } from '../tools/environment-file';
import { skipStartSlides } from './sign-in';

test('a build for a real environment starts, and holds no key or address of the sandbox', async ({ page }, info) => {
  test.setTimeout(300_000);
  const output = info.outputPath('build');
  const options = [...realBuildOptions('app/environments/example.json'), '--output-path', output];
  execFileSync('npx', ['ng', 'build', ...options], { env: { ...process.env, NG_BUILD_OPTIMIZE_CHUNKS: '1' } });

  const app = `${output}/browser`;
  const scripts = readdirSync(app).filter((file) => file.endsWith('.js'));
  const code = scripts.map((file) => readFileSync(`${app}/${file}`, 'utf8')).join();
  expect(code.includes('https://login.nuvra.example')).toBe(true);
  const traces = ['/sandbox', ...Object.values(keys).map((key) => key.slice(0, 16))];
  expect(traces.filter((trace) => code.includes(trace))).toEqual([]);

  const { url, close } = await startSandbox({ app });
  await skipStartSlides(page.context());
  await page.goto(url);
  await page.getByTestId('login').click({ trial: true, timeout: 30_000 });
  await close();
  rmSync(output, { recursive: true });
});
