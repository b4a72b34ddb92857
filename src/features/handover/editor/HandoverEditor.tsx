/*
 * Runs the check list of one handover: it shows the rows, saves them at intervals, and submits or
 * deletes the record. Autosave and submission build their body through the same reader, so both
 * send the same shape. The outer component remounts the inner one for each new record object,
 * which keeps the answers and the pledge of one record out of the next. While a submission or a
 * deletion is under way, autosave gets nothing to save.
 */
import { useState } from 'react';
import { useScreenFocused } from '@/components/hooks/useScreenFocused';
import { flexStyles } from '@/components/theme';
import { showAlert, showCancelAlert } from '@/core/alerts';
import { byBody } from '@/core/async/singleFlight';
import { useAutosave } from '@/core/autosave/useAutosave';
import { useInterval } from '@/core/hooks/useInterval';
import { isSuccess } from '@/core/http/envelope';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { HARMLESS_TWICE } from '@/core/send/marks';
import { useSend } from '@/core/send/useSend';
import { QuickForm, type QuickFormButton } from '@/forms/QuickForm';
import { selectCarHandoverById } from '../api';
import { processValuesFunc } from '../checklist/processValuesFunc';
import { HandoverPledge } from '../HandoverPledge';
import { handoverAutosaves } from '../handoverEffects';
import type { HandoverModel } from '../model';
import { hasStatus } from '../rules';
import type { HandoverRecord } from '../types';
import { useSignatureRoad } from '../useSignatureRoad';
import { useChecklistForm } from './useChecklistForm';
import type { EditorVariant } from './variants';

interface Props {
  record: HandoverRecord;
  model: HandoverModel;
  variant: EditorVariant;
  /** The record's own type unless given. */
  handoverType?: string;
  isView?: boolean;
}

/** The check list with its autosave, pledge and buttons. A record that is read anew starts the form afresh. */
export function HandoverEditor(props: Props) {
  const [shown, setShown] = useState({ record: props.record, revision: 0 });
  // Compares the object, not its id, so the same handover read again also restarts the form.
  // Setting state during render makes React render again at once, before the old editor is shown
  // with the new record.
  if (shown.record !== props.record) setShown({ record: props.record, revision: shown.revision + 1 });
  return <Editor key={shown.revision} {...props} />;
}

/**
 * A component of its own, so that the interval can be mounted under a condition and restarted by a
 * key, which a hook called in Editor could not do.
 */
function Autosave({ save, period }: { save: () => void; period: number }) {
  useInterval(save, period);
  return null;
}

function Editor({ record, model, variant, handoverType = record.handoverType?.name, isView = false }: Props) {
  const { isPickUp, isDetail } = variant;
  const { carHandoverId } = record;
  // The role becomes 'redavozur' for any pick-up, 'transferor' for other handovers outside a
  // detail screen, and undefined for the rest. It goes out with each autosave and decides whether
  // a deletion leaves the screen.
  const transferorRole = isDetail ? undefined : 'transferor';
  const role = isPickUp ? 'redavozur' : transferorRole;

  const navigation = useAppNavigation();
  const { form, rows, handoverContent, onItemChange } = useChecklistForm(record, variant, isView);
  const isFocused = useScreenFocused();

  // Does not validate, so autosave can take a half-filled form; the submission validates first.
  // Gives undefined when there is no form to read.
  async function readBody() {
    const values = await form.current?.getValuesWithoutTrigger();
    return values && processValuesFunc(values, record, { handoverType, isPickUp });
  }

  const {
    pledge,
    start: submit,
    isSending,
  } = useSignatureRoad({
    record,
    model,
    // Uploads are checked before the fields are validated, and the values are read last. If either
    // check fails there is no body, so nothing is collected to sign.
    async collect() {
      if (form.current?.refusesForUploads()) return;
      if (await form.current?.trigger()) return readBody();
      if (variant.alertsWhenInvalid) showAlert('有信息未填写完整，请检查');
    },
    // A copy of the body gets the signature's file id, under receiverImg for a pick-up and
    // confirmImg otherwise.
    sign: (body, fileId) => ({ ...body, [isPickUp ? 'receiverImg' : 'confirmImg']: fileId }),
    send: model.submitCarHandover,
    tell: '',
    // A pick-up is finished by its submission.
    isReplaced: !isPickUp,
  });

  function leaveDeleted() {
    void model.release(carHandoverId);
    // Only the transferor's tab has a view to fall back to.
    if (role !== 'transferor') navigation.goBack();
  }

  const [clear, isDeleting] = useSend(model.deleteCarHandover, {
    record: byBody,
    mark: HARMLESS_TWICE,
    tell: '',
    onDone: leaveDeleted,
    // Whoever has deleted it, there is nothing left to fill in.
    async onFailed(_, deleted) {
      // Only a successful answer without an id shows that the record is gone; a failed read proves
      // nothing and leaves the form open. The focus test keeps goBack from closing a screen opened
      // in the meantime.
      const now = await selectCarHandoverById(deleted);
      if (isSuccess(now) && !now.data?.carHandoverId && navigation.isFocused()) leaveDeleted();
    },
  });

  const buttons: QuickFormButton[] = [
    {
      label: '清除',
      type: 'cancel',
      hide: !hasStatus(record, 'filling'),
      loading: isDeleting,
      disable: isDeleting,
      // The deletion is handed to the prompt as a callback and is not started by the press itself.
      onPress: () => showCancelAlert('是否清除当前数据？', () => clear({ carHandoverId })),
    },
    { label: '提交', styles: flexStyles.flex2, loading: isSending, disable: isSending, onPress: submit },
  ];
  const isEditable = !isView && !isSending && !isDeleting;

  const synchroData = useAutosave({
    autosaves: handoverAutosaves,
    id: carHandoverId,
    // Without a body nothing is read for saving, so the form's state during a submission or
    // deletion is not written over the record.
    read: async () => (isEditable ? readBody() : undefined),
    save: (body) => model.updateCarHandover({ ...body, role }),
    onOvertaken: () => model.catchUpHeld(carHandoverId),
  });

  // The timer exists only while the form is editable and in focus and, on a detail screen, once
  // the content is known. The content is its key, so changing from HEAD to HEAD_HANGING mounts a
  // new timer.
  return (
    <>
      <QuickForm
        ref={form}
        data={rows}
        isView={isView}
        buttons={isView ? [] : buttons}
        uploadContainerTitle=""
        enableResetScrollToCoords={false}
        bottomExtra={<HandoverPledge ref={pledge} />}
        onItemChange={onItemChange}
      />
      {isEditable && isFocused && (!isDetail || handoverContent) ? (
        <Autosave key={handoverContent} save={synchroData} period={variant.autosaveMs} />
      ) : null}
    </>
  );
}
