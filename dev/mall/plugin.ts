import type { IncomingMessage, ServerResponse } from 'node:http';
import { resolve } from 'node:path';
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
    configureServer({ middlewares, watcher }) {
      middlewares.use(open);
      // The next call finds the mall as it is now, and all its sessions at their beginning.
      watcher.on('all', (_, file) => {
        if (file.startsWith(resolve('dev/mall'))) mall = undefined;
      });
    },
    configurePreviewServer: (server) => void server.middlewares.use(open),
  };
}
