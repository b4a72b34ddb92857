/*
 * Checks the three tile tables through their visible results: the tile texts joined in order, and
 * the count found under each text.
 */
import { getDriverAuths, getDriverMineAuths, getServiceAuths } from './tileTables';

const texts = (tiles: { text: string }[]) => tiles.map(({ text }) => text).join(' ');

test('without permissions only the tiles that need none remain', () => {
  expect(texts(getDriverAuths(null, 0, 0, 0))).toBe('待办 设备报修');
  expect(getServiceAuths({}, 0, 0, 0, 0)).toEqual([]);
  expect(texts(getDriverMineAuths({ permissions: null }))).toBe('舞弊举报 刷新权限 修改密码 分享APP 退出登录 我的信息');
});

test('permissions match exactly, and leave the order to the table', () => {
  // /app/Inspection differs from the table's /app/inspection only in case, so 巡检 stays out, while
  // /app/carTrailerInventory admits two tiles at once.
  const permissions = ['/app/Training', '/app/Inspection', '/app/carTrailerInventory'];
  expect(texts(getDriverAuths({ permissions }, 0, 0, 0))).toBe('待办 车辆盘点 应急物资 培训 设备报修');
});

test('each count lands on its own tile', () => {
  const permissions = [
    'costConfirm',
    'violationQuery',
    'MaintenanceTask',
    'BatchMaintenance',
    'maintenance',
    'beatButter',
  ].map((name) => `/app/${name}`);
  const tiles = [...getDriverAuths({ permissions }, 1, 2, 3), ...getServiceAuths({ permissions }, 4, 5, 6, 7)];
  // Seven different numbers expose a swapped argument. 待办 also remains, with an undefined count,
  // which toEqual ignores.
  expect(Object.fromEntries(tiles.map(({ text, tipNum }) => [text, tipNum]))).toEqual({
    加油确认: 1,
    违章查询: 2,
    设备报修: 3,
    保养任务: 4,
    批量维修: 5,
    维保: 6,
    打黄油: 7,
  });
});
