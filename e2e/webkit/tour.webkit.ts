import { flaws, soon, unfinished } from '../every-screen/inspect';
import { areas } from '../every-screen/screens';
import { walk } from '../every-screen/walk';
import { expect, test } from './test';

for (const area of areas)
  test.describe(() => {
    test.use({ firstStart: area.firstStart ?? false });

    test(`every screen is in order in WebKit: ${area.name}`, async ({ page, control, faults }) => {
      await walk({ page, control }, area, async ({ name }) => {
        await expect.poll(() => unfinished(page), { ...soon, message: `"${name}" has loaded` }).toEqual([]);
        expect.soft([...(await flaws(page)), ...(await faults())], `"${name}" has no flaws`).toEqual([]);
      });
    });
  });
