import { testEachRoute } from './support/sampleTest';

testEachRoute(async ({ phone, route, arrive }) => {
  await arrive();
  await phone.screenshot(route, process.env.SHOTS_FOLDER);
});
