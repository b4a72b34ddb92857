import { useEffect, useRef } from 'react';
import type { PagedListHandle } from '@/components/paging/PagedList';
import type { PageQuery } from '@/components/paging/types';
import { lostIf } from '@/core/hooks/useLookUp';
import { useLoading, useModel } from '@/core/store/hooks';
import { toast } from '@/platform/toast';
import { serviceBill } from './model';
import type { BillRange } from './types';

/**
 * Reads the store directly, not a render's copy, so a refresh started right after an update sees
 * the new choice. Undefined means no month is set yet, and fetchPage then opens the page.
 */
function rangeInForce(): BillRange | undefined {
  const { isSift, siftStartTime, siftEndTime, monthFlatData, activeIndex } = serviceBill.getState();
  if (activeIndex === null) return undefined;
  return isSift ? { startTime: siftStartTime, endTime: siftEndTime } : monthFlatData[activeIndex];
}

/** Loads the bills, and reloads them for each way of choosing others. */
export function useBills() {
  const list = useRef<PagedListHandle>(null);
  const { servicerId, activeIndex, monthFlatData, hasAudit, siftOperator, isLost } = useModel(
    serviceBill,
    (state) => state,
  );
  const isOpening = useLoading(serviceBill, 'initPage');

  // Leaving the screen empties the list and outdates requests under way, so a late answer cannot
  // fill the closed page.
  useEffect(() => () => void serviceBill.closePage(), []);

  useEffect(() => {
    if (servicerId) void serviceBill.selectOperatorList({ servicerId });
  }, [servicerId]);

  async function fetchPage({ page, pageSize }: PageQuery) {
    const range = rangeInForce();
    if (!range) {
      await serviceBill.initPage();
      return true;
    }
    // A choice made while the first totals are under way must not be lost.
    if (!(servicerId || isOpening || isLost)) return false;
    // Later pages skip the totals, which cover the whole range and were fetched with page 1.
    if (page > 1) return serviceBill.selectBillPage({ ...range, page, pageSize, servicerId });
    const { serviceBillList: before } = serviceBill.getState();
    await serviceBill.getData(range);
    // A loaded first page always stores a new array, even an empty one, so a changed reference
    // means success. If the request failed or was overtaken before that, the reference is the
    // same.
    return serviceBill.getState().serviceBillList !== before;
  }

  async function show(index: number | null, drawerRange?: BillRange) {
    const data = drawerRange ?? (index === null ? undefined : monthFlatData[index]);
    if (!data) return;
    // Must come before the refresh, because fetchPage picks its range by this flag. Without a
    // drawer range, as from switchList, the month's own range applies again.
    serviceBill.update({ isSift: Boolean(drawerRange) });
    await serviceBill.changeIndex({ activeIndex: index, data });
    await list.current?.executeRefreshAction();
  }

  return {
    list,
    fetchPage,
    load: lostIf(isLost, () => list.current?.executeRefreshAction()),
    chooseMonth(index: number) {
      if (index !== activeIndex) void show(index);
    },
    switchList() {
      serviceBill.update({ hasAudit: !hasAudit });
      void show(activeIndex);
    },
    applyFilter(range: BillRange) {
      // Text comparison is enough for this format: 2025-02-01 00:00:00 is greater than 2025-01-31
      // 23:59:59 and is turned down, with the drawer left open. One and the same day passes.
      if (range.startTime > range.endTime) return toast.info('起始日期不能晚于结束日期');
      // The operator becomes effective here, ahead of show, since the request's filter reads it
      // from the store.
      serviceBill.update({ showDrawer: false, operator: siftOperator });
      void show(activeIndex, range);
    },
  };
}
