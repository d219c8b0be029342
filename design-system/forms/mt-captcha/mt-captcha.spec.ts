import { expect, test } from 'vitest';
import { testElement } from '../../test/element';
import { render } from '../../test/render';
import example from './mt-captcha.example';

testElement(example);

test('loads the service once it has a key, in the language of the page', async () => {
  document.documentElement.lang = 'de';
  const captcha = await render('nuvra-ui-mt-captcha', { validationUrl: '/a' });
  expect(document.querySelectorAll('script[src*="/mtcv1/client/"]')).toHaveLength(0);
  Object.assign(captcha, { siteKey: 'key', validationUrl: '/b' });
  expect(document.querySelectorAll('script[src*="/mtcv1/client/"]')).toHaveLength(2);
  expect(window).toMatchObject({ mtcaptchaConfig: { sitekey: 'key', lang: 'de' } });
  document.documentElement.removeAttribute('lang');
  await expect.poll(() => captcha.querySelector<HTMLElement>('#mtchaptcha')!.dataset['url']).toBe('/b');
});
