/*
 * Loads one vehicle's batch repair, saves the photos of its items as they change and sends the
 * final report. The queries belong to one visit, while the saves sit in a module-level store keyed
 * by quotedId. Leaving and reporting both flush these saves first. A report then reads the items
 * and prices through the query cache and builds the ledger from them. An accepted save marks the
 * ready report stale, which is why the flush must come before that read.
 */
import { type UseQueryResult, useQuery, useQueryClient } from '@tanstack/react-query';
import { useId, useState } from 'react';
import { useMount } from '@/components/hooks/useMount';
import { sleep } from '@/core/async/sleep';
import { Autosaves } from '@/core/autosave/Autosaves';
import { formatUserErrorMessage } from '@/core/errorMessage';
import { textOption } from '@/core/helpers/options';
import { useOnFocus } from '@/core/hooks/useOnFocus';
import { useSingleFlight } from '@/core/hooks/useSingleFlight';
import { useUser } from '@/core/hooks/useUser';
import { apiQuery, awaitingOf } from '@/core/http/apiQuery';
import { type Answer, BusinessError, isAnswered, isRefusal, isSuccess } from '@/core/http/envelope';
import { globalQueryClient } from '@/core/http/queryClient';
import { smartGoBack } from '@/core/navigation/goBack';
import type { ScreenProps } from '@/core/navigation/types';
import { useUploadScope } from '@/core/send/UploadBoundary';
import { useSend } from '@/core/send/useSend';
import { toast } from '@/platform/toast';
import * as api from '../api';
import { type ItemPhotos, itemSave, ledgerItems, totalCost } from '../rules';
import type { BatchLedger, ItemSave, QuotedRepairItem } from '../types';
import type { SubmitValues } from './BatchRepairSubmitDrawer';

const SAVE_PAUSE_MS = 800;
/**
 * Shared by the query and by outdateReadyReport. Query filters match by key prefix, so both must
 * use the same name for a save to reach the cached report.
 */
const READY_REPORT = 'selectDetailForReadyReport';

async function outdateReadyReport() {
  // A first read that still runs would not be repeated, and may answer from before the save.
  await globalQueryClient.cancelQueries({ queryKey: [READY_REPORT] });
  // Not awaited: the queries are marked stale at once, and the save need not wait for the refetch.
  void globalQueryClient.invalidateQueries({ queryKey: [READY_REPORT] });
}

/** Each item is saved as soon as its photos change. */
const itemSaves = new Autosaves(
  async (body: ItemSave) => {
    const answer = await api.updateDetailForQuoted(body);
    // Awaited so that the cached report is already stale when this save returns its answer.
    if (isSuccess(answer)) await outdateReadyReport();
    else toast.error(answer?.message || '保存失败，请重试');
    return answer;
  },
  ({ quotedId }) => quotedId,
);

/** A refused load leaves nothing of the answer before it; a lost one does. */
const answerOf = <Data>(query: UseQueryResult<Data>) => (isRefusal(query.error) ? undefined : query.data);

