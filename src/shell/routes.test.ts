/*
 * Holds the assembled route table to fixed expectations: unique names, the first route, the modal
 * routes and the header titles. Titles come from calling each entry's `options` with bare props,
 * so no screen is rendered. A route list that changes one of these needs the same change here.
 */
import type { RouteEntry } from '@/core/navigation/defineRoute';
import type { ScreenProps } from '@/core/navigation/types';
import { modalStack, stackPageData } from './routes';

const namesOf = (entries: RouteEntry[]) => entries.map(({ name }) => name);

/** The title of each route that shows the stack's own header bar. */
function headerTitles(params?: object) {
  const props: { navigation: unknown; route: object } = { navigation: {}, route: { params } };
  return Object.fromEntries(
    [...stackPageData, ...modalStack].flatMap(({ name, options }) => {
      // A header is shown unless the options say otherwise, so a route that leaves `headerShown`
      // out is listed.
      const { headerShown = true, title } = options(props as ScreenProps);
      return headerShown ? [[name, title]] : [];
    }),
  );
}

test('each route has one name, and the modal ones and the header bars stay as they are', () => {
  const names = namesOf([...stackPageData, ...modalStack]);
  expect(names[0]).toBe('Home');
  // "Main" counts as taken too: a route of that name, or one name used twice, leaves the set too
  // small.
  expect(new Set([...names, 'Main']).size).toBe(names.length + 1);
  expect(namesOf(modalStack).sort()).toEqual([
    'AddOilDetail',
    'AddOilEditImage',
    'AddUreaDetails',
    'DriverMaintenanceDetail',
    'IncidentReportingDetail',
    'ReferencePhoto',
    'RepairCarInfo',
    'ScanPage',
    'ShareAPP',
    'TipOffDetail',
    'TrailerScan',
    'UploadPhotos',
    'VentingMileage',
    'Verification',
  ]);

  const titles = {
    UserCenter: '用户中心',
    ManageCofirm: '集中加油费确认',
    WriteName: '签字',
    EditPassWord: '修改密码',
    Reset: '找回密码',
    Trailer: '解绑挂',
    VideoUploadDemo: '视频上传Demo',
    NotificationDetail: '公告详情',
    EmergencyManagement: '公告详情',
    Pemo: '苇塘加油',
    ChangeDriverInfo: '更改调度信息',
    Wage: '我的工资',
    WageDetail: '我的工资',
    Penalty: '罚款',
    PenaltyDetail: '标题',
    TrainingDetail: '',
  };
  const title = '夏季安全';
  // Four titles follow the `title` parameter; the others stay the same with or without it.
  expect(headerTitles()).toEqual(titles);
  expect(headerTitles({ title })).toEqual({
    ...titles,
    NotificationDetail: title,
    EmergencyManagement: title,
    PenaltyDetail: title,
    TrainingDetail: title,
  });
});
