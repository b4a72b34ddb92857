import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { getRequestListener, type HttpBindings } from '@hono/node-server';
import { serveStatic } from '@hono/node-server/serve-static';
import { RESPONSE_ALREADY_SENT } from '@hono/node-server/utils/response';
import { Hono } from 'hono';
import { demoPage } from './demo/demoPage';
import type { Backend } from './framework/Backend';
import { DROPPED } from './framework/Faults';

interface Options {
  /** 0 takes a free one. */
  port: number;
  /** The folder of the browser app's build, which is then served on the same origin. */
  webRoot?: string;
}

/** Puts a back end on a loopback port. */
export async function listen(backend: Backend, { port, webRoot }: Options) {
  const app = new Hono<{ Bindings: HttpBindings }>();
  app.route('/demo', demoPage(backend));
  if (webRoot) app.get('*', serveStatic({ root: webRoot }));
  app.get('/favicon.ico', (context) => context.body(null, 204));
  app.all('*', async ({ req, env }) => {
    const outcome = await backend.handle(req.raw);
    if (outcome !== DROPPED) return new Response(outcome.body, { status: outcome.status, headers: outcome.headers });
    // A browser silently repeats a request whose kept-alive connection just closes, but not one answered with noise.
    env.incoming.socket.end('connection lost');
    return RESPONSE_ALREADY_SENT;
  });

  const server = createServer(getRequestListener(app.fetch, { overrideGlobalObjects: false }));
  await new Promise<void>((resolve, reject) => server.once('error', reject).listen(port, '127.0.0.1', resolve));
  return {
    server,
    origin: `http://127.0.0.1:${(server.address() as AddressInfo).port}`,
    close() {
      server.close();
      server.closeAllConnections();
    },
  };
}
