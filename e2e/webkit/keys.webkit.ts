import { tabRoundPageAndSheet } from '../tab-key';
import { test } from './test';

test('the Tab key goes round a page and a sheet in WebKit, again and again', ({ page }) => tabRoundPageAndSheet(page));
