/*
 * Ties one report's form to its cost item, look-ups and sending. The chosen item, or the one that
 * the order type fixes, gives the name whose configuration is looked up. That configuration, the
 * price band and the recognised violation go into `context`, from which the rows are built anew on
 * each render. On submit `prepare` validates the fields, builds the body and waits for the checks
 * that concern the item, and `sendReport` then stores it.
 */
import { useEffect, useState } from 'react';
import { useWatch } from 'react-hook-form';
import { useMount } from '@/components/hooks/useMount';
import type { PriceBounds } from '@/core/api/basicData';
import { enumToOptions } from '@/core/helpers/options';
import { hasFixedCostItem, setFormRequiredForm } from '@/core/helpers/requiredFields';
import { useEvent } from '@/core/hooks/useEvent';
import { type LookUp, preferAnswers, useLookUp } from '@/core/hooks/useLookUp';
import { isObject } from '@/core/json';
import { basicData } from '@/core/models/basicData';
import { goBackFromNaviPage, smartGoBack } from '@/core/navigation/goBack';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { HARMLESS_TWICE, itsFiles } from '@/core/send/marks';
import { pendingSend } from '@/core/send/pendingSends';
import { useSend } from '@/core/send/useSend';
import { useModel } from '@/core/store/hooks';
import { refreshOrder, reloadOrder } from '@/features/tasks/model';
import { ORDER_MISSING } from '@/features/tasks/rules';
import { useForm } from '@/forms/useForm';
import { toast } from '@/platform/toast';
import * as api from '../api';
import { itemChoice } from '../fields';
import { costsLike } from '../latestReports';
import { costApply } from '../model';
import { FUEL_ITEM, isFineItem } from '../rules';
import type { CostReportBody, CostReportForm } from '../types';
import { formItems } from './formItems';
import { auditItems, kindItems, trafficViolationItems } from './kindItems';
import { renderFileForm } from './renderFileForm';
import { annexKeys, FIXED_ITEMS, modeNeedsPumpPhoto, reportBody, unitPriceError } from './rules';
import type { CostApplyProps, ReportValues, RowContext } from './types';
import { usePlace } from './usePlace';
import { useSearches } from './useSearches';
import { useViolation } from './useViolation';

const NO_NOTICE = { title: '违法详情识别失败', message: '此时提交，文书编号、违法时间和号牌号码将为空' };
const NO_BAND = { title: '标准油价加载失败', message: '此时提交，将无法核对加油单价' };

/**
 * An id means a stored report, which is updated; without one a new report is inserted. It stands
 * outside the hook because `pendingSend` and `useSend` are both given this same function.
 */
const sendReport = (body: CostReportBody) => (body.id ? api.update(body) : api.insert(body));

