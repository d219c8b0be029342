/*
 * Checks which steps show as links, how they follow the children of the host, and which clicks are
 * told. Both tests start at phone width, where the first of the three steps is hidden.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { create } from '../../gallery/example';
import { testElement } from '../../test/element';
import { eventsOf } from '../../test/events';
import { atWidth } from '../../test/layout';
import { draw } from '../../test/render';
import example from './breadcrumb.example';

testElement(example);

const links = () => page.getByRole('link').elements() as HTMLElement[];
/**
 * An exclamation mark stands for aria-current, so one list shows both the texts and the current
 * step.
 */
const steps = () => links().map(({ textContent, ariaCurrent }) => `${textContent}${ariaCurrent ? '!' : ''}`);

test('shows its children as text and follows their changes; a phone only the last two', async () => {
  const host = await draw(create(example));
  expect(steps()).toEqual(['Strom & Gas', 'Ökostrom!']);
  await atWidth(768);
  host.insertAdjacentHTML('beforeend', '<a href="/preise"><b>Preise</b></a>');
  await expect.poll(steps).toEqual(['Start', 'Strom & Gas', 'Ökostrom', '<b>Preise</b>!']);
  // The address is refused, and an anchor without href no longer has the link role, so the step
  // drops out of the list.
  host.firstElementChild!.setAttribute('href', 'javascript:alert()');
  await expect.poll(steps).not.toContain('Start');
});

test('tells of a click on any step but the last', async () => {
  const host = create(example);
  // Line breaks as in indented markup; the title in the event must come without them.
  for (const step of Array.from(host.children)) step.prepend('\n  ');
  await draw(host);
  const events = eventsOf(host, 'breadcrumbClick');
  // Keeps the clicks from leading the test page away.
  host.addEventListener('click', (event) => event.preventDefault());
  for (const link of links()) link.click();
  expect(events).toEqual([['breadcrumbClick', { target: `${location.origin}/energie`, title: 'Strom & Gas' }]]);
});
