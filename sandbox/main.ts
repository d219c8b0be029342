import { sandbox } from './server';

const port = Number(process.env['SANDBOX_PORT'] ?? 4300);
const app = process.env['SANDBOX_APP'];

sandbox(app).listen(port, '127.0.0.1', (error) => {
  if (error) throw error;
  // without the app there is nothing to open here
  console.log(app ? `Open http://127.0.0.1:${port}/` : 'The sandbox is running.');
});
