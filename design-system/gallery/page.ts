/// <reference types="vite/client" />
import footer from './site/footer.html?raw';
import header from './site/header.html?raw';

// Whole pages, for the elements that only make sense together. Each is what stands between header and footer.
const contents = import.meta.glob<string>('./pages/*.html', { eager: true, query: '?raw', import: 'default' });
/** What a page's own script would do, if it has one. */
const scripts = import.meta.glob<() => void>('./pages/*.ts', { eager: true, import: 'default' });

export const pageNames = Object.keys(contents).map((path) => path.slice('./pages/'.length, -'.html'.length));

export function showPage(name: string): void {
  const content = contents[`./pages/${name}.html`];
  document.body.className = 'site';
  document.body.innerHTML = `<nuvra-ui-page-wrapper>${header}<main>${content}</main>${footer}</nuvra-ui-page-wrapper>`;
  scripts[`./pages/${name}.ts`]?.();
}
