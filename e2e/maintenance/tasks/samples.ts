/*
 * Supplies account and parameters for the task and stocking screens; the product screen receives
 * its whole item as a parameter, so its data is written out here.
 */
import { TASK } from '../../../devserver/features/maintenance/taskState';
import { defineSamples } from '../../support/samples';

/**
 * The second part has no brand or model and a count of 0, which shows how gaps are displayed.
 */
const productDetail = [
  { part_name: '机油', part_brand: '顺驰', part_model: '15W-40', part_num: 36 },
  { part_name: '机油滤芯', part_num: 0 },
];

export const samples = defineSamples({
  MaintenanceTask: { as: 'service' },
  MaintenanceTaskDetail: { as: 'service', params: { carMaintainId: TASK.saved } },
  DriverMaintenance: {},
  DriverMaintenanceDetail: { params: { carMaintainId: TASK.received } },
  StockingNotice: { as: 'service' },
  StockingNoticeDetail: { as: 'service', params: { stockMonthStr: '2026年06月' } },
  StockingProductDetail: {
    as: 'service',
    params: {
      item: {
        carId: '沪DA1286',
        maintainMileage: 31.5,
        carBrand: '远航',
        horsepower: 500,
        carTypeId: 'H7 牵引车',
        productDetail,
      },
    },
  },
});
