import { useEffect, useRef, useState } from 'react';
import { useWatch } from 'react-hook-form';
import { askToConfirm, showAlert } from '@/core/alerts';
import { useEvent } from '@/core/hooks/useEvent';
import { preferAnswers, requireAnswers, useLookUp } from '@/core/hooks/useLookUp';
import { useMap } from '@/core/location/useMap';
import { useModel } from '@/core/store/hooks';
import { useForm } from '@/forms/useForm';
import { isExpired } from '../qrCode/payload';
import { costApply } from '../report/model';
import { sentTime } from '../report/rules';
import type { CostReportForm, FuelConfirmQrPayload } from '../report/types';
import { CODE_EXPIRED, type FuelFacts, fuelReportBody, refusalOf } from './rules';
import type { FuelReportParams, FuelValues } from './types';
import { usePricing } from './usePricing';

const VALIDATED = { shouldValidate: true };
const NO_LAST_COST = { title: '上次上报金额加载失败', message: '此时提交，将无法核对是否重复上报' };

/** The state and actions of one refuelling's form. The rows take their first values from `report`. */
export function useFuelForm(report: CostReportForm, { type, scanData }: FuelReportParams, isView: boolean) {
  const form = useForm<FuelValues>();
  const { getValues, setValue } = form;
  const { getCurrentLocation } = useMap();
  const [spareCarId, setSpareCarId] = useState(report.spareCarId ?? '');
  const [cost = report.cost, isFull = report.isFull?.name] = useWatch({
    control: form.control,
    name: ['cost', 'isFull'],
  });
  const facts: FuelFacts = { report, isScanMode: type === 'input', scanData, spareCarId };

  const lastRepeatCost = useLookUp(costApply.selectServiceRepeatCost, null);
  const prices = {
    status: useModel(costApply, (state) => state.pricesStatus),
    reload: () => costApply.selectServiceOilPriceMessage(),
  };
  // A stored report has its own price and is no repeat: it needs the prices only to change its grade.
  const lookUps = report.id ? [prices] : [prices, lastRepeatCost];

  const writePlace = (address?: string) => setValue('happenPlace', address ?? '', VALIDATED);
  const fillEmptyRows = useEvent(() => {
    if (!report.happenTime) setValue('happenTime', sentTime(Date.now()));
    if (report.happenPlace) return;
    getCurrentLocation(({ address }) => {
      if (address && !getValues('happenPlace')) writePlace(address);
    });
  });
  useEffect(() => {
    if (!isView) fillEmptyRows();
  }, [isView, fillEmptyRows]);

  const lastScan = useRef<FuelConfirmQrPayload>(undefined);
  useEffect(() => {
    if (!scanData?.carId || !scanData.time) return;
    if (isExpired(scanData.time, Date.now())) return showAlert(CODE_EXPIRED);
    const { confirmerCode, carId } = lastScan.current ?? {};
    lastScan.current = scanData;
    // A plate that the staff put right stays so when the driver only renews his code.
    if (confirmerCode === scanData.confirmerCode && carId === scanData.carId) return;
    setValue('carId', scanData.carId, VALIDATED);
    setSpareCarId('');
  }, [scanData, setValue]);

  async function submit() {
    if (!(report.id || requireAnswers(prices)) || !(await form.trigger())) return;
    const refusal = refusalOf(getValues(), facts, Date.now());
    if (refusal) return showAlert(refusal);
    const body = fuelReportBody(getValues(), facts);
    if (body.id) return costApply.updateData(body);
    if (!(await preferAnswers([lastRepeatCost], NO_LAST_COST))) return;
    const isRepeat = body.cost === Number(lastRepeatCost.data);
    if (isRepeat && !(await askToConfirm('已上报过相同金额一致费用，请问是否继续上报'))) return;
    await costApply.insertServiceProviderCarCostApply(body);
  }

  return {
    form,
    lookUps: isView ? [] : lookUps,
    submit,
    rowContext: {
      ...facts,
      ...usePricing(form, report),
      isView,
      hasAmount: Boolean(cost),
      isTankFull: Boolean(isFull) && isFull !== 'WHETHER_NO',
      onLocate: () => getCurrentLocation(({ address }) => writePlace(address)),
    },
    changePlate(plate: string) {
      setSpareCarId(plate);
      setValue('carId', plate, VALIDATED);
    },
    chooseReason: (reason: string) => setValue('supplementReason', reason, VALIDATED),
  };
}
