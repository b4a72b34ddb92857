/*
 * Runs one refuelling's form, from the first fill of its empty rows to the sending of the report.
 * A scan writes the plate, typing goes through the pricing hook, and submitting passes through
 * prepare, which checks the rows, then the scan and price, then a repeated amount. The replaced
 * plate is kept outside the form values, because the body sends it beside the scanned one.
 * Everything the rows need besides their values is handed on in rowContext.
 */
import { useEffect, useRef, useState } from 'react';
import { useWatch } from 'react-hook-form';
import { askToConfirm, showAlert } from '@/core/alerts';
import { useEvent } from '@/core/hooks/useEvent';
import { lostIf, preferAnswers, useLookUp } from '@/core/hooks/useLookUp';
import { dataOf, isAnswered } from '@/core/http/envelope';
import { ifUntouched } from '@/core/ifUntouched';
import { useMap } from '@/core/location/useMap';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { HARMLESS_TWICE, itsFiles } from '@/core/send/marks';
import { useSend } from '@/core/send/useSend';
import { useModel } from '@/core/store/hooks';
import { useForm } from '@/forms/useForm';
import { isExpired } from '../qrCode/payload';
import { refuellingsLike } from '../report/latestReports';
import { costApply } from '../report/model';
import { sentTime } from '../report/rules';
import type { CostReportBody, CostReportForm, FuelConfirmQrPayload } from '../report/types';
import { CODE_EXPIRED, type FuelFacts, fuelReportBody, refusalOf } from './rules';
import type { FuelReportParams, FuelValues } from './types';
import { usePricing } from './usePricing';

/**
 * setValue does not validate by itself; with this option an old error on the row goes as soon as
 * code fills it.
 */
const VALIDATED = { shouldValidate: true };
const NO_LAST_COST = { title: '上次上报金额加载失败', message: '此时提交，将无法核对是否重复上报' };

const sendReport = (body: CostReportBody) =>
  body.id ? costApply.updateData(body) : costApply.insertServiceProviderCarCostApply(body);

/** The state and actions of one refuelling's form. The rows take their first values from `report`. */
export function useFuelForm(report: CostReportForm, { type, scanData }: FuelReportParams, isView: boolean) {
  const form = useForm<FuelValues>();
  const { getValues, setValue } = form;
  const { getCurrentLocation } = useMap();
  const navigation = useAppNavigation();
  const [spareCarId, setSpareCarId] = useState(report.spareCarId ?? '');
  // A watched row is undefined until it has a value, and then the stored report counts. An emptied
  // amount is the empty text, so it does not fall back to the stored one.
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

  const onLocate = () =>
    getCurrentLocation(
      ifUntouched(
        () => getValues('happenPlace') || '',
        ({ address }) => address && setValue('happenPlace', address, VALIDATED),
      ),
    );
  // Only gaps are filled: a time or place already in the report is kept.
  const fillEmptyRows = useEvent(() => {
    if (!report.happenTime) setValue('happenTime', sentTime(Date.now()));
    if (!report.happenPlace) onLocate();
  });
  useEffect(() => {
    if (!isView) fillEmptyRows();
  }, [isView, fillEmptyRows]);

  // Holds the last code that was accepted, not merely the last one received.
  const lastScan = useRef<FuelConfirmQrPayload>(undefined);
  useEffect(() => {
    if (!scanData?.carId || !scanData.time) return;
    // This comes before the code is remembered, so an expired code changes neither the plate nor
    // the comparison for the next scan.
    if (isExpired(scanData.time, Date.now())) return showAlert(CODE_EXPIRED);
    const { confirmerCode, carId } = lastScan.current ?? {};
    lastScan.current = scanData;
    // A plate that the staff put right stays so when the driver only renews his code.
    if (confirmerCode === scanData.confirmerCode && carId === scanData.carId) return;
    // Reached for another driver or another plate. The replacement belonged to the earlier scan,
    // so it is cleared together with writing the new plate.
    setValue('carId', scanData.carId, VALIDATED);
    setSpareCarId('');
  }, [scanData, setValue]);

  // Resolves to true when sending may go on. Different amounts pass at once; for an equal amount
  // the user's answer decides.
  async function mayRepeat({ cost }: CostReportBody) {
    const isOld = lastRepeatCost.isOutdated();
    const last = isOld ? await lastRepeatCost.reread() : lastRepeatCost.answer;
    // After a reread the look-up is rebuilt from the answer just received, so the warning about a
    // failed load fits the amount that is compared below.
    const lookUp = isOld ? lostIf(!isAnswered(last), lastRepeatCost.reload) : lastRepeatCost;
    if (!(await preferAnswers([lookUp], NO_LAST_COST))) return false;
    return cost !== Number(dataOf(last)) || askToConfirm('已上报过相同金额一致费用，请问是否继续上报');
  }

  // Gives the body to send, or undefined when a check stops it. The cheap local checks come first,
  // so the repeat question appears only for a form that could otherwise be sent.
  async function prepare() {
    if (!(await form.trigger())) return undefined;
    // The time is taken anew here: a code that was valid when scanned may have expired while the
    // form was being filled in.
    const refusal = refusalOf(getValues(), facts, Date.now());
    if (refusal) return void showAlert(refusal);
    const body = fuelReportBody(getValues(), facts);
    return body.id || (await mayRepeat(body)) ? body : undefined;
  }

  const [submit] = useSend(sendReport, {
    prepare,
    needs: report.id ? [] : [prices],
    about: report.id,
    reread: costApply.reloadList,
    mark: report.id ? HARMLESS_TWICE : itsFiles(refuellingsLike),
    onDone: () => navigation.goBack(),
  });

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
      onLocate,
    },
    // Both places must change together: the row shows the plate, while spareCarId carries it in
    // the body, where carId in scan mode remains the scanned one.
    changePlate(plate: string) {
      setSpareCarId(plate);
      setValue('carId', plate, VALIDATED);
    },
    chooseReason: (reason: string) => setValue('supplementReason', reason, VALIDATED),
  };
}
