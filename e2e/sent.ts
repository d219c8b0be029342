import type { Page } from '@playwright/test';
import type { Control } from '../sandbox/control';

interface Report {
  name?: string;
  params?: Record<string, unknown>;
}

/** The bodies of the changes that went to a resource. */
export async function sentTo(control: Control, path: string): Promise<unknown[]> {
  return (await control.requests(path)).filter(({ method }) => method !== 'GET').map(({ body }) => body);
}

/** What was reported of the customer's doings: all of it, or the events of one journey. */
export async function reports(control: Control, journey?: string | RegExp): Promise<Report[]> {
  const all = (await sentTo(control, '/analytics')) as Report[];
  if (!journey) return all;
  return all.filter(({ params }) => {
    const id = String(params?.['journey_id']);
    return typeof journey === 'string' ? id === journey : journey.test(id);
  });
}

/** The events of a journey, as "name: step". */
export async function reported(control: Control, journey: string): Promise<string[]> {
  return (await reports(control, journey)).map(({ name, params }) => `${name}: ${String(params?.['step_id'])}`);
}

/** Takes the page's connection away, or gives it back. */
export async function setOffline(page: Page, offline: boolean): Promise<void> {
  // the app fetches what tells of a lost connection some seconds after its start: a phone has all of it
  if (offline)
    await page.waitForFunction(() => {
      const fetched = performance.getEntriesByType('resource').some(({ name }) => name.endsWith('/icons/reload.svg'));
      return fetched && !document.querySelector('body > [hidden] nuvra-ui-icon');
    });
  await page.context().setOffline(offline);
}

/** The next change that goes to a resource is saved, but its answer never arrives. */
export async function loseAnswer(page: Page, resource: string, { offline = false } = {}): Promise<void> {
  let lost = false;
  await page.route(new RegExp(resource), async (route) => {
    if (lost || route.request().method() === 'GET') return route.fallback();
    lost = true;
    await route.fetch();
    if (offline) await setOffline(page, true);
    await route.abort();
  });
}
