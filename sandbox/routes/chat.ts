/*
 * Answers an availability query and serves a chat window, both from the query string alone. Each
 * route first passes its query through fieldsOf, which refuses a request without the two ids. The
 * window then lists the remaining fields above a fixed conversation, whose script runs wholly in
 * the browser: it shows each message, adds the same reply and sends nothing to the server.
 */
import { type Request, Router } from 'express';
import { escapeHtml, page } from '../page';
import { Refusal } from '../refusal';

const conversation = `
  <div role="log"><p><b>Kim:</b> Guten Tag! Wie kann ich Ihnen helfen?</p></div>
  <form><label>Ihre Nachricht<input required autocomplete="off"></label><button>Senden</button></form>
  <script>
    const [form] = document.forms;
    function say(name, text) {
      const line = document.createElement('p');
      line.append(Object.assign(document.createElement('b'), { textContent: name + ':' }), ' ' + text);
      document.querySelector('[role=log]').append(line);
    }
    form.onsubmit = (event) => {
      event.preventDefault();
      say('Sie', form.elements[0].value);
      say('Kim', 'Danke, ich kümmere mich darum.');
      form.reset();
    };
  </script>`;

/** The chat service and its agent, who is always free. The window shows what only the agent would see. */
export function chat(): Router {
  const router = Router();

  // Separates the two ids from the rest: ?orgId=a&buttonId=b&plan=x gives [['plan', 'x']]. An
  // empty id counts as missing. The availability route calls this for the refusal alone and drops
  // the result.
  const fieldsOf = (req: Request) => {
    const { orgId, buttonId, ...fields } = req.query as Record<string, string>;
    if (!orgId || !buttonId) throw new Refusal(400, 'ERR_NOT_INITIALISED');
    return Object.entries(fields);
  };

  router.get('/availability', (req, res) => {
    fieldsOf(req);
    res.json({ available: true });
  });

  router.get('/window', (req, res) => {
    const fields = fieldsOf(req).map(([name, value]) => escapeHtml(`${name}: ${value}`));
    res.send(
      page(
        'Chat',
        `<p><small>Was Kim von der App erfährt:<br>${fields.join('<br>') || 'Ohne Angaben zur Person'}</small></p>${conversation}`,
      ),
    );
  });

  return router;
}
