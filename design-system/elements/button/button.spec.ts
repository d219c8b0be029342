import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { testElement } from '../../test/element';
import { draw, render } from '../../test/render';
import example from './button.example';

testElement(example, { markup: ['text'] });

type Button = HTMLNuvraUiButtonElement;
const control = (button: Button) => button.shadowRoot!.querySelector<HTMLElement>('button, a')!;

test('sends the form around it once, if that is complete', async () => {
  const form = document.createElement('form');
  form.innerHTML = '<input required />';
  document.body.append(form);
  const button = await draw(
    Object.assign(document.createElement('nuvra-ui-button'), { text: 'Senden', inputType: 'submit' }),
    form,
  );
  const events: string[] = [];
  for (const type of ['submit', 'buttonClick', 'click'])
    form.addEventListener(type, (event) => {
      event.preventDefault();
      events.push(type);
    });

  control(button).click();
  expect(events).toEqual(['buttonClick', 'click']);
  form.querySelector('input')!.value = 'x';
  events.length = 0;
  control(button).click();
  expect(events).toEqual(['submit', 'buttonClick', 'click']);
});

test('disabled, it can not be used', async () => {
  const button = await render('nuvra-ui-button', { text: 'Weiter', disabled: true });
  const clicked = vi.fn();
  button.addEventListener('click', clicked);
  control(button).click();
  expect(clicked).not.toHaveBeenCalled();
  expect(getComputedStyle(button).pointerEvents).toBe('none');
  button.setAttribute('disabled', 'false');
  await expect.poll(() => getComputedStyle(button).pointerEvents).toBe('auto');
});

test('as a link it leads somewhere, and its icon and its label tell where', async () => {
  const button = await render('nuvra-ui-button', { text: 'Anrufen', useAsLink: true, href: 'tel:030123' });
  expect(control(button)).toMatchObject({ localName: 'a', href: 'tel:030123', target: '_self' });
  expect(control(button).getAttribute('aria-label')).toBe('Call phone number 030123');
  expect(button.shadowRoot!.querySelector('nuvra-ui-icon')!.name).toBe('phone');
});

test('its preloader suits its own background, from the start and later', async () => {
  const button = await render('nuvra-ui-button', { text: 'Weiter', preloader: true });
  const fill = () => {
    const shapes = button.shadowRoot!.querySelector('nuvra-ui-preloader-squares')?.shadowRoot?.querySelector('svg');
    return shapes && getComputedStyle(shapes).fill;
  };
  await expect.poll(fill).toBe('rgb(255, 255, 255)');
  expect(control(button).getAttribute('aria-label')).toBe('Weiter');
});

test('fills its place on a phone only, or everywhere', async () => {
  const widths = async () =>
    Promise.all(
      [{}, { fullWidthOnMobile: true }, { fullWidth: true }].map(async (props) => {
        const button = await render('nuvra-ui-button', { text: 'Weiter', ...props });
        return control(button).offsetWidth > 300;
      }),
    );
  expect(await widths()).toEqual([false, true, true]);
  const turned = await render('nuvra-ui-button', { text: 'Weiter', fullWidthOnMobile: true });
  expect(turned.toggleFullWidthOnMobile).toBe(true);
  await page.viewport(768, 844);
  await expect.poll(() => control(turned).offsetWidth).toBeLessThan(300);
  expect(turned.toggleFullWidthOnMobile).toBe(false);
  expect(await widths()).toEqual([false, false, true]);
  await page.viewport(390, 844);
});
