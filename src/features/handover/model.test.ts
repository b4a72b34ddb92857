import * as api from './api';
import { carHandover } from './model';

jest.mock('./api');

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
