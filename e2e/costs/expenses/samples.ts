/*
 * Lists what the expense screens need to be opened as samples: params, a role, or another screen
 * to come from. An empty entry adds nothing to the screen's name.
 */
import { DISPENSER } from '../../../devserver/features/costs/urea';
import { defineSamples } from '../../support/samples';

export const samples = defineSamples({
  AddUrea: { params: { carId: '沪DA1286', deviceId: DISPENSER.free, firmName: 'hy' } },
  AddUreaResult: { params: { firmName: 'hy' } },
  AddUreaList: {},
  AddUreaDetails: {
    params: {
      dataList: [
        { key: 'carId', label: '车牌号', value: '沪DA1286' },
        { key: 'cost', label: '金额', value: '25元' },
      ],
    },
  },
  DailyReportAdd: {},
  DailyReportDetail: {},
  DailyReport: { via: 'DailyReportAdd' },
  ServiceBill: { as: 'service' },
  Pemo: {},
});
