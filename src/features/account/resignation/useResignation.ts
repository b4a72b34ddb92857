import { useRef } from 'react';
import type { TulvFlatListHandle } from '@/components/paging/TulvFlatList';
import { DEFAULT_PAGE_SIZE, type PageQuery } from '@/components/paging/types';
import { askToConfirm } from '@/core/alerts';
import { findRow } from '@/core/paging/readPage';
import { useSend } from '@/core/send/useSend';
import { useXForm } from '@/forms/schema/useXForm';
import { toast } from '@/platform/toast';
import { selectDriverResignApplyList, submitDriverResignApply, withdrawDriverResignApply } from './api';
import { asPage, canWithdraw, isOpenApplication } from './rules';
import type { DriverResignApply, ResignApplication } from './types';

export async function fetchRecords({ page, pageSize }: PageQuery) {
  const answer = await selectDriverResignApplyList({ page, pageSize });
  return answer && { ...answer, data: asPage(answer.data, pageSize) };
}

export function useResignation() {
  const form = useXForm<ResignApplication>();
  const list = useRef<TulvFlatListHandle<DriverResignApply>>(null);
  const refresh = () => list.current?.executeRefreshAction();
  const findRecord = (isIt: (record: DriverResignApply) => boolean) =>
    findRow(fetchRecords({ page: 1, pageSize: DEFAULT_PAGE_SIZE }), isIt);

  const [apply, applying] = useSend(submitDriverResignApply, {
    find: (application) => findRecord((record) => isOpenApplication(record, application)),
    refresh,
    isDone: (held) => held !== null,
    tell: '提交成功',
    onDone: form.resetFields,
  });

  const [withdraw, withdrawing] = useSend(withdrawDriverResignApply, {
    record: ({ applyNo }) => applyNo,
    find: ({ applyNo }) => findRecord((record) => record.applyNo === applyNo),
    refresh,
    isDone: (held) => held !== null && !canWithdraw(held),
    tell: '撤回成功',
  });

  async function askToWithdraw({ applyNo }: DriverResignApply) {
    if (!(await askToConfirm('确认撤回？'))) return;
    if (applyNo) await withdraw({ applyNo });
    else toast.error('缺少撤回参数');
  }

  return { form, list, apply, askToWithdraw, busy: applying || withdrawing };
}
