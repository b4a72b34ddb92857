/*
 * Checks through the real model, with only the API mocked, that late, lost or unrelated answers do
 * not spoil the hand-over in hand. The tests share one store.
 */
import * as api from './api';
import { carHandover } from './model';
import { openPickUp } from './pickUp/openPickUp';

jest.mock('./api');

// The last column is what both the id and the record must be afterwards, starting from H1:
// deleting H2 leaves H1, deleting H1 leaves nothing.
test.each([
  ['another hand-over keeps', 'H2', 'H1'],
  ['it closes', 'H1', ''],
])('clearing %s the one being filled in', async (_, carHandoverId, kept) => {
  jest.mocked(api.deleteCarHandover).mockResolvedValue({ code: 1 });
  carHandover.update({ curBindCarHandoverId: 'H1', transferorData: { carHandoverId: 'H1' } });
  await carHandover.deleteCarHandover({ carHandoverId });
  const { curBindCarHandoverId, transferorData } = carHandover.getState();
  expect([curBindCarHandoverId, transferorData?.carHandoverId ?? '']).toEqual([kept, kept]);
});

test("a former visit's late id leaves the pick-up that is being filled in", async () => {
  let issueLate = () => {};
  jest
    .mocked(api.selectInsertId)
    .mockReturnValueOnce(
      new Promise((resolve) => {
        // The promise runs this at once, so issueLate is the real trigger before the first pick-up
        // opens.
        issueLate = () => resolve({ code: 1, data: 'H1' });
      }),
    )
    .mockResolvedValueOnce({ code: 1, data: 'H2' });
  jest.mocked(api.insertCarHandover).mockResolvedValue({ code: 1 });
  jest.mocked(api.selectCarHandoverById).mockImplementation(async (data) => ({ code: 1, data }));

  // Not awaited yet, as it hangs on its id until issueLate is called.
  const former = openPickUp('PICK_CAR', () => false);
  await openPickUp('PICK_CAR', () => true);
  issueLate();
  await former;
  expect(carHandover.getState()).toMatchObject({
    curRedavozurHandoverId: 'H2',
    redavozurData: { carHandoverId: 'H2' },
  });
  // The overtaken opening got null for its id and stopped before inserting H1.
  expect(api.insertCarHandover).toHaveBeenCalledTimes(1);
});

test('a save that was lost comes back without the receiver whom the office has replaced since', async () => {
  const carHandoverId = 'H3';
  jest.mocked(api.updateCarHandover).mockResolvedValue({ code: -1, transportFailure: 'connection' });
  await carHandover.updateCarHandover({ carHandoverId, transferorRemark: '左门有划痕', receiverCode: 'driver02' });
  jest
    .mocked(api.selectCarHandoverById)
    .mockResolvedValue({ code: 1, data: { carHandoverId, receiverCode: 'driver03' } });
  // The remark comes from the unsaved entries, the receiver from the record just read.
  const record = await carHandover.selectCarHandoverById({ role: 'transferor', carHandoverId });
  expect(record).toMatchObject({ transferorRemark: '左门有划痕', receiverCode: 'driver03' });
});
