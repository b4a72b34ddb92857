// Gradle runs this without Expo's command line, which would have read .env.
require('@expo/env').load(__dirname, { silent: true });

const unlinked = { platforms: { android: null } };

// The push SDK goes into the APK only with its key; `withPush` in app.config.ts does the rest.
module.exports = {
  dependencies: process.env.JPUSH_APP_KEY ? {} : { 'jpush-react-native': unlinked, 'jcore-react-native': unlinked },
};
