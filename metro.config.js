const { cpSync } = require('node:fs');
const { join } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

// The browser's barcode reader and PDF viewer load these at run time; they come with the app, not from a CDN.
const VENDOR_FILES = {
  'zxing_reader.wasm': 'zxing-wasm/dist/reader/zxing_reader.wasm',
  'pdf.min.mjs': 'pdfjs-dist/build/pdf.min.mjs',
  'pdf.worker.min.mjs': 'pdfjs-dist/build/pdf.worker.min.mjs',
  cmaps: 'pdfjs-dist/cmaps',
};
for (const [name, source] of Object.entries(VENDOR_FILES)) {
  cpSync(join(__dirname, 'node_modules', source), join(__dirname, 'public/vendor', name), { recursive: true });
}

const config = getDefaultConfig(__dirname);

// Babel writes the settings into one browser module, unknown to the cache key. Never caching that module keeps a
// build from getting another's settings, while they share the rest.
const holdsSettings = ({ output }) => output?.some(({ data }) => /APP_ENVIRONMENT\\?":/.test(data.code));
config.cacheStores = config.cacheStores.map((store) => ({
  get: (key) => store.get(key),
  set: (key, result) => (holdsSettings(result) ? undefined : store.set(key, result)),
  clear: () => store.clear(),
}));

// Babel also strips the phone controls from a Production build, which therefore shares nothing with the others.
if (process.env.APP_ENVIRONMENT === 'Production') config.cacheVersion += '-production';

config.resolver.blockList = [config.resolver.blockList, /[\\/](\.cache|test-results)[\\/]/].flat();

module.exports = config;
