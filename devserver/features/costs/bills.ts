/*
 * Makes 120 refuelling bills once, at set-up, and filters them for each request. The totals and
 * the page both go through chosen, so the same query gives sums that match the rows listed over
 * all pages.
 */
import { centres, serviceStation } from '../../fleet/sites';
import { tractors } from '../../fleet/vehicles';
import { defineEndpoints, type Fields } from '../../framework/feature';
import { cycle, paged, times } from '../../framework/rows';

const OPERATORS = [
  { userId: 2001, userName: '王守义' },
  { userId: 2002, userName: '孙丽华' },
] as const;

/** A provider's refuelling bills: one a day, of which every fifth awaits its audit. */
export const billEndpoints = defineEndpoints(({ form, clock }) => {
  // Everything follows from the index. Index 8 happened 193 hours ago and has 180 + 1 * 20 = 200
  // litres, which cost 1450; litres run from 180 to 300. Indexes 0, 5, 10 and so on wait for
  // audit.
  const bills = times(120, (index) => {
    const { userId, userName } = cycle<{ userId: number; userName: string }>(OPERATORS, index);
    const litres = 180 + (index % 7) * 20;
    return {
      id: index + 1,
      userId,
      externalUserName: userName,
      auditStatus: index % 5 === 0 ? 'AUDITSTATUS_WAIT' : 'AUDITSTATUS_ALREADY',
      happenTime: clock.time(-24 * index - 1, 'hour'),
      cost: litres * 7.25,
      unitPrice: 7.25,
      number: litres,
      carId: cycle(tractors, index).id,
      happenPlace: centres.shanghai.name,
    };
  });
  // The audit status must match exactly, but without a userId the bills of both operators pass.
  // Times are compared as text, with both bounds included.
  const chosen = ({ startHappenTime = '', endHappenTime = '', auditStatus, userId }: Fields) =>
    bills
      .filter((bill) => bill.auditStatus === auditStatus && (!userId || String(bill.userId) === userId))
      .filter(({ happenTime }) => happenTime >= startHappenTime && happenTime <= endHappenTime);

  form('/api/carCostBill/selectBillTotal', (query) => ({
    servicerId: 301,
    servicerName: serviceStation.name,
    totalCost: chosen(query).reduce((total, bill) => total + bill.cost, 0),
    totalNumber: chosen(query).reduce((total, bill) => total + bill.number, 0),
  }));
  form('/api/carCostBill/selectPage', (query) => paged(chosen(query), query));
  form('/api/carCostBill/selectOperatorList', () => OPERATORS);
});
