import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { Answer } from '../../framework/answers';
import { defineEndpoints } from '../../framework/feature';

const script = readFileSync(join(__dirname, 'mapApi.js'), 'utf8');
// The off-route page loads it in anonymous cross-origin mode.
const HEADERS = { 'content-type': 'text/javascript; charset=utf-8', 'access-control-allow-origin': '*' };

/** The JS map API of the embedded map pages. `faults.fail('/maps')` makes it absent. */
export const mapEndpoints = defineEndpoints(({ get }) => {
  get('/maps', () => new Answer(script, 200, HEADERS), { public: true });
});
