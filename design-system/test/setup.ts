import { afterEach } from 'vitest';
import '../../dist/elements/nuvra-ui/nuvra-ui.esm.js';

document.head.insertAdjacentHTML('beforeend', '<meta name="nuvra-ui-icons-version" content="2.20.0" />');
afterEach(() => document.body.replaceChildren());
