import type { IncomingMessage, ServerResponse } from 'node:http';
import { resolve } from 'node:path';
import { type Plugin, runnerImport } from 'vite';

type Handle = (request: IncomingMessage, response: ServerResponse) => Promise<void>;

/** Serves the sample mall under /mall/<session>/, both for `npm start` and for the built module. */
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
    configureServer({ middlewares, watcher }) {
      middlewares.use(open);
      // The next request loads the new code, and all sessions start over.
      watcher.on('all', (_, file) => {
        if (file.startsWith(resolve('dev/mall'))) mall = undefined;
      });
    },
    configurePreviewServer: (server) => void server.middlewares.use(open),
  };
}
