const { join } = require('node:path');
const config = require('../metro.config');

// The small apps take the shell's place behind `index.ts`, so that all else in their builds is the same as in the app's.
const start = join(__dirname, 'apps', `${process.env.BENCH_APP}.tsx`);
config.resolver.resolveRequest = (context, name, platform) =>
  /(^|\/)shell\/start$/.test(name)
    ? { type: 'sourceFile', filePath: start }
    : context.resolveRequest(context, name, platform);

module.exports = config;
