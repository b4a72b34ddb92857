import { useRef } from 'react';
import type { UseFormReturn } from 'react-hook-form';
import { askToConfirm } from '@/core/alerts';
import { type Awaiting, requireAnswers } from '@/core/hooks/useLookUp';
import { useMounted } from '@/core/hooks/useMounted';
import { useSingleFlight } from '@/core/hooks/useSingleFlight';
import type { Endpoint } from '@/core/http/endpoints';
import { type Answer, dataOf, isAnswered, isSuccess, SUCCESS } from '@/core/http/envelope';
import { popToIfExistsElseNavigate } from '@/core/navigation/goBack';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { noteUnansweredSend } from '@/core/send/unansweredSends';
import { UNKNOWN, useSend } from '@/core/send/useSend';
import { isTrailerNumber } from '@/features/tasks/rules';
import { toast } from '@/platform/toast';
import * as api from '../reports/api';
import { maintenance } from '../reports/model';
import { ITEMS_MISSING } from '../reports/rules';
import type { MaintainReport, MaintainReportBody, OpenedReport } from '../reports/types';
import { maintenanceDetails } from './model';
import { itemsRefusal, type LedgerValues, ledgerBody } from './rules';
import { findLedger, holdsEntries, isSubmitted } from './stored';
import { useTurns } from './useTurns';

/** Saves and submits the open ledger. Each body is built when its turn comes, from what the model holds then. */
export function useLedgerSaving(form: UseFormReturn<LedgerValues>, opened: OpenedReport, provider: Awaiting) {
  const navigation = useAppNavigation();
  const isOpen = useMounted();
  const inTurn = useTurns();
  /** What names the ledger on the server, once it is there. */
  const stored = useRef<MaintainReport>({ id: opened.id, accountNo: opened.accountNo });
  /** A new ledger that was sent without an answer may be stored all the same. */
  const unanswered = useRef<MaintainReportBody>(undefined);

  async function reread(sent: MaintainReportBody): Promise<Answer<MaintainReport>> {
    // Nothing of a new ledger can be on the server yet.
    if (stored.current.id === undefined && !unanswered.current) return { code: SUCCESS };
    const answer = await findLedger({ ...sent, id: stored.current.id });
    stored.current = dataOf(answer) ?? stored.current;
    return answer;
  }

  async function buildBody({ implicit = false } = {}) {
    if (!(await form.trigger())) return undefined;
    const { accountMaintainDetails: items, dataSource: report, userServicerAndZones } = maintenanceDetails.getState();
    const refusal = itemsRefusal(items, { implicit, isTrailer: isTrailerNumber(form.getValues('carTrailerId')) });
    if (refusal) {
      toast.error(refusal);
      return undefined;
    }
    const body = ledgerBody(form.getValues(), items, userServicerAndZones.serviceId);
    if (report.id !== undefined) stored.current = report;
    if (stored.current.id === undefined && unanswered.current) {
      const answer = await reread(unanswered.current);
      if (stored.current.id === undefined) {
        // Only the user may risk a second ledger.
        if (implicit || (!isAnswered(answer) && !(await askToConfirm(UNKNOWN)))) return undefined;
        unanswered.current = undefined;
      }
    }
    return body;
  }

  async function send<Data>(endpoint: Endpoint<MaintainReportBody, Data>, body: MaintainReportBody) {
    const { id, accountNo, maintainReportStatus } = stored.current;
    const answer = await endpoint({ ...body, id, accountNo, maintainReportStatus: maintainReportStatus?.name });
    if (!isAnswered(answer)) unanswered.current = body;
    return answer;
  }

  async function store(body: MaintainReportBody): Promise<Answer> {
    if (stored.current.id !== undefined) return send(api.updateMaintainReport, body);
    const answer = await send(api.insertMaintainReport, body);
    stored.current = { id: dataOf(answer) ?? undefined };
    // A new ledger is saved without a word.
    return answer && { ...answer, message: undefined };
  }

  /** For a caller that already has the turn. */
  const [implicitSave, isSavingBehind] = useSingleFlight(async () => {
    const body = requireAnswers(provider) && (await buildBody({ implicit: true }));
    if (!body) return;
    const answer = await store(body);
    if (isSuccess(answer) && answer.message) toast.success(answer.message);
    if (!isAnswered(answer)) noteUnansweredSend();
    const isStored = isAnswered(answer) ? isSuccess(answer) : holdsEntries(dataOf(await reread(body)), body);
    const { id } = stored.current;
    if (!isStored || id === undefined || !isOpen.current) return;
    // The ledger is masked meanwhile, and has no use for the list.
    void maintenance.reloadAfterChange();
    await maintenanceDetails.reloadLedger({ id });
  });

  const options = {
    needs: [provider],
    reread,
    refresh: maintenance.reloadAfterChange,
    onDone: () => popToIfExistsElseNavigate(navigation, 'Maintenance', { refresh: true }),
  };
  const [save, isSaving] = useSend(store, {
    ...options,
    prepare: () => inTurn(() => buildBody()),
    isDone: holdsEntries,
    canAmend: true,
  });
  const [submit, isSubmitting] = useSend((body) => send(api.updateMaintainReportPresent, body), {
    ...options,
    async prepare() {
      const body = await inTurn(() => buildBody());
      if (!body) return undefined;
      if (body.accountMaintainDetails?.length) return { ...body, rejectBy: stored.current.rejectBy || undefined };
      toast.error(ITEMS_MISSING);
    },
    isDone: isSubmitted,
  });

  return { save, isSaving: isSaving || isSavingBehind, submit, isSubmitting, inTurn, implicitSave };
}
