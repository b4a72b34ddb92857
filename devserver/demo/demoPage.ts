/*
 * Serves the demo page: its HTML and scripts from this folder, a drawn sample photo, and the JSON
 * from which the page fills its controls. The `/fleet` answer is put together anew for each
 * request, so codes that depend on the time are current whenever the page fetches them.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { Hono } from 'hono';
import { REPORT } from '../features/costs/reportState';
import { accounts, DEMO_PASSWORD, DEMO_SMS_CODE, ROLE_TITLES } from '../fleet/people';
import { allSites } from '../fleet/sites';
import type { World } from '../framework/feature';
import { drawPicture } from '../pictures/drawPicture';
import { demoCodes } from './demoCodes';

/**
 * Reads at each request, so an edited page or script shows after a reload.
 */
const read = (file: string) => readFileSync(join(__dirname, file), 'utf8');

export const demoAccounts = ({ use }: World) =>
  ROLE_TITLES.map(([role, title]) => {
    const { loginName, mobile } = use(accounts)[role];
    // Padding to 17 and 12 characters lines the columns up in plain text.
    return `${title.padEnd(17)}${loginName.padEnd(12)}${mobile}`;
  }).concat(`Password ${DEMO_PASSWORD}, SMS code ${DEMO_SMS_CODE}`);

/** The app at phone size, beside controls for what a desk lacks. */
export const demoPage = (world: World) =>
  new Hono()
    .get('/', (context) => context.html(read('index.html')))
    .get('/:script{\\w+\\.js}', (context) =>
      context.body(read(context.req.param('script')), 200, { 'content-type': 'text/javascript' }),
    )
    .get('/photo.svg', (context) =>
      context.body(drawPicture('truck', '示例照片'), 200, { 'content-type': 'image/svg+xml' }),
    )
    .get('/fleet', (context) =>
      context.json({
        accounts: demoAccounts(world),
        sites: allSites,
        codes: world.use(demoCodes).flatMap((codes) => codes()),
        refuellingId: String(REPORT.waiting),
      }),
    );
