import { mkdirSync } from 'node:fs';
import { buildWeb } from './buildWeb';
import { main } from './run';
import { announce, demoSettings, serveDemo } from './serveDemo';

const BUILD = '.cache/web';

main(async () => {
  // The port is claimed first, so that a taken one is not found out only after the build.
  mkdirSync(BUILD, { recursive: true });
  const { origin } = await serveDemo(BUILD);
  await buildWeb(BUILD, demoSettings);
  announce(`Open ${origin}/demo`);
});
