/*
 * Checks that a QR text written by qrText is read back as an invitation, and that a foreign type,
 * missing id or unrelated text is not.
 */
import { qrText, readQrText } from './qrPayload';

const payload = { loginName: 'driver02', userName: '李卫东', handoverType: 'QUIT', curCarHandoverId: '7' } as const;

test.each([
  [qrText(payload), { carHandoverId: '7', receiverCode: 'driver02', receiverName: '李卫东' }],
  [qrText({ ...payload, handoverType: 'CHANGE' }), 'otherType'],
  [qrText({ ...payload, curCarHandoverId: '' }), undefined],
  ['{"handoverType":"QUIT","curCarHandoverId":{}}', undefined],
  ['null', undefined],
  ['沪DA1286', undefined],
])('%s reads as %j', (text, offer) => {
  expect(readQrText(text, 'QUIT')).toEqual(offer);
});
