import { afterEach } from 'vitest';
import '../../dist/elements/nuvra-ui/nuvra-ui.esm.js';

afterEach(() => document.body.replaceChildren());
