/*
 * Saves the open ledger as a draft, submits it, or saves it in the background, all through the
 * same builder. The body is made only after validation and the checks on the items, and carries
 * the id of the ledger as last known. Turns keep a body from being built while an earlier task is
 * still running, so a save that follows a first insert can use the id it brought. When an insert
 * gets no answer, the server's open ledgers are searched for it by photo before a background save
 * goes on.
 */
import { useRef } from 'react';
import type { UseFormReturn } from 'react-hook-form';
import { type Awaiting, requireAnswers } from '@/core/hooks/useLookUp';
import { useMounted } from '@/core/hooks/useMounted';
import { useSingleFlight } from '@/core/hooks/useSingleFlight';
import { dataOf, isAnswered, isSuccess } from '@/core/http/envelope';
import type { Id } from '@/core/id';
import { popToIfExistsElseNavigate } from '@/core/navigation/goBack';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { forgetPending, pendingSend, sendUnpressed } from '@/core/send/pendingSends';
import { noteUnansweredSend } from '@/core/send/unansweredSends';
import { holdsFileOf, isSameAnew } from '@/core/send/uploadedFiles';
import { useSend } from '@/core/send/useSend';
import { useModel } from '@/core/store/hooks';
import { isTrailerNumber } from '@/features/tasks/rules';
import { toast } from '@/platform/toast';
import { maintenance } from '../reports/model';
import { ITEMS_MISSING } from '../reports/rules';
import { type LedgerCall, ledgerMark, readOpenLedgers, sendLedger } from '../reports/sending';
import type { MaintainReport, MaintainReportBody, OpenedReport } from '../reports/types';
import { maintenanceDetails } from './model';
import { itemsRefusal, type LedgerValues, ledgerBody, photoIdsOf } from './rules';
import { useTurns } from './useTurns';

/** Saves and submits the open ledger. Each body is built when its turn comes, from what the model holds then. */
export function useLedgerSaving(form: UseFormReturn<LedgerValues>, opened: OpenedReport, provider: Awaiting) {
  const navigation = useAppNavigation();
  const isOpen = useMounted();
  // Save and submit take a turn themselves. The background save does not, so its caller has to run
  // it inside inTurn.
  const inTurn = useTurns();
  /** What names the ledger on the server, once it is there. */
  const stored = useRef<MaintainReport>({ id: opened.id, accountNo: opened.accountNo });
  // Follows the model, so that the sends below learn the id once a new ledger has been reloaded.
  const storedId = useModel(maintenanceDetails, (state) => state.dataSource.id) ?? opened.id;

  /** Takes over what an unanswered insert of this ledger has left on the server. False while one may have left something. */
  async function takeOverInserted(ledger: MaintainReportBody) {
    // Looks for an unfinished send without an id that came from a screen still open or whose
    // ledger has the same content as this one.
    const lost = pendingSend<LedgerCall, Id>(
      { senders: [sendLedger], about: undefined },
      (sent) => sent.isOpen() || isSameAnew(sent.body.ledger, ledger),
    );
    if (!lost) return true;
    const photoIds = photoIdsOf(lost.body.ledger);
    // Photos are what identifies the ledger, so one that shares none with the lost insert is not
    // searched for, nor is a lost submission.
    const isThis = !lost.body.isSubmission && holdsFileOf(ledger, photoIds);
    const open = isThis ? dataOf(await readOpenLedgers(lost.body)) : null;
    const inserted = open?.find((report) => holdsFileOf(report, photoIds));
    // The pending entry stays, so that the next attempt looks again.
    if (!inserted) return false;
    // From here on the ledger counts as stored, and the next body carries its id instead of
    // creating another.
    forgetPending(lost);
    stored.current = inserted;
    return true;
  }

  async function buildLedger({ implicit = false } = {}): Promise<MaintainReportBody | undefined> {
    if (!(await form.trigger())) return undefined;
    // Read after the validation has been awaited, so that changes made to the model meanwhile are
    // included.
    const { accountMaintainDetails: items, dataSource: report, userServicerAndZones } = maintenanceDetails.getState();
    const refusal = itemsRefusal(items, { implicit, isTrailer: isTrailerNumber(form.getValues('carTrailerId')) });
    if (refusal) {
      toast.error(refusal);
      return undefined;
    }
    const ledger = ledgerBody(form.getValues(), items, userServicerAndZones.serviceId);
    // A report loaded into the model replaces what the ref remembers, but only once it has an id;
    // a new ledger's empty report must not wipe an id gained from an insert.
    if (report.id !== undefined) stored.current = report;
    // Only the user may risk a second ledger.
    if (stored.current.id === undefined && !(await takeOverInserted(ledger)) && implicit) return undefined;
    // Read only now, because takeOverInserted may just have replaced it.
    const { id, accountNo, maintainReportStatus } = stored.current;
    return { ...ledger, id, accountNo, maintainReportStatus: maintainReportStatus?.name };
  }

  /** For a caller that already has the turn. */
  const [implicitSave, isSavingBehind] = useSingleFlight(async () => {
    const ledger = requireAnswers(provider) && (await buildLedger({ implicit: true }));
    if (!ledger) return;
    const call = { ledger, isSubmission: false };
    const matter = { about: ledger.id, mark: ledgerMark, isOpen: () => isOpen.current };
    const answer = await sendUnpressed(sendLedger, call, matter);
    if (isSuccess(answer)) {
      stored.current = { ...stored.current, id: answer.data ?? undefined };
      if (answer.message) toast.success(answer.message);
    } else {
      // An answer that refuses the save settles it: nothing was left behind that would have to be
      // looked for.
      if (isAnswered(answer)) return;
      noteUnansweredSend();
      // An update may not have arrived, and goes out again with the next save.
      if (ledger.id !== undefined || !(await takeOverInserted(ledger))) return;
    }
    // Both ways meet here: the id comes from the answer or from the ledger that was taken over.
    const { id } = stored.current;
    // Once the screen has closed, a reload would fill the model with a ledger nobody is looking
    // at.
    if (id === undefined || !isOpen.current) return;
    // The ledger is masked meanwhile, and has no use for the list.
    void maintenance.reloadAfterChange();
    await maintenanceDetails.reloadLedger({ id });
  });

  const options = {
    about: storedId,
    needs: [provider],
    reread: maintenance.reloadAfterChange,
    mark: ledgerMark,
    // The refresh parameter makes the list screen reload its unfinished reports.
    onDone: () => popToIfExistsElseNavigate(navigation, 'Maintenance', { refresh: true }),
  };
  const [save, isSaving] = useSend(sendLedger, {
    ...options,
    async prepare() {
      // Waits for tasks already in line, and gives undefined if the screen has closed by then, in
      // which case nothing is sent.
      const ledger = await inTurn(() => buildLedger());
      return ledger && { ledger, isSubmission: false };
    },
  });
  const [submit, isSubmitting] = useSend(sendLedger, {
    ...options,
    async prepare() {
      const ledger = await inTurn(() => buildLedger());
      if (!ledger) return undefined;
      // Not a field of the form: it is taken from the stored report, and left out when empty.
      const { rejectBy } = stored.current;
      // A draft may be saved without items, but a submission needs at least one.
      if (ledger.accountMaintainDetails?.length)
        return { ledger: { ...ledger, rejectBy: rejectBy || undefined }, isSubmission: true };
      toast.error(ITEMS_MISSING);
    },
  });

  return { save, isSaving: isSaving || isSavingBehind, submit, isSubmitting, inTurn, implicitSave };
}
