/*
 * Checks that a flush which meets a failed save, with a newer one of the same item already queued,
 * waits for the newer and never resends the older.
 */
import { itemSave } from '../rules';
import { ItemSaves } from './ItemSaves';

test('a failed save is not repeated over a later one of the same item', async () => {
  const [older, newer] = [itemSave(1, { beforePhoto: ['a'] }), itemSave(1, { beforePhoto: ['a', 'b'] })];
  const send = jest.fn().mockResolvedValueOnce(false).mockResolvedValue(true);
  const saves = new ItemSaves(send);
  void saves.save(older);
  const flushed = saves.flush();
  void saves.save(newer);
  expect(await flushed).toBe(true);
  expect(send.mock.calls).toEqual([[older], [newer]]);
});