/** One vehicle's batch repair: its items, their photo saves and the report. */
export function useBatchEditor({ navigation, route }: ScreenProps<'EditBatchMaintenance'>) {
  const { carId } = route.params;
  const { siteId: servicerId, siteName: servicerName } = useUser() ?? {};
  // The route gives only the first value. A name chosen later flows through `vehicle` into both
  // item queries and the report.
  const [batchRepairName, chooseName] = useState(route.params.batchRepairName);
  const uploads = useUploadScope();
  const client = useQueryClient();

  // An earlier visit's items may lack photos, which the next save of such an item would delete.
  const visit = useId();
  // The visit id at the end of the key keeps each mount from reading another's cached answer. With
  // retry off, a failure surfaces after the first attempt.
  function onceQuery<Params, Data>(name: string, endpoint: (params: Params) => Promise<Answer<Data>>, params: Params) {
    const { queryKey, queryFn } = apiQuery(name, endpoint, params);
    return { queryKey: [...queryKey, visit], queryFn, retry: false };
  }

  const vehicle = { servicerId, carId, batchRepairName };
  const namesRequest = { page: 1, pageSize: 200, queryData: { servicerId, carId } };
  const readyQuery = onceQuery(READY_REPORT, api.selectDetailForReadyReport, vehicle);
  const quotedQuery = onceQuery('selectDetailForQuoted', api.selectDetailForQuoted, vehicle);
  // Disabled so that useOnFocus below decides when the names load; refetch also works on a
  // disabled query.
  const names = useQuery({
    ...onceQuery('selectBatchRepairName', api.selectBatchRepairName, namesRequest),
    enabled: false,
  });
  const quoted = useQuery(quotedQuery);
  const ready = useQuery(readyQuery);
  const sites = useQuery(onceQuery('selectServiceSiteName', api.selectServiceSiteName, { serviceId: servicerId }));
  useOnFocus(() => void names.refetch());

  useMount(() => itemSaves.keepUnanswered());

  const [saveAndLeave] = useSingleFlight(async () => {
    // The upload scope is asked here and again after the flush, because its answer can change
    // during the waits. A refusal at either point keeps the user on the screen without a success
    // toast.
    if (uploads.refuses()) return;
    await sleep(SAVE_PAUSE_MS);
    // A failed flush ends without a toast of its own, since itemSaves shows one for a save that
    // was not a success.
    if (!(await itemSaves.flush()) || uploads.refuses()) return;
    toast.success('保存成功');
    // The user may have moved to another screen during the waits, and going back would then close
    // that one.
    if (navigation.isFocused()) smartGoBack(navigation);
  });

  /** Asked of the cache, since the screen may have gone, or turned to another repair, during the wait for the saves. */
  async function currentItems() {
    const missing = '维修内容获取失败，请重试';
    try {
      // A held answer serves until a save outdates it.
      const [items, prices] = await Promise.all([
        client.fetchQuery({ ...readyQuery, staleTime: ({ state }) => (state.data ? Infinity : 0) }),
        client.fetchQuery({ ...quotedQuery, staleTime: Infinity }),
      ]);
      // Null counts as data for the cache, so a missing report has to be caught here. Missing
      // prices only become an empty list.
      if (items) return { items: items.carRepairQuotedDtos ?? [], prices: prices ?? [] };
      toast.error(missing);
    } catch (error) {
      toast.error(error instanceof BusinessError ? formatUserErrorMessage(error.message, missing) : missing);
    }
    return undefined;
  }

  const [report] = useSend(api.submitAccountMaintain, {
    async prepare({ servicerSiteName, mileage }: SubmitValues) {
      // A failed flush skips the read, so no ledger is built from items whose photos are not
      // stored.
      const current = (await itemSaves.flush()) && (await currentItems());
      if (!current) return undefined;
      // The total comes from the quoted list, the item details and their photos from the ready
      // report.
      const ledger: BatchLedger = {
        servicerId,
        servicerName,
        servicerSiteName,
        carTrailerId: carId,
        mileage,
        maintainCost: totalCost(current.prices),
        ...ledgerItems(current.items),
      };
      return ledger;
    },
    about: vehicle,
    tell: '提交成功',
    onDone: () => smartGoBack(navigation),
    onFailed(answer) {
      if (answer) toast.error(answer.message || '提交失败，请重试');
      // A report that got no proper answer may still have arrived, so the held items can no longer
      // be relied on.
      if (!isAnswered(answer)) void outdateReadyReport();
    },
  });

  // Also stands in for the item list while the ready report is loading or was refused. The total
  // uses the quoted items alone and stays undefined without any, which hides the footer.
  const quotedItems = answerOf(quoted) ?? [];
  return {
    batchRepairName,
    chooseName,
    nameOptions: (answerOf(names)?.rows ?? []).map(textOption),
    siteOptions: (answerOf(sites) ?? []).map(textOption),
    items: answerOf(ready)?.carRepairQuotedDtos ?? quotedItems,
    total: quotedItems.length > 0 ? totalCost(quotedItems) : undefined,
    loading: names.isLoading || quoted.isLoading,
    lookUps: [names, quoted, sites].map(awaitingOf),
    /** With the photos last entered, which the server may not have yet. */
    asEntered: (item: QuotedRepairItem) => ({ ...item, ...(item.quotedId && itemSaves.entered(item.quotedId)) }),
    // Items without a quotedId are passed over, as the id is the key of the save and of the
    // look-up in asEntered.
    saveItem({ quotedId }: QuotedRepairItem, photos: ItemPhotos) {
      if (quotedId) void itemSaves.save(itemSave(quotedId, photos));
    },
    saveAndLeave,
    report,
  };
}
