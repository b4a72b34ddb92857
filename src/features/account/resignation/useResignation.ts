/*
 * Connects the resignation form and the record list to the server. Submitting and withdrawing each
 * go through useSend and both name refresh as their reread, so the list can show the change. The
 * screen gets the form, the list's ref, the actions and one busy flag.
 */
import { useRef } from 'react';
import type { TulvFlatListHandle } from '@/components/paging/TulvFlatList';
import { DEFAULT_PAGE_SIZE, type PageQuery } from '@/components/paging/types';
import { askToConfirm } from '@/core/alerts';
import { holds } from '@/core/isAlike';
import { HARMLESS_TWICE, itsNewRecord } from '@/core/send/marks';
import { useSend } from '@/core/send/useSend';
import { useXForm } from '@/forms/schema/useXForm';
import { toast } from '@/platform/toast';
import { selectDriverResignApplyList, submitDriverResignApply, withdrawDriverResignApply } from './api';
import { asPage } from './rules';
import type { DriverResignApply, ResignApplication } from './types';

/**
 * A missing answer is passed on as it is. With a page size of 20, a plain list of 35 becomes 35
 * rows with a total of 20, so no second page is asked for.
 */
export async function fetchRecords({ page, pageSize }: PageQuery) {
  const answer = await selectDriverResignApplyList({ page, pageSize });
  return answer && { ...answer, data: asPage(answer.data, pageSize) };
}

const timeOf = ({ applyTime }: DriverResignApply) => applyTime;

export function useResignation() {
  const form = useXForm<ResignApplication>();
  const list = useRef<TulvFlatListHandle<DriverResignApply>>(null);
  // Does nothing while the list is not mounted, as the ref is then null.
  const refresh = () => list.current?.executeRefreshAction();

  const [apply, applying] = useSend(submitDriverResignApply, {
    reread: refresh,
    mark: itsNewRecord(() => fetchRecords({ page: 1, pageSize: DEFAULT_PAGE_SIZE }), holds, timeOf),
    tell: '提交成功',
    onDone: form.resetFields,
  });

  const [withdraw, withdrawing] = useSend(withdrawDriverResignApply, {
    // Names the application being withdrawn by its applyNo.
    record: ({ applyNo }) => applyNo,
    reread: refresh,
    mark: HARMLESS_TWICE,
    tell: '撤回成功',
  });

  // Asks first and stops if the user declines. An application without an applyNo cannot be named
  // to the server, so it ends in an error toast and no request.
  async function askToWithdraw({ applyNo }: DriverResignApply) {
    if (!(await askToConfirm('确认撤回？'))) return;
    if (applyNo) await withdraw({ applyNo });
    else toast.error('缺少撤回参数');
  }

  return { form, list, apply, askToWithdraw, busy: applying || withdrawing };
}
