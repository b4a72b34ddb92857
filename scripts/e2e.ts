import { buildForTests } from './buildWeb';
import { ensureChromium } from './chromium';
import { main, run } from './run';

// Takes Playwright's arguments. A feature's folder among them also brings that feature's share of the route sweep.
main(async (args) => {
  ensureChromium();
  await buildForTests();
  const features = args.flatMap((arg) => /^e2e\/([\w/-]+?)\/?$/.exec(arg)?.[1] ?? []);
  const sweep = features.length > 0 ? ['e2e/sweep.e2e.ts', 'e2e/lostAnswers.e2e.ts'] : [];
  await run('playwright', ['test', ...sweep, ...args], { env: { FEATURES: features.join() } });
});
