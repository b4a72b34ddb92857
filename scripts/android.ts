import { Failure, main, run } from './run';
import { announce, demoSettings, serveDemo } from './serveDemo';

// Takes the arguments of `expo run:android`, such as `--variant release`.
main(async (args) => {
  if (!process.env.ANDROID_HOME && !process.env.ANDROID_SDK_ROOT) {
    throw new Failure('This needs the Android SDK: install it and set ANDROID_HOME.');
  }
  // The native project is generated, so that it always carries the present settings.
  await run('expo', ['prebuild', '--platform', 'android', '--no-install'], { env: demoSettings });
  if (!process.env.APP_BASE_API) announce(`The stand-in back end is at ${(await serveDemo()).origin}`);
  await run('expo', ['run:android', ...args], { env: demoSettings });
});
