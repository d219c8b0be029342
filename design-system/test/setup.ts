/// <reference types="@vitest/browser-playwright" />
import { afterEach } from 'vitest';
import { cdp } from 'vitest/browser';
import '../../dist/elements/nuvra-ui/nuvra-ui.esm.js';

document.head.insertAdjacentHTML(
  'beforeend',
  `<meta name="nuvra-ui-icons-version" content="2.20.0" />
  <meta name="nuvra-ui-maps-host" content="/sandbox/maps" />
  <meta name="nuvra-ui-video-platform-host" content="/sandbox/video-platform" />
  <meta name="nuvra-ui-youtube-host" content="/sandbox/youtube" />
  <meta name="nuvra-ui-youtube-no-cookie-host" content="/sandbox/youtube-no-cookie" />
  <meta name="nuvra-ui-mt-captcha-scripts" content="/sandbox/forms/mtcv1/client/main.js /sandbox/forms/mtcv1/client/companion.js" />`,
);

// A test leaves the page as it found it; address and mouse outlast even its file.
const { lang } = document.documentElement;
afterEach(async () => {
  document.body.replaceChildren();
  document.documentElement.lang = lang;
  if (location.hash) history.replaceState(null, '', location.pathname + location.search);
  scrollTo(0, 0);
  // the mouse would stay where it last clicked, and hover over whatever is drawn there next
  await cdp().send('Input.dispatchMouseEvent', { type: 'mouseMoved', x: -1, y: -1 });
});
