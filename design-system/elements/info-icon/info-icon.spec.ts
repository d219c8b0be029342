/*
 * Checks how the info icon works with its modal and its tooltip, whose visibility mode decides
 * what shows and hides it. Most tests read the tooltip's visible property right after an action;
 * only the hiding after a blur is polled.
 */
import { expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { testElement } from '../../test/element';
import { draw, render } from '../../test/render';
import example from './info-icon.example';

testElement(example);

type Tooltip = HTMLNuvraUiTooltipElement;

/**
 * Draws an icon with a slotted tooltip and waits for the tooltip itself, because the tests read
 * and set its state directly.
 */
async function iconWith(visibility: string) {
  const icon = document.createElement('nuvra-ui-info-icon');
  icon.innerHTML = `<nuvra-ui-tooltip slot="tooltip" visibility="${visibility}">Hilfe</nuvra-ui-tooltip>`;
  await draw(icon);
  const tooltip = icon.firstElementChild as Tooltip;
  await tooltip.componentOnReady();
  return { icon, tooltip };
}

test('opens its modal, then reports the click', async () => {
  const modal = document.createElement('div');
  modal.setAttribute('modal-id', 'help');
  document.body.append(modal);
  const icon = await render('nuvra-ui-info-icon', { openModalId: 'help' });
  const reported = vi.fn<(visible: string | null) => void>();
  // Records the modal's state at the moment of the event, so 'true' proves that it opened before
  // the report.
  document.addEventListener('infoIconClick', () => reported(modal.getAttribute('visible')), { once: true });
  icon.shadowRoot!.querySelector('button')!.click();
  expect(reported.mock.calls).toEqual([['true']]);
});

test('a key reports one click, and a click elsewhere hides the tooltip', async () => {
  const { icon, tooltip } = await iconWith('onClick');
  const clicks = vi.fn();
  icon.addEventListener('infoIconClick', clicks);
  icon.focus();
  await userEvent.keyboard('[Enter][Space]');
  // Two keys give two clicks: the browser's button sends them, and the key handler only shows the
  // tooltip.
  expect(clicks).toHaveBeenCalledTimes(2);
  tooltip.click();
  expect(tooltip.visible).toBe(true);
  document.body.click();
  expect(tooltip.visible).toBe(false);
});

test('the focus shows one tooltip at a time, and takes it along', async () => {
  const [always, other, own] = [await iconWith('always'), await iconWith('onClick'), await iconWith('onHover')];
  always.tooltip.visible = other.tooltip.visible = true;
  const shown = () => [always, other, own].map(({ tooltip }) => tooltip.visible);
  own.icon.focus();
  // Focus hides the onClick tooltip of another icon but leaves the one that is always shown.
  expect(shown()).toEqual([true, false, true]);
  own.icon.blur();
  await expect.poll(shown).toEqual([true, false, false]);
});

test('has a name', async () => {
  // An empty label counts as none and becomes info.
  const icon = await render('nuvra-ui-info-icon', { ariaLabel: '' });
  expect(icon.shadowRoot!.querySelector('button')!.ariaLabel).toBe('info');
});
