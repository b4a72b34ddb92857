import { useRef } from 'react';
import type { UseFormReturn } from 'react-hook-form';
import { type Awaiting, requireAnswers } from '@/core/hooks/useLookUp';
import { useSingleFlight } from '@/core/hooks/useSingleFlight';
import { dataOf } from '@/core/http/envelope';
import { isTrailerNumber } from '@/features/tasks/rules';
import { toast } from '@/platform/toast';
import type { OpenedReport } from '../reports/types';
import { maintenanceDetails } from './model';
import { itemsRefusal, type LedgerValues, ledgerBody } from './rules';
import { useTurns } from './useTurns';

/** Saves and submits the open ledger. Each body is built when its turn comes, from what the model holds then. */
export function useLedgerSaving(form: UseFormReturn<LedgerValues>, opened: OpenedReport, provider: Awaiting) {
  const inTurn = useTurns();
  const id = useRef(opened.id);
  /** An insert that timed out may have arrived, so only the user may risk a second ledger. */
  const mayBeInserted = useRef(false);

  async function buildBody(implicit = false) {
    if (!requireAnswers(provider) || !(await form.trigger())) return null;
    const { accountMaintainDetails: items, dataSource: report, userServicerAndZones } = maintenanceDetails.getState();
    const refusal = itemsRefusal(items, { implicit, isTrailer: isTrailerNumber(form.getValues('carTrailerId')) });
    if (refusal) {
      toast.error(refusal);
      return null;
    }
    const identity = {
      id: id.current,
      maintainReportStatus: report.maintainReportStatus?.name,
      accountNo: report.accountNo ?? opened.accountNo,
    };
    return { ...ledgerBody(form.getValues(), items, userServicerAndZones.serviceId), ...identity };
  }

  async function save(implicit: boolean) {
    if (implicit && mayBeInserted.current && !id.current) return;
    const body = await buildBody(implicit);
    if (!body) return;
    if (body.id) return maintenanceDetails.updateMaintainReport({ ...body, implicit });
    const answer = await maintenanceDetails.insertMaintainReport({ ...body, implicit });
    id.current = dataOf(answer) ?? undefined;
    mayBeInserted.current ||= answer?.transportFailure === 'timeout';
  }

  async function submit() {
    const body = await buildBody();
    const rejectBy = maintenanceDetails.getState().dataSource.rejectBy || undefined;
    if (body) await maintenanceDetails.updateMaintainReportPresent({ ...body, rejectBy });
  }

  const [saveOnce] = useSingleFlight(() => inTurn(() => save(false)));
  const [submitOnce, isSubmitting] = useSingleFlight(() => inTurn(submit));
  return {
    // A submission holds all that a save would, and must stay the last word.
    save: () => (isSubmitting ? submitOnce() : saveOnce()),
    submit: submitOnce,
    inTurn,
    /** For a caller that already has the turn. */
    implicitSave: () => save(true),
  };
}
