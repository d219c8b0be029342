import type { Request } from 'express';

const entities: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' };

export const escapeHtml = (text: string) => text.replace(/[&<>"]/g, (sign) => entities[sign]!);

/** How a page knows its visitor again. */
export const readCookie = (req: Request, name: string): string =>
  decodeURIComponent(new RegExp(`(?:^|; )${name}=([^;]*)`).exec(req.get('Cookie') ?? '')?.[1] ?? '');

const style = `
  :root { color: #3c3c3c; font: 1.0625rem/1.5 system-ui, sans-serif; }
  body { margin: 0; }
  header { padding: 1rem 1.5rem; background: #14717c; color: #fff; display: flex; justify-content: space-between; align-items: center; gap: 1rem; text-align: end; }
  header b { font-size: 1.25rem; }
  main { max-width: 34rem; margin: 0 auto; padding: 1.5rem; }
  h1 { margin: 0 0 .5rem; color: #ea1b0a; font-size: 1.625rem; line-height: 1.25; }
  ul { list-style: none; margin: 1.5rem 0 0; padding: 0; }
  li { border-top: 1px solid #d6d6d6; }
  li:last-child { border-bottom: 1px solid #d6d6d6; }
  li a { display: block; padding: .75rem .5rem; color: inherit; font-weight: 700; text-decoration: none; }
  li a:hover { background: #e9f6f7; }
  li small { display: block; color: #6a6a6a; font-size: .9375rem; font-weight: 400; }
  a { color: #14717c; }
  :focus-visible { outline: 3px solid #14717c; outline-offset: 2px; }
  .button, button { display: block; box-sizing: border-box; width: 100%; margin-top: 1rem; padding: .75rem; border: 2px solid #ea1b0a; border-radius: 1.5rem;
    background: #ea1b0a; color: #fff; font: inherit; font-weight: 700; text-align: center; text-decoration: none; cursor: pointer; }
  .quiet { background: #fff; color: #ea1b0a; }
  label { display: block; margin-top: 1rem; font-weight: 700; }
  input { box-sizing: border-box; width: 100%; margin-top: .25rem; padding: .625rem; border: 1px solid #6a6a6a; border-radius: .25rem; font: inherit; font-weight: 400; }
`;

/**
 * A page of the supplier. Links of the app's own scheme end up in the app: on a phone through the system, and in a
 * browser, which can't open them, through the window that the app is in.
 */
export const page = (title: string, content: string, aside = '') => `<!doctype html>
<html lang="de">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<link rel="icon" href="data:,">
<title>${escapeHtml(title)}</title>
<style>${style}</style>
<script>
  function openApp(url) {
    const app = window.opener ?? window.parent;
    if (app.handleOpenURL) app.handleOpenURL(url);
    else location.href = url;
  }
  document.addEventListener('click', (event) => {
    const url = event.target.closest('a')?.getAttribute('href');
    if (!url?.startsWith('dovezivor:')) return;
    event.preventDefault();
    openApp(url);
  });
</script>
<header><b>Nuvra</b>${aside}</header>
<main>
<h1>${escapeHtml(title)}</h1>
${content}
</main>
</html>`;

/** A page that goes on in the app by itself. */
export const pageToApp = (title: string, url: string) =>
  page(
    title,
    `<a href="${escapeHtml(url)}">Weiter zur App</a><script>document.querySelector('main a').click()</script>`,
  );

interface Form {
  title: string;
  text: string;
  /** The label of each field by its name. */
  fields: Record<string, string>;
  button: string;
  /** What the page says once the form is sent. */
  done: string;
}

/** A page with a form that is sent to the page itself. */
export function formPage(req: Request, { title, text, fields, button, done }: Form): string {
  if (Object.keys(fields).every((name) => req.query[name])) return page(title, `<p role="status">${done}</p>`);
  const inputs = Object.entries(fields).map(
    ([name, label]) => `<label>${label}<input name="${name}" required></label>`,
  );
  return page(title, `<p>${text}</p><form>${inputs.join('')}<button>${button}</button></form>`);
}
