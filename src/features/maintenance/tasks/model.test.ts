/*
 * Checks how the task store treats its paged lists and a failed read of a task, with the server's
 * answers mocked.
 */
import * as api from './api';
import { maintenanceTask } from './model';

// Jest lifts this above the imports, so the model is built on the mocked requests.
jest.mock('./api');
const server = jest.mocked(api);

const page = (carMaintainId: number) => ({ code: 1, data: { rows: [{ carMaintainId }], total: 30 } });

test('pages are appended; a reload replaces them and restarts the paging, unless it brings no data', async () => {
  // The answers are used up in this order, one per call below. The third has no `data`: rows 1 and
  // 2 stay, and the count stays at 1. The fourth replaces them with row 3 and makes it 2.
  server.selectPage
    .mockResolvedValueOnce(page(1))
    .mockResolvedValueOnce(page(2))
    .mockResolvedValueOnce({ code: 1 })
    .mockResolvedValueOnce(page(3));
  const held = () => {
    const { finishDatas, reloads } = maintenanceTask.getState();
    return { ids: finishDatas.map((task) => task.carMaintainId), reloads: reloads.finish };
  };
  await maintenanceTask.selectFinishPage();
  await maintenanceTask.selectFinishPage({ page: 2 });
  await maintenanceTask.selectFinishPage();
  expect(held()).toEqual({ ids: [1, 2], reloads: 1 });
  await maintenanceTask.selectFinishPage();
  expect(held()).toEqual({ ids: [3], reloads: 2 });
});

test.each([
  ['1', { carMaintainId: 1 }],
  [2, {}],
])('with task 1 held, a failed read of task %j leaves %j', async (carMaintainId, left) => {
  maintenanceTask.update({ serviceTaskInfo: { carMaintainId: 1 } });
  server.selectId.mockResolvedValue({ code: 0 });
  await maintenanceTask.selectById({ carMaintainId });
  expect(maintenanceTask.getState().serviceTaskInfo).toEqual(left);
});
