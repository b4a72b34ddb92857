/*
 * Lists, shows, creates and edits order batches kept in memory. A submitted list of records
 * becomes one batch: its first record is the main order and the rest are its legs. Records are
 * converted once on entry, from plain codes to enum records, so that reads can return them as they
 * are stored.
 */
import type { DriverChange, HistoryRow, OrderEntryRecord, StoredOrder } from '@/features/orders/types';
import { carTypeNameOf } from '../../fleet/vehicles';
import { refuse, success } from '../../framework/answers';
import { enumOf } from '../../framework/enums';
import { defineEndpoints } from '../../framework/feature';
import { byId, nextId, type PageQuery, paged } from '../../framework/rows';
import { carFeatures, orderTypes } from '../tasks/enums';
import {
  type Batch,
  emptyCategories,
  emptyTypes,
  entryStatus,
  idlerTypes,
  locationStatusOf,
  orderEntryState,
  siteTaskTypes,
} from './state';

/**
 * The sent fields are spread first so that the resolved enums replace their codes. The stop list
 * and site name are taken out because they are stored under other names, orderStopVoList and
 * signName.
 */
const toStored = ({ ordersStopList, siteName, ...sent }: OrderEntryRecord, id: number): StoredOrder => ({
  ...sent,
  id,
  businessType: enumOf(orderTypes, sent.businessType),
  siteTaskType: enumOf(siteTaskTypes, sent.siteTaskType),
  businessCategory: enumOf(emptyCategories, sent.businessCategory),
  idlerType: enumOf(idlerTypes, sent.idlerType),
  carFeature: enumOf(carFeatures, sent.carFeature),
  emptyType: enumOf(emptyTypes, sent.emptyType),
  firstLocationStatus: locationStatusOf(sent.firstLocationCode),
  lastLocationStatus: locationStatusOf(sent.lastLocationCode),
  orderStopVoList: ordersStopList.map((stop) => ({ ...stop, locationStatus: locationStatusOf(stop.locationCode) })),
  carTypeName: carTypeNameOf(sent.carId),
  signName: siteName,
});

/**
 * A history row shows just the main order of its batch; the legs appear in the detail call.
 */
const toRow = ({ batchNo, transportStatus, orders: [main] }: Batch): HistoryRow => ({
  ...main,
  batchNo,
  transportStatus,
  batchBusinessType: main.businessType?.value,
});

export const orderEntryEndpoints = defineEndpoints(({ json, use }) => {
  const { batches } = use(orderEntryState);
  const allOrders = () => batches.flatMap(({ orders }) => orders);

  json<PageQuery>('/api/App/selectOrderExtendPage', (query) => paged(batches.map(toRow), query));
  json<{ batchNo: string }>(
    '/api/App/selectOrderExtendDetail',
    ({ batchNo }) => batches.find((batch) => batch.batchNo === batchNo)?.orders ?? refuse('批次不存在'),
  );
  json<OrderEntryRecord[]>('/api/order/insertOrderBatchList', (records) => {
    // Ids run on from one start: with a firstId of 100, three records get 100, 101 and 102.
    const firstId = nextId(allOrders());
    // The default is evaluated only when the list has no first record, so an empty submission is
    // refused before a batch is stored.
    const [main = refuse('订单不能为空'), ...legs] = records.map((record, index) => toStored(record, firstId + index));
    batches.unshift({ batchNo: `PC${firstId}`, transportStatus: entryStatus.ENTRY_WAIT, orders: [main, ...legs] });
    return success({ message: '新增成功' });
  });
  json<DriverChange>('/api/order/updateDriver', ({ id, ...drivers }) => {
    // The search covers legs as well as main orders, and the other sent fields overwrite the
    // stored ones in place.
    Object.assign(byId(allOrders(), id), drivers);
    return success({ message: '修改成功' });
  });
});
