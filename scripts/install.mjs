// Runs before anything is installed, so it uses nothing but Node.
import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';

/**
 * A missing file reads as an empty object, so a package that is not installed has no version and
 * fails the comparison.
 */
const read = (file) => (existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')) : {});

const { dependencies, devDependencies } = read('package.json');
const { packages } = read('package-lock.json');
const isInstalled = (name) =>
  read(`node_modules/${name}/package.json`).version === packages[`node_modules/${name}`].version;

// Compares direct dependencies with the exact locked versions; one mismatch reinstalls everything.
if (!Object.keys({ ...dependencies, ...devDependencies }).every(isInstalled)) {
  console.log('Installing packages…');
  const { status } = spawnSync('npm ci --include=dev --no-audit --no-fund', { stdio: 'inherit', shell: true });
  // The status is null when a signal ended npm, which counts as a failure.
  process.exit(status ?? 1);
}
