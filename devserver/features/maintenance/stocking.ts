/*
 * Serves the monthly stocking forecast: a list of six months and, for a chosen month, the vehicles
 * with the parts they need. Each vehicle lists the same plannedParts.
 */
import type { StockingCarRow, StockingMonth } from '@/features/maintenance/stocking/types';
import { tractors } from '../../fleet/vehicles';
import { defineEndpoints } from '../../framework/feature';
import { type PageQuery, paged, times } from '../../framework/rows';
import { servicer } from './reportState';
import { plannedParts } from './taskState';

const vehicles = tractors.map(
  ({ id }, index): StockingCarRow => ({
    carId: id,
    maintainMileage: 30 + index * 1.5,
    carBrand: '远航',
    horsepower: 500,
    carTypeId: 'H7 牵引车',
    productDetail: plannedParts.map((part) => ({
      part_name: part.partName,
      part_brand: part.partBrand,
      part_model: part.partModel,
      part_num: part.partNum,
    })),
  }),
);

export const stockingEndpoints = defineEndpoints(({ json, none, clock }) => {
  // Runs from next month back to four months ago. The list is built once with the endpoints, not
  // per request.
  const months = times(6, (index): StockingMonth => {
    const month = clock.now().add(1 - index, 'month');
    return {
      stockMonthStr: month.format('YYYY年MM月'),
      stockMonth: month.format('YYYY-MM'),
      servicerId: servicer.serviceId,
    };
  });

  none('/api/carMaintainStock/selectMonthStList', () => months);
  json<PageQuery & { queryData: StockingMonth }>('/api/carMaintainStock/selectMonthStockInfo', (query) => {
    const position = months.findIndex(({ stockMonth }) => stockMonth === query.queryData.stockMonth);
    // Each later position drops one more vehicle: the third month in the list starts at the third
    // vehicle. An unknown month gives an empty page.
    return paged(position < 0 ? [] : vehicles.slice(position), query);
  });
});
