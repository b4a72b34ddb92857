import { testEachRoute } from './support/sampleTest';

testEachRoute(async ({ phone, route, arrive }) => {
  await arrive();
  // Documents and videos are decoded off the page's thread, where `settle` cannot see the work.
  await phone.page.waitForTimeout(700);
  await phone.screenshot(route, process.env.SHOTS_FOLDER);
});
