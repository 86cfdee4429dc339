import { spawn } from 'node:child_process';
import { installPackages } from './setup.mjs';

installPackages();
const port = process.env.PORT ?? '5173';
console.log(`\n  The module in a phone, with its host and the sample mall: http://localhost:${port}/dev/\n`);
const server = spawn('npx', ['vite', '--logLevel', 'warn'], {
  stdio: 'inherit',
  env: { ...process.env, PORT: port },
});
server.on('exit', (code) => process.exit(code ?? 0));
