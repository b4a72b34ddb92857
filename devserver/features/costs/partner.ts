/*
 * Hands out the address of the partner page and serves that page. The address takes its host from
 * the request, so the phone returns to the host it already reached. The log-in answers JSON as
 * text, and Answer lets the page set its own content type.
 */
import { Answer } from '../../framework/answers';
import { defineEndpoints } from '../../framework/feature';

const PAGE = `<meta name="viewport" content="width=device-width">
<style>
  body { margin: 16px; font: 15px sans-serif; color: #333 }
  h2 { font-size: 18px }
  p { padding: 16px; border-radius: 8px; background: #fff }
</style>
<h2>附近油站</h2><p>苇塘青浦站 1.2 公里</p><p>苇塘华新站 4.6 公里</p><p>苇塘花桥站 13.8 公里</p>`;

/** The log-in at the fuel partner, and the partner's page. */
export const fuelPartnerEndpoints = defineEndpoints(({ none, get }) => {
  none('/api/App/selectZhaoYouLogin', (_, { headers }) =>
    JSON.stringify({ err: 1, res: { reqestH5Address: `http://${headers.host}/fuelPartner` } }),
  );
  get('/fuelPartner', () => new Answer(PAGE, 200, { 'content-type': 'text/html; charset=utf-8' }), { public: true });
});
