/*
 * Checks which log-in texts yield an address, and that a run of spaces becomes a single %20.
 */
import { readPartnerAddress } from './rules';

test.each([
  ['{"err":1,"res":{"reqestH5Address":"https://p/a b  c"}}', 'https://p/a%20b%20c'],
  ['{"err":0,"res":{"reqestH5Address":"https://p/"}}', undefined],
  ['{"err":1,"res":{}}', undefined],
  ['null', undefined],
])('the log-in %s', (data, address) => expect(readPartnerAddress(data)).toBe(address));
