import { afterEach } from 'vitest';
import '../../dist/elements/nuvra-ui/nuvra-ui.esm.js';

// the set that serveIcons has
document.head.innerHTML += '<meta name="nuvra-ui-icons-version" content="2.20.0" />';

afterEach(() => document.body.replaceChildren());
