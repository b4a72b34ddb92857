import { parse } from 'acorn';
import { htmlContent as fencePage } from '@/features/clockin/fenceMap/htmlContent';
import { htmlContent as offRoutePage } from '@/features/navigation/offRoute/htmlContent';
import { getPlatformScript } from './bridgeScript';

const scriptsOf = (page: string) => [...page.matchAll(/<script>(.*?)<\/script>/gs)].map(([, script = '']) => script);

/** Nothing compiles these texts, and a phone with Android 8 may still have the web view that came with it. */
test.each([
  ['the fence map', scriptsOf(fencePage)],
  ['the off-route map', scriptsOf(offRoutePage)],
  ['the bridge', [getPlatformScript(false)]],
])('an old web view can read %s', (_, scripts) => {
  expect(scripts).not.toHaveLength(0);
  for (const script of scripts) parse(script, { ecmaVersion: 2017 });
});
