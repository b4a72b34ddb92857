import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { sleep } from '@/core/async/sleep';
import { formatUserErrorMessage } from '@/core/errorMessage';
import { textOption } from '@/core/helpers/options';
import { useOnFocus } from '@/core/hooks/useOnFocus';
import { useSingleFlight } from '@/core/hooks/useSingleFlight';
import { useUser } from '@/core/hooks/useUser';
import { apiQuery } from '@/core/http/apiQuery';
import { isSuccess } from '@/core/http/envelope';
import { smartGoBack } from '@/core/navigation/goBack';
import type { ScreenProps } from '@/core/navigation/types';
import { useUploadScope } from '@/media/upload/UploadBoundary';
import { toast } from '@/platform/toast';
import * as api from '../api';
import { type ItemPhotos, itemSave, ledgerItems, totalCost } from '../rules';
import type { QuotedRepairItem } from '../types';
import type { SubmitValues } from './BatchRepairSubmitDrawer';
import { ItemSaves } from './ItemSaves';

const SAVE_PAUSE_MS = 800;
const READY_REPORT = 'selectDetailForReadyReport';

const onceQuery: typeof apiQuery = (...query) => ({ ...apiQuery(...query), retry: false });

/** A failed load leaves nothing of the answer before it. */
const answerOf = <Data>({ isError, data }: { isError: boolean; data?: Data }) => (isError ? undefined : data);

/** One vehicle's batch repair: its items, their photo saves and the report. */
export function useBatchEditor({ navigation, route }: ScreenProps<'EditBatchMaintenance'>) {
  const { carId } = route.params;
  const { siteId: servicerId, siteName: servicerName } = useUser() ?? {};
  const [batchRepairName, chooseName] = useState(route.params.batchRepairName);
  const uploads = useUploadScope();
  const client = useQueryClient();

  const vehicle = { servicerId, carId, batchRepairName };
  const namesRequest = { page: 1, pageSize: 200, queryData: { servicerId, carId } };
  const readyQuery = onceQuery(READY_REPORT, api.selectDetailForReadyReport, vehicle);
  const names = useQuery({
    ...onceQuery('selectBatchRepairName', api.selectBatchRepairName, namesRequest),
    enabled: false,
  });
  const quoted = useQuery(onceQuery('selectDetailForQuoted', api.selectDetailForQuoted, vehicle));
  const ready = useQuery(readyQuery);
  const sites = useQuery(onceQuery('selectServiceSiteName', api.selectServiceSiteName, { serviceId: servicerId }));
  useOnFocus(() => void names.refetch());

  const [saves] = useState(
    () =>
      new ItemSaves(async (body) => {
        const answer = await api.updateDetailForQuoted(body);
        if (isSuccess(answer)) void client.invalidateQueries({ queryKey: [READY_REPORT] });
        else toast.error(answer?.message || '保存失败，请重试');
        return isSuccess(answer);
      }),
  );

  function leave(message: string) {
    toast.success(message);
    if (navigation.isFocused()) smartGoBack(navigation);
  }

  const [saveAndLeave] = useSingleFlight(async () => {
    if (uploads.refuses()) return;
    await sleep(SAVE_PAUSE_MS);
    if ((await saves.flush()) && !uploads.refuses()) leave('保存成功');
  });

  /** The ready-report answer, asked for again when it is missing or older than the last save. */
  async function currentReadyReport() {
    const held = client.getQueryState(readyQuery.queryKey);
    const isCurrent = held?.status === 'success' && held.fetchStatus === 'idle';
    return isCurrent && held.data ? { data: held.data, error: null } : ready.refetch({ cancelRefetch: false });
  }

  const [report] = useSingleFlight(async ({ servicerSiteName, mileage }: SubmitValues) => {
    if (!(await saves.flush())) return;
    const [items, prices] = await Promise.all([currentReadyReport(), quoted.isSuccess ? quoted : quoted.refetch()]);
    const failure = items.error ?? prices.error;
    if (failure || !items.data) {
      toast.error(formatUserErrorMessage(failure?.message, '维修内容获取失败，请重试'));
      return;
    }
    const answer = await api.submitAccountMaintain({
      servicerId,
      servicerName,
      servicerSiteName,
      carTrailerId: carId,
      mileage,
      maintainCost: totalCost(prices.data ?? []),
      ...ledgerItems(items.data.carRepairQuotedDtos ?? []),
    });
    if (isSuccess(answer)) leave('提交成功');
    else toast.error(answer?.message || '提交失败，请重试');
  });

  const quotedItems = answerOf(quoted) ?? [];
  return {
    batchRepairName,
    chooseName,
    nameOptions: (answerOf(names)?.rows ?? []).map(textOption),
    siteOptions: (answerOf(sites) ?? []).map(textOption),
    items: answerOf(ready)?.carRepairQuotedDtos ?? quotedItems,
    total: quotedItems.length > 0 ? totalCost(quotedItems) : undefined,
    loading: names.isLoading || quoted.isLoading,
    asEntered: (item: QuotedRepairItem) => saves.asEntered(item),
    saveItem({ quotedId }: QuotedRepairItem, photos: ItemPhotos) {
      if (quotedId) void saves.save(itemSave(quotedId, photos));
    },
    saveAndLeave,
    report,
  };
}
