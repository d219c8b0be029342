/*
 * Serves the supplier's web site, including a sign-in handed over by the app. The GET page for
 * that sign-in copies the fragment into a hidden form and posts it; the POST checks the tokens,
 * sets the portal cookie and redirects to the page asked for. Later pages read the cookie to greet
 * the visitor. The remaining pages are generated from their path, and some of them end with a link
 * back into the app.
 */
import { parse } from 'node:path';
import { type Request, Router } from 'express';
import { escapeHtml, formPage, page, readCookie } from '../page';
import { pdf } from '../pdf';
import { demandBody, Refusal } from '../refusal';
import { holderOf } from '../tokens';
import type { World } from '../world';

/** Pages that the app shows inside itself, and where they lead at their end. */
const flows = [
  { path: /produktwechsel/, title: 'Produktwechsel', end: 'dovezivor://pw/success' },
  { path: /umzug-app/, title: 'Umzug', end: 'dovezivor://hm/success' },
];

/** The supplier's public web site with the customers' portal. */
export function site(world: World): Router {
  const router = Router();

  // Gives the greeting for the page header, or the empty result of readCookie when nobody is
  // signed in. The name comes from the request, so it is escaped.
  const visitor = (req: Request) => {
    const name = readCookie(req, 'portal');
    return name && `<span>Angemeldet als ${escapeHtml(name)}</span>`;
  };

  /** The app hands its session over in the fragment, which only the page itself can read. */
  router.get('/de/login.external.html', (_req, res) => {
    res.send(
      page(
        'Sie werden angemeldet …',
        `<form method="post"></form>
        <script>
          const form = document.forms[0];
          for (const [name, value] of new URLSearchParams(location.hash.slice(1)))
            form.append(Object.assign(document.createElement('input'), { type: 'hidden', name, value }));
          form.submit();
        </script>`,
      ),
    );
  });

  router.post('/de/login.external.html', (req, res) => {
    const session = demandBody(req);
    // The first provider's tokens are required and its id token names the visitor. The second
    // provider's tokens are looked up only if they were sent, since not every customer has them.
    const { person } = holderOf(world, 'ciam', 'id', session['id_token_legacy']);
    holderOf(world, 'ciam', 'access', session['access_token_legacy']);
    if (session['id_token']) holderOf(world, 'sf', 'id', session['id_token']);
    if (session['access_token']) holderOf(world, 'sf', 'access', session['access_token']);
    // The trailing slash matters for the prefix test below: without it, a longer host or path that
    // merely begins alike would also pass as a page of this site.
    const home = `${req.protocol}://${req.host}${req.baseUrl}/`;
    if (!session['state']?.startsWith(home) || !session['usertypes'] || session['instance_url'] !== 'diravu-rudiv-azo')
      throw new Refusal(400, 'ERR_REQUEST');
    // Limited to this site's mount path, so other routers do not receive it.
    res.cookie('portal', `${person.firstName} ${person.lastName}`, { path: req.baseUrl, httpOnly: true });
    // 303 makes the browser fetch the target with GET instead of repeating the POST.
    res.redirect(303, session['state']);
  });

  router.get('/registrieren', (req, res) => {
    res.send(
      formPage(req, {
        title: 'Registrieren',
        text: 'Ihre Vertragskontonummer finden Sie auf jeder Rechnung.',
        fields: { account: 'Vertragskontonummer', email: 'E-Mail-Adresse' },
        button: 'Weiter',
        done: 'Wir haben Ihnen eine E-Mail geschickt. Bitte bestätigen Sie darin Ihre Adresse.',
      }),
    );
  });

  router.get(/\.pdf$/, (req, res) => void res.type('pdf').send(pdf(titleOf(req.path))));

  router.get('/', (req, res) => {
    const links = ['registrieren', 'datenschutz.html', 'impressum.html'].map(
      (path) => `<li><a href="${req.baseUrl}/${path}">${titleOf(path)}</a></li>`,
    );
    res.send(page('Willkommen bei Nuvra', `<ul>${links.join('')}</ul>`, visitor(req)));
  });

  // Matches paths without a dot, or with .html as their only dot. That includes "/" and
  // "/registrieren", so those routes must be registered before this one.
  router.get(/^[^.]*(\.html)?$/, (req, res) => {
    const flow = flows.find(({ path }) => path.test(req.path));
    const content = flow
      ? `<p>Bitte prüfen Sie Ihre Angaben und die <a href="Vertragsbedingungen.pdf">Vertragsbedingungen</a>.</p>
        <p>Woher unser Strom kommt, zeigt die <a href="dovezivor://pw/energiemix">Stromkennzeichnung</a>.</p>
        <a class="button" href="${flow.end}">${flow.title} abschließen</a>`
      : `<p>Hier steht auf der Website von Nuvra, was Sie zu diesem Thema wissen sollten.</p>
        <a href="${req.baseUrl}/">Zurück zur Startseite</a>`;
    res.send(page(flow?.title ?? titleOf(req.path), content, visitor(req)));
  });

  return router;
}

/** "/de/kuendigung-strom.html" is about "Kuendigung Strom". */
const titleOf = (path: string) =>
  parse(decodeURIComponent(path))
    .name.split(/[-_]/)
    .map((word) => word.charAt(0).toUpperCase() + word.slice(1))
    .join(' ');
