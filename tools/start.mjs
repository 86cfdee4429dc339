import { installPackages } from './setup.mjs';

installPackages();
const { createServer } = await import('vite');
// If the port is taken, use the next free one.
const server = await createServer({ logLevel: 'warn', server: { strictPort: false } });
await server.listen();
const [address] = server.resolvedUrls.local;
console.log(`\n  The module in a phone, with its host and the sample mall: ${address}dev/\n`);
