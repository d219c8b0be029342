import { sandbox } from './server';

const port = Number(process.env['SANDBOX_PORT'] ?? 4300);

sandbox(process.env['SANDBOX_APP']).listen(port, '127.0.0.1', (error) => {
  if (error) throw error;
  console.log(`sandbox: http://127.0.0.1:${port}`);
});
