import { useEffect, useRef } from 'react';
import { useDeepEqualSelector } from '@/components/hooks/useDeepEqualSelector';
import { useSingleFlight } from '@/core/hooks/useSingleFlight';
import { isSuccess } from '@/core/http/envelope';
import type { RouteParams } from '@/core/navigation/types';
import { useModel } from '@/core/store/hooks';
import type { RootState } from '@/core/store/store';
import type { QuickFormHandle } from '@/forms/QuickForm';
import { maintenanceDetails } from '../ledger/model';
import { afterPhotoIds } from '../ledger/rules';
import { reportValues, useFleetLookUp } from '../reports/reportFields';
import { beatButter } from './model';
import { displayedCost, type GreasingValues, greasingBody } from './rules';

export function useGreasingForm({ id, reportTime }: RouteParams['BeatButterSubmission'] = {}) {
  const form = useRef<QuickFormHandle<GreasingValues>>(null);
  const report = useDeepEqualSelector((root: RootState) => beatButter.selectState(root).dataSource);
  const { serviceId: servicerId, servicerName } = useModel(maintenanceDetails, (state) => state.userServicerAndZones);

  useEffect(() => void maintenanceDetails.getUserServicerAndZones(), []);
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

  const price = (carTrailerId: string) =>
    beatButter.selectButterCarAndCost({ maintainId: id, carTrailerId, servicerId, reportTime });
  const pricing = useRef<Promise<unknown>>(undefined);
  const lookUpFleet = useFleetLookUp((fleetName) => form.current?.setValue('crFleetName', fleetName));

  function choosePlate(plate: string) {
    pricing.current = price(plate);
    void lookUpFleet(plate);
  }

  const [submit, isSubmitting] = useSingleFlight(async () => {
    // Until a new plate has been priced, the cost on display is the previous vehicle's.
    await pricing.current;
    const values = await form.current?.getValues();
    if (!values) return;
    const cost = () => displayedCost(beatButter.getState());
    if (!Number(cost()) && !isSuccess(await price(values.carTrailerId))) return;
    await beatButter.insertButterReport(greasingBody(values, { report, cost: cost(), servicerId }));
  });

  return { form, report, choosePlate, submit, isSubmitting };
}
