/*
 * Holds the state of the greasing form: it loads the report, fills the fields, keeps the price in
 * step with the plate, and sends the result. The report comes from the `beatButter` model, while
 * the chosen plate is kept here and takes precedence over the report's. Each price request is
 * remembered in a ref, so that submitting can wait for the latest one. After a successful send the
 * user returns to the list, which then refreshes.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useDeepEqualSelector } from '@/components/hooks/useDeepEqualSelector';
import { showAlert } from '@/core/alerts';
import { useEvent } from '@/core/hooks/useEvent';
import { lostIf, useLookUps } from '@/core/hooks/useLookUp';
import { type Answer, dataOf, isSuccess } from '@/core/http/envelope';
import { popToIfExistsElseNavigate } from '@/core/navigation/goBack';
import type { RouteParams } from '@/core/navigation/types';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { itsFiles } from '@/core/send/marks';
import { useFormVisit } from '@/core/send/useFormVisit';
import { useSend } from '@/core/send/useSend';
import { useModel } from '@/core/store/hooks';
import type { RootState } from '@/core/store/store';
import type { QuickFormHandle } from '@/forms/QuickForm';
import { toast } from '@/platform/toast';
import { maintenanceDetails } from '../ledger/model';
import { afterPhotoIds } from '../ledger/rules';
import { insertButterReport, selectButterDetail, selectButterPage } from '../reports/api';
import { readOpenReports } from '../reports/readOpenReports';
import { reportValues, useFleetLookUp, useProvider } from '../reports/reportFields';
import type { MaintainReportBody } from '../reports/types';
import { beatButter } from './model';
import { displayedCost, type GreasingValues, greasingBody } from './rules';

/**
 * Reads back what the server holds for a sent body. A new report has no id to ask for, so it is
 * looked for among the open reports instead.
 */
const readSent = (report: MaintainReportBody): Promise<Answer> =>
  report.id === undefined
    ? readOpenReports(report, { selectPage: selectButterPage, selectDetail: selectButterDetail })
    : selectButterDetail({ id: report.id });

export function useGreasingForm({ id, reportTime }: RouteParams['BeatButterSubmission'] = {}) {
  const navigation = useAppNavigation();
  const form = useRef<QuickFormHandle<GreasingValues>>(null);
  const report = useDeepEqualSelector((root: RootState) => beatButter.selectState(root).dataSource);
  const { serviceId: servicerId, servicerName } = useModel(maintenanceDetails, (state) => state.userServicerAndZones);

  const provider = useProvider();
  const isReportLost = useModel(beatButter, (state) => state.isReportLost);
  const stored = lostIf(isReportLost, () => id && beatButter.selectButterDetail({ id }));

  const { formerSends } = useFormVisit();
  // The model outlives the screen, so it is emptied on opening and on closing. The stored report
  // is read after former sends have settled, or it could show the state before them. `isOpen`
  // keeps a form closed during that wait from loading a report into the emptied model.
  useEffect(() => {
    let isOpen = true;
    void beatButter.clearForm();
    if (id) void formerSends().then(() => (isOpen ? beatButter.selectButterDetail({ id }) : undefined));
    return () => {
      isOpen = false;
      void beatButter.clearForm();
    };
  }, [id, formerSends]);

  // Copies the report into the fields whenever its content changes. The deep-equal selector
  // matters here: an equal report in a new object would otherwise overwrite what the user has
  // typed.
  useEffect(() => {
    const values = { ...reportValues(report), crFleetName: '', annexList: afterPhotoIds(report) };
    for (const [name, value] of Object.entries(values)) form.current?.setValue(name, value);
  }, [report]);
  // Stands after the effect above because effects run in order, so this name is the one that
  // stays. The user's own provider wins over the name stored in the report.
  useEffect(() => {
    form.current?.setValue('servicerName', servicerName || (report.servicerName ?? ''));
  }, [servicerName, report]);

  const [chosenPlate, setChosenPlate] = useState<string>();
  // Undefined means that no plate has been chosen yet, so the report's own plate counts.
  const plate = chosenPlate ?? report.carTrailerId ?? '';
  const priceOf = useLookUps(beatButter.selectButterCarAndCost);
  const lookUpPrice = (carTrailerId: string) => priceOf({ maintainId: id, carTrailerId, servicerId, reportTime });
  const cost = displayedCost(plate, lookUpPrice(plate).data, report);

  // Asked after the wait for a price, so that a failure is not reported for a closed form or for a
  // plate that has since been replaced.
  const isShown = useEvent((carTrailerId: string) => Boolean(form.current) && carTrailerId === plate);
  async function price(carTrailerId: string) {
    const answer = await lookUpPrice(carTrailerId).reload();
    if (!isSuccess(answer) && isShown(carTrailerId)) showAlert(answer?.message || '费用获取失败，请检查网络后重试');
    return answer;
  }
  // The latest price request, finished or not; undefined as long as no plate was chosen.
  const pricing = useRef<ReturnType<typeof price>>(undefined);
  const lookUpFleet = useFleetLookUp((fleetName) => form.current?.setValue('crFleetName', fleetName));

  function choosePlate(chosen: string) {
    setChosenPlate(chosen);
    pricing.current = price(chosen);
    void lookUpFleet(chosen);
  }

  // The price is the provider's too, who may become known only after the plate was chosen.
  const priceAgain = useEffectEvent(() => {
    // An opened report whose plate was left alone is not priced again, as its stored cost still
    // holds.
    if (chosenPlate) pricing.current = price(chosenPlate);
  });
  // Depends on the provider alone. Choosing a plate already asks for its price, and a dependency
  // on the plate would ask twice.
  useEffect(() => {
    if (servicerId != null) priceAgain();
  }, [servicerId]);

  // Builds the body to send, or gives undefined when there are no values or no price could be
  // fetched. It first waits for a running price request, so that a quick press on submit doesn't
  // send the cost of the plate before.
  async function prepare() {
    const values = await form.current?.getValues();
    let priced = await pricing.current;
    // A function because `priced` may be replaced below. With a stored cost of 80 and no new
    // price, it gives 80 for the report's own plate and undefined for another.
    const costNow = () => displayedCost(plate, dataOf(priced), report);
    // A missing or zero cost earns one more request. If that fails, `price` has dealt with the
    // alert and the send stops here.
    if (values && !Number(costNow())) {
      priced = await price(plate);
      if (!isSuccess(priced)) return undefined;
    }
    return values && greasingBody(values, { report, cost: costNow(), servicerId });
  }

  const [submit, isSubmitting] = useSend(insertButterReport, {
    prepare,
    about: id,
    needs: [provider],
    reread: beatButter.reloadAfterChange,
    mark: itsFiles(readSent),
    // The price is the server's.
    entriesOf: ({ cost: _, ...entered }) => entered,
    // `refresh` makes the list screen reload all its lists.
    onDone: () => popToIfExistsElseNavigate(navigation, 'BeatButter', { refresh: true }),
    onFailed: (answer) => answer?.message && toast.error(answer.message),
  });

  return { form, report, stored, provider, cost, choosePlate, submit, isSubmitting };
}
