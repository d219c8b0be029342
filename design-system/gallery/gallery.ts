import '../../dist/elements/nuvra-ui/nuvra-ui.esm.js';
import { showCatalogue } from './catalogue';
import { pageNames, showPage } from './page';

const query = new URLSearchParams(location.search);

// elements speak the language of the page: ?lang=en
document.documentElement.lang = query.get('lang') ?? 'de';

const page = pageNames.find((name) => name === query.get('page'));
if (page) showPage(page);
else showCatalogue();
