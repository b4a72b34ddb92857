import { useRef } from 'react';
import type { TulvFlatListHandle } from '@/components/paging/TulvFlatList';
import { askToConfirm } from '@/core/alerts';
import { byBody } from '@/core/async/singleFlight';
import { useSingleFlight } from '@/core/hooks/useSingleFlight';
import { isSuccess } from '@/core/http/envelope';
import { useXForm } from '@/forms/schema/useXForm';
import { toast } from '@/platform/toast';
import { submitDriverResignApply, withdrawDriverResignApply } from './api';
import type { DriverResignApply, ResignApplication } from './types';

export function useResignation() {
  const form = useXForm<ResignApplication>();
  const list = useRef<TulvFlatListHandle<DriverResignApply>>(null);

  const [apply, applying] = useSingleFlight(async ({ expectedResignDate, realResignReason }: ResignApplication) => {
    if (!isSuccess(await submitDriverResignApply({ expectedResignDate, realResignReason }))) return;
    toast.success('提交成功');
    form.resetFields();
    void list.current?.executeRefreshAction();
  });

  const [withdraw, withdrawing] = useSingleFlight(async (applyNo: string) => {
    if (!isSuccess(await withdrawDriverResignApply({ applyNo }))) return;
    toast.success('撤回成功');
    void list.current?.executeRefreshAction();
  }, byBody);

  async function askToWithdraw({ applyNo }: DriverResignApply) {
    if (!(await askToConfirm('确认撤回？'))) return;
    if (applyNo) await withdraw(applyNo);
    else toast.error('缺少撤回参数');
  }

  return { form, list, apply, askToWithdraw, busy: applying || withdrawing };
}
