/*
 * Puts the demo server in front of Metro under one origin. Requests are sorted by path, and web
 * sockets are passed through to Metro.
 */
import { request } from 'node:http';
import { connect } from 'node:net';
import { main, run } from './run';
import { announce, demoSettings, serveDemo } from './serveDemo';

const METRO_PORT = Number(process.env.RCT_METRO_PORT || 8081);
/**
 * `/index.bundle?platform=web` goes to Metro and `/api/App/x` to the back end. An ending such as
 * `.map` counts before the question mark only.
 */
const FROM_METRO = /^\/($|\?|[^?]*\.(bundle|map)\b|assets\b|vendor\/|symbolicate|logs\b|_expo\/)/;

// Metro sits behind the stand-in, so that the app, its back end and the demo page share one origin, as under `npm start`.
main(async () => {
  const { server, origin } = await serveDemo();
  // Kept before the listeners are removed, so that it can still be called for the back end's own
  // paths.
  const [standIn] = server.listeners('request');

  server.removeAllListeners('request').on('request', (incoming, outgoing) => {
    const { method, url: path = '/', headers } = incoming;
    if (!FROM_METRO.test(path)) return standIn?.(incoming, outgoing);
    const forwarded = request({ port: METRO_PORT, method, path, headers }, (answer) =>
      answer.pipe(outgoing.writeHead(answer.statusCode ?? 502, answer.headers)),
    );
    incoming.pipe(forwarded.on('error', () => outgoing.end('Metro is starting; reload in a moment.')));
  });

  server.on('upgrade', ({ url, headers }, socket) => {
    const metro = connect(METRO_PORT).on('error', () => socket.destroy());
    const head = Object.entries(headers).map(([name, value]) => `${name}: ${value}\r\n`);
    // Node has already consumed the request's head, so it is written out again before the two
    // sockets are joined.
    metro.write(`GET ${url} HTTP/1.1\r\n${head.join('')}\r\n`);
    socket
      .on('error', () => metro.destroy())
      .pipe(metro)
      .pipe(socket);
  });

  announce(`Open ${origin}/demo`);
  await run('expo', ['start', '--port', String(METRO_PORT)], { env: demoSettings });
  // The server is still listening and would keep the process alive after Metro ends.
  process.exit();
});
