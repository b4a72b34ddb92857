import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useDeepEqualSelector } from '@/components/hooks/useDeepEqualSelector';
import { showAlert } from '@/core/alerts';
import { useEvent } from '@/core/hooks/useEvent';
import { lostIf, requireAnswers, useLookUps } from '@/core/hooks/useLookUp';
import { useSingleFlight } from '@/core/hooks/useSingleFlight';
import { dataOf, isSuccess } from '@/core/http/envelope';
import type { RouteParams } from '@/core/navigation/types';
import { useModel } from '@/core/store/hooks';
import type { RootState } from '@/core/store/store';
import type { QuickFormHandle } from '@/forms/QuickForm';
import { maintenanceDetails } from '../ledger/model';
import { afterPhotoIds } from '../ledger/rules';
import { reportValues, useFleetLookUp, useProvider } from '../reports/reportFields';
import { beatButter } from './model';
import { displayedCost, type GreasingValues, greasingBody } from './rules';

export function useGreasingForm({ id, reportTime }: RouteParams['BeatButterSubmission'] = {}) {
  const form = useRef<QuickFormHandle<GreasingValues>>(null);
  const report = useDeepEqualSelector((root: RootState) => beatButter.selectState(root).dataSource);
  const { serviceId: servicerId, servicerName } = useModel(maintenanceDetails, (state) => state.userServicerAndZones);

  const provider = useProvider();
  const isReportLost = useModel(beatButter, (state) => state.isReportLost);
  const stored = lostIf(isReportLost, () => id && beatButter.selectButterDetail({ id }));

  useEffect(() => {
    void beatButter.clearForm();
    if (id) void beatButter.selectButterDetail({ id });
    return () => void beatButter.clearForm();
  }, [id]);

  useEffect(() => {
    const values = { ...reportValues(report), crFleetName: '', annexList: afterPhotoIds(report) };
    for (const [name, value] of Object.entries(values)) form.current?.setValue(name, value);
  }, [report]);
  useEffect(() => {
    form.current?.setValue('servicerName', servicerName || (report.servicerName ?? ''));
  }, [servicerName, report]);

  const [chosenPlate, setChosenPlate] = useState<string>();
  const plate = chosenPlate ?? report.carTrailerId ?? '';
  const priceOf = useLookUps(beatButter.selectButterCarAndCost);
  const lookUpPrice = (carTrailerId: string) => priceOf({ maintainId: id, carTrailerId, servicerId, reportTime });
  const cost = displayedCost(plate, lookUpPrice(plate).data, report);

  const isShown = useEvent((carTrailerId: string) => Boolean(form.current) && carTrailerId === plate);
  async function price(carTrailerId: string) {
    const answer = await lookUpPrice(carTrailerId).reload();
    if (!isSuccess(answer) && isShown(carTrailerId)) showAlert(answer?.message || '费用获取失败，请检查网络后重试');
    return answer;
  }
  const pricing = useRef<ReturnType<typeof price>>(undefined);
  const lookUpFleet = useFleetLookUp((fleetName) => form.current?.setValue('crFleetName', fleetName));

  function choosePlate(chosen: string) {
    setChosenPlate(chosen);
    pricing.current = price(chosen);
    void lookUpFleet(chosen);
  }

  // The price is the provider's too, who may become known only after the plate was chosen.
  const priceAgain = useEffectEvent(() => {
    if (chosenPlate) pricing.current = price(chosenPlate);
  });
  useEffect(() => {
    if (servicerId != null) priceAgain();
  }, [servicerId]);

  const [submit, isSubmitting] = useSingleFlight(async () => {
    if (!requireAnswers(provider)) return;
    let priced = await pricing.current;
    // Another plate may have been chosen during the wait.
    if (!(await form.current?.getValues()) || !isShown(plate)) return;
    const costNow = () => displayedCost(plate, dataOf(priced), report);
    if (!Number(costNow())) {
      priced = await price(plate);
      if (!isSuccess(priced) || !isShown(plate)) return;
    }
    // Read last, since a photo may have been taken while the price was asked.
    const values = await form.current?.getValues();
    if (!values) return;
    await beatButter.insertButterReport(greasingBody(values, { report, cost: costNow(), servicerId }));
  });

  return { form, report, stored, provider, cost, choosePlate, submit, isSubmitting };
}