/** The state, rows and actions of one report's form. The rows take their first values from `queryInfo`. */
export function useReportForm(queryInfo: CostReportForm, priceBand: LookUp<PriceBounds>, props: CostApplyProps) {
  const { canUpdate, orderId, orderType, isFromManageCost } = props;
  const navigation = useAppNavigation();
  const form = useForm<ReportValues>();
  const { setValue, clearErrors } = form;
  const enumDatas = useModel(basicData, (state) => state.enumDatas);
  const [chosenItem, setChosenItem] = useState(queryInfo.carCostApplyConfigName ?? '');
  // The photo rows come anew with each item, and the stored photos belong to the stored one.
  const [storedPhotos, setStoredPhotos] = useState(queryInfo);
  const [needsPumpPhoto, setNeedsPumpPhoto] = useState(modeNeedsPumpPhoto(queryInfo.otherFields?.fuelMode));
  // The stored figures stand in while the form has no value for a field yet. A cleared field holds
  // the empty text, not undefined, so it does not fall back: with a stored cost of "50", clearing
  // the row makes `filled.cost` false.
  const [cost = queryInfo.cost, pointDeduct = queryInfo.pointDeduct] = useWatch({
    control: form.control,
    name: ['cost', 'pointDeduct'],
  });

  // A report for such an order is stored under the order type's name.
  const ownItem = FIXED_ITEMS[chosenItem] ?? chosenItem;
  // The order type goes before the user's choice here. Without any name the look-up gets undefined
  // instead of a query.
  const costItemName = FIXED_ITEMS[orderType ?? ''] ?? ownItem;
  const itemConfig = useLookUp(basicData.selectEffectByName, costItemName ? { costItemName } : undefined);
  const config = itemConfig.data?.[0];
  const band = priceBand.data ?? {};

  const isFixed = hasFixedCostItem(orderType);
  const fixedId = isFixed ? config?.id : undefined;
  // For a fixed item the configured name counts once the look-up has answered. Until then, and for
  // all other orders, the chosen item is used.
  const currenCost = (isFixed && config?.costItemName) || ownItem;
  // Until the configuration's id is known the row shows the stored item. When the id arrives, the
  // effect below runs again and puts it in the row under the order type's text.
  const showFixedItem = useEvent((key?: number) =>
    setValue('carCostApplyConfigName', key ? { key, label: orderType ?? '' } : itemChoice(queryInfo)),
  );
  useEffect(() => {
    if (isFixed) showFixedItem(fixedId);
  }, [isFixed, fixedId, showFixedItem]);

  const { violation, recognition, onNoticePhoto } = useViolation(form, queryInfo);
  // A fine depends on the recognition of its notice, and fuel that may be edited on the price
  // band. The same list serves `prepare` and the returned `lookUps`, so what the form shows and
  // what a submit waits for stay the same.
  const checks = [
    ...(isFineItem(currenCost) ? [recognition] : []),
    ...(costItemName === FUEL_ITEM && canUpdate ? [priceBand] : []),
  ];
  const context: RowContext = {
    queryInfo,
    currenCost,
    config,
    band,
    needsPumpPhoto,
    onNoticePhoto,
    filled: { cost: Boolean(cost), pointDeduct: Boolean(pointDeduct) },
    renderOptiopns: (group) => enumToOptions(enumDatas, group),
    search: useSearches(form, props.finishTime),
    locate: usePlace(form, currenCost, canUpdate && !isFromManageCost && !queryInfo.happenPlace?.length),
    clearTime: () => setValue('happenTime', ''),
    // Reads the form at the moment of the call, not from the render. The message is set on
    // `fuelMode` whichever row asks, and the result is undefined even when there is an error.
    checkUnitPrice() {
      const message = unitPriceError(form.getValues(), band);
      if (message) form.setError('fuelMode', { message });
      else clearErrors('fuelMode');
      return undefined;
    },
  };
  const rows = [
    ...formItems(context),
    ...kindItems(context),
    ...renderFileForm({ ...context, queryInfo: storedPhotos }),
    ...(queryInfo.id ? auditItems(queryInfo) : []),
    ...(isFineItem(currenCost) ? trafficViolationItems(violation) : []),
  ];

  // Choosing the same item again leaves the look-up's query unchanged, so the configuration is
  // reloaded by hand. Fuel starts out needing the pump photo, until a change of `fuelMode` decides
  // anew.
  function chooseItem(item: string) {
    const isFuel = item === FUEL_ITEM;
    if (item === costItemName) void itemConfig.reload();
    setChosenItem(item);
    setStoredPhotos({});
    clearErrors();
    setNeedsPumpPhoto(isFuel);
    if (isFuel) toast.warning('只有司机垫付加油费的时候才需要上报', api.LONG_TOAST_SECONDS);
    // `config` is still the one from before the choice, so the photo fields emptied here are those
    // of the former item.
    for (const name of ['number', 'cost', ...annexKeys(config)] as const) setValue(name, '');
  }

  function handleIputChange(name: string, value: unknown) {
    // The search row also reports the text that is typed into it.
    if (name === 'carCostApplyConfigName' && isObject(value)) chooseItem(String(value.label));
    if (name === 'fuelMode') setNeedsPumpPhoto(modeNeedsPumpPhoto(value));
  }

  // Gives the body to send, or undefined when a field is invalid, when `preferAnswers` does not
  // agree to go on, or when there is nothing to attach the report to. A stored report gets by
  // without an order id; a new one needs it.
  async function prepare() {
    if (!(await form.trigger())) return undefined;
    const body = reportBody(form.getValues(), { stored: queryInfo, orderId, config, violation });
    if (!(await preferAnswers(checks, isFineItem(currenCost) ? NO_NOTICE : NO_BAND))) return undefined;
    if (body.id || orderId) return body;
    toast.warning(ORDER_MISSING);
  }

  const about = [orderId, queryInfo.id];
  useMount(() => {
    // Of a cost without an answer the order tells whether it has arrived.
    if (pendingSend({ senders: [sendReport], about })) void refreshOrder(orderId);
  });
  const [submit, sending] = useSend(sendReport, {
    prepare,
    needs: [props.stored, itemConfig],
    about,
    // Each opening of the form locates him anew.
    entriesOf: ({ happenPlace, ...entries }) => entries,
    // The order names the costs that are reported for it, and the list shows a changed report.
    reread: ({ id }) => (id ? costApply.reloadList() : reloadOrder({ orderId })),
    mark: queryInfo.id ? HARMLESS_TWICE : itsFiles(costsLike),
    tell: (message) => message && toast.success(message, queryInfo.id ? undefined : api.LONG_TOAST_SECONDS),
    onDone: () => (props.isNaviPage ? goBackFromNaviPage(navigation) : smartGoBack(navigation)),
  });

  return {
    form,
    rows: setFormRequiredForm(rows, config, !canUpdate, orderType),
    lookUps: [itemConfig, ...checks],
    handleIputChange,
    submit,
    sending,
  };
}
