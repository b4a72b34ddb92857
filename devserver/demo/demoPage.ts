import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { Hono } from 'hono';
import { accounts, DEMO_PASSWORD, DEMO_SMS_CODE, ROLE_TITLES } from '../fleet/people';
import { allSites } from '../fleet/sites';
import type { World } from '../framework/feature';
import { demoCodes } from './demoCodes';

const read = (file: string) => readFileSync(join(__dirname, file), 'utf8');

export const demoAccounts = ({ use }: World) =>
  ROLE_TITLES.map(([role, title]) => {
    const { loginName, mobile } = use(accounts)[role];
    return `${title.padEnd(17)}${loginName.padEnd(12)}${mobile}`;
  }).concat(`Password ${DEMO_PASSWORD}, SMS code ${DEMO_SMS_CODE}`);

/** The app at phone size, beside controls for what a desk lacks. */
export const demoPage = (world: World) =>
  new Hono()
    .get('/', (context) => context.html(read('index.html')))
    .get('/controls.js', (context) => context.body(read('controls.js'), 200, { 'content-type': 'text/javascript' }))
    .get('/fleet', (context) =>
      context.json({
        accounts: demoAccounts(world),
        sites: allSites,
        codes: world.use(demoCodes).flatMap((codes) => codes()),
      }),
    );
