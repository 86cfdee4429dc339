import type { IncomingMessage, ServerResponse } from 'node:http';
import { type Plugin, runnerImport } from 'vite';

type Handle = (request: IncomingMessage, response: ServerResponse) => Promise<void>;

/** Serves the sample mall under /mall/<session>/, with `npm start` and with the built module alike. */
export function sampleMall(): Plugin {
  let mall: Promise<Handle> | undefined;
  const open = (request: IncomingMessage, response: ServerResponse, next: () => void) => {
    if (!request.url?.startsWith('/mall/')) return next();
    mall ??= runnerImport<{ handle: Handle }>('./dev/mall/server/handle.ts', {
      resolve: { tsconfigPaths: true },
    }).then(({ module }) => module.handle);
    mall
      .then((handle) => handle(request, response))
      .catch((error) => response.writeHead(500).end(`${error.stack}`));
  };
  return {
    name: 'sample-mall',
    configureServer: (server) => void server.middlewares.use(open),
    configurePreviewServer: (server) => void server.middlewares.use(open),
  };
}
