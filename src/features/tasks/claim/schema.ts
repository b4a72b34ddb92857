/*
 * Describes the claim form as a schema: locked rows that repeat the order's facts, and three
 * inputs for truck, second driver and photos. The number of photos depends on the kind of truck.
 */
import type { Driver } from '@/core/api/basicData';
import type { XFormEntry, XFormSchema } from '@/forms/schema/types';
import { type ChosenDriver, driverSearch } from '../changes/driverSearch';
import { isNineMetersSix, withUnit } from '../rules';
import type { Order } from '../types';

/**
 * The keys must match the editable entries of `schema`, from which these values come.
 */
export interface ClaimValues {
  carId: string;
  driverSecond?: ChosenDriver;
  photos: string[];
}

export const PHOTOS_MISSING = '请按要求拍照！';

/**
 * `limit` is both the cap of the upload widget and the exact count that the screen's `prepare`
 * demands, so both must read it from here.
 */
export const photosFor = (order: Order) =>
  isNineMetersSix(order)
    ? { limit: 2, note: '拍摄“运输凭单”、“车牌号”两张照片' }
    : { limit: 3, note: '拍摄“运输凭单”、“车牌号”、“车挂号”三张照片' };

/**
 * Name 'A', fleet '一车队' and id '12' read as 'A(一)12'; without a fleet they read as 'A 12'.
 */
const driverLabel = ({ driverName, fleetName, empId }: Driver) =>
  `${driverName}${fleetName ? `(${fleetName.replace('车队', '')})` : ' '}${empId ?? ''}`;

const fixed = (label: string, value: string | null | undefined): XFormEntry => ({
  label,
  widgetName: 'input',
  props: { value: value ?? '', disabled: true },
});

/**
 * `carId` starts with the order's truck, the value that `prepare` later compares with to tell
 * whether it was changed.
 */
export function schema(order: Order): XFormSchema {
  const { limit, note } = photosFor(order);
  return {
    type: 'object',
    properties: {
      actualSchedule: fixed('实际线路', order.actualSchedule),
      orderType: fixed('业务性质', order.orderType?.value),
      id: fixed('运输凭单号', order.id),
      carId: {
        label: '车牌号',
        widgetName: 'searchBar',
        default: order.carId,
        rules: { required: '请选择车牌号' },
        props: {
          placeholder: '请选择车牌号',
          action: '/api/basicDataPub/car/selectByIdAndType',
          actionPayload: { id: '' },
        },
      },
      plannedMileage: fixed('计划里程', withUnit(order.plannedMileage, '公里')),
      driverFirstName: fixed('主驾司机', order.driverFirstName),
      driverSecond: { label: '副驾司机', widgetName: 'searchBar', props: driverSearch('请选择副驾司机', driverLabel) },
      time: fixed('出发时间', order.time),
      photos: {
        type: 'array',
        label: '凭证照片',
        widgetName: 'multiUpload',
        direction: 'vertical',
        warn: note,
        rules: { required: PHOTOS_MISSING },
        props: { limit, onlyCamera: true, uploadNeedMark: true },
      },
    },
  };
}
