import express from 'express';
import { sandbox } from './server';

const port = Number(process.env['SANDBOX_PORT'] ?? 4300);
const built = process.env['SANDBOX_APP'];
const app = sandbox();
// the app's own addresses have no file ending; everything else that is missing is a 404
if (built)
  app
    .use(express.static(built))
    .get(/^\/(?!sandbox|cdn|assets|nuvra-ui)[^.]*$/, (_req, res) => res.sendFile('index.html', { root: built }));
app.listen(port, '127.0.0.1', () => console.log(`sandbox: http://127.0.0.1:${port}`));
