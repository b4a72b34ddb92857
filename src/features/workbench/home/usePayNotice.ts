/*
 * Fetches the latest pay notice for a driver, checks it against the day stored on the device, and
 * raises an alert that leads to the wage details.
 */
import { useQuery } from '@tanstack/react-query';
import dayjs from 'dayjs';
import { useEffect } from 'react';
import { DATE, DATE_TIME } from '@/core/helpers/time';
import { dataOf } from '@/core/http/envelope';
import { openOnTop } from '@/core/navigation/openOnTop';
import { selectImportTime, updatealaryViewTime, updateSalaryViewTimeNew } from '@/features/records/wages/api';
import type { PayNotice } from '@/features/records/wages/types';
import { alert } from '@/platform/alert';
import { storage } from '@/platform/storage';
import { isPayNoticeDue } from './rules';

const LAST_RAISED = 'viewSalaryTime';

/**
 * Opens the page first and reports the viewing afterwards. Both calls carry the same id and time,
 * and neither is awaited.
 */
function viewPay({ id }: PayNotice) {
  openOnTop('WageDetail', { id });
  const viewing = { id, viewTime: dayjs().format(DATE_TIME) };
  void updatealaryViewTime(viewing);
  void updateSalaryViewTimeNew(viewing);
}

async function announce(notice: PayNotice) {
  if (!isPayNoticeDue(notice, await storage.get(LAST_RAISED), dayjs())) return;
  alert({
    title: `${notice.month ?? ''}月份工资已发放${notice.actSalary}元，可进入《我的工资》查看明细`,
    message: '如有疑问请联系车队长！',
    buttons: [{ text: '查看', onPress: () => viewPay(notice) }],
  });
  // Written when the alert is raised, not when it is answered. It keeps the day without the time,
  // which is why the rule compares from the start of that day.
  await storage.set(LAST_RAISED, dayjs().format(DATE));
}

/** Tells a driver that a month's pay has been sent. */
export function usePayNotice(isDriver: boolean) {
  // A refusal counts as no notice: it is not retried, since each attempt would show its message.
  const { data: notice } = useQuery({
    queryKey: ['selectImportTime'],
    queryFn: async () => dataOf(await selectImportTime()),
    enabled: isDriver,
  });

  // Runs again for a new notice object. Failures of the storage or the alert end in a warning and
  // do not reach the page.
  useEffect(() => {
    if (notice) announce(notice).catch((error) => console.warn('The pay notice failed:', error));
  }, [notice]);
}
