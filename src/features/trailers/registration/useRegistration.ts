import { useEffect, useRef, useState } from 'react';
import { useEvent } from '@/core/hooks/useEvent';
import { isPending, useLookUp } from '@/core/hooks/useLookUp';
import { isAnswered } from '@/core/http/envelope';
import { globalModel } from '@/core/models/global';
import { smartGoBack } from '@/core/navigation/goBack';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { type RecognitionResult, recognitionEntry } from '@/core/recognition';
import { HARMLESS_TWICE, itsFiles } from '@/core/send/marks';
import { useSend } from '@/core/send/useSend';
import { useModel } from '@/core/store/hooks';
import type { QuickFormHandle } from '@/forms/QuickForm';
import { toast } from '@/platform/toast';
import * as api from './api';
import { transferRegistration } from './model';
import { buildRecord, NUMBER_FIELD, numbersDiffer, SIDES, toFormValues } from './rules';
import type {
  IdentifyMode,
  MoveTrailerRecordBody,
  RegistrationValues,
  SendMode,
  Side,
  SideVisit,
  Visit,
} from './types';

const FRESH_VISIT: Visit = { before: {}, after: {} };
const SENDERS = { save: api.moveTrailerRecordSave, submit: api.moveTrailerRecordSubmit };

interface Registration {
  mode: SendMode;
  values: RegistrationValues;
  record: MoveTrailerRecordBody;
}

const sendRegistration = ({ mode, record }: Registration) => SENDERS[mode](record);

const savedRegistration = () => transferRegistration.getState().transferData ?? {};

/** One visit of the registration screen. */
export function useRegistration() {
  const navigation = useAppNavigation();
  const form = useRef<QuickFormHandle<RegistrationValues>>(null);
  const [visit, setVisit] = useState(FRESH_VISIT);
  /** A fresh value for each press of "暂存" or "提交". */
  const [press, setPress] = useState<{ mode: SendMode }>();
  const { recognitionResult } = useModel(globalModel, ({ recognitionResult }) => ({ recognitionResult }));

  const note = (side: Side, facts: SideVisit) => setVisit((held) => ({ ...held, [side]: { ...held[side], ...facts } }));

  const takeNumber = useEvent((side: Side, number: string, kind: IdentifyMode) => {
    form.current?.setValue(NUMBER_FIELD[side], number, { shouldValidate: true });
    note(side, { kind });
  });

  useEffect(() => {
    // The one of an earlier visit may have been submitted or cleared since.
    transferRegistration.resetState();
    return () => globalModel.update({ recognitionResult: {} });
  }, []);

  // Without the draft's id a save would leave a second registration beside it.
  const draft = useLookUp(transferRegistration.moveTrailerRecordLoad, null, { fillsForm: true });
  const isLoaded = draft.status === 'answered';
  const fill = useEvent(() => {
    if (draft.data) form.current?.reset(toFormValues(draft.data));
  });
  // Once only: what is read again after a lost answer must not replace his entries.
  useEffect(() => {
    if (isLoaded) fill();
  }, [isLoaded, fill]);

  const applied = useRef<RecognitionResult>({});
  useEffect(() => {
    for (const side of SIDES) {
      const entry = recognitionEntry(recognitionResult, NUMBER_FIELD[side]);
      // The other side's older reading may have been corrected since.
      if (entry === recognitionEntry(applied.current, NUMBER_FIELD[side])) continue;
      if (entry?.carChangeAfter && !entry.isManyFailures) takeNumber(side, entry.carChangeAfter, 'OCR');
    }
    applied.current = recognitionResult;
  }, [recognitionResult, takeNumber]);

  const leave = () => smartGoBack(navigation);

  /** After a lost answer there may be a draft, or no longer one. */
  const isDraftKnown = async () => !draft.isOutdated() || isAnswered(await draft.reread());

  async function prepare(mode: SendMode): Promise<Registration | undefined> {
    const values = await form.current?.getValues();
    if (!values) return undefined;
    if (numbersDiffer(values)) return void toast.warning('挪挂前后车挂号不一致！');
    return (await isDraftKnown())
      ? { mode, values, record: buildRecord(values, visit, savedRegistration()) }
      : undefined;
  }

  const [saveOrSubmit, sending] = useSend(sendRegistration, {
    prepare,
    needs: [draft],
    entriesOf: ({ mode, values }) => [mode, values],
    // The list has the saved one too.
    mark: itsFiles(() => api.moveTrailerRecordList({ page: 1, pageSize: 10 }), {
      isReplaced: ({ mode }) => mode === 'save',
    }),
    tell: press?.mode === 'save' ? '暂存成功' : '提交成功',
    onDone: leave,
  });

  // The form must have been drawn with the pressed button's rules before it validates.
  useEffect(() => {
    if (press) void saveOrSubmit(press.mode);
  }, [press, saveOrSubmit]);

  /** Gives the saved registration to clear; without one, emptying the form is all. */
  async function prepareClearing() {
    if (!(await isDraftKnown())) return undefined;
    const { moveTrailerRecordId } = savedRegistration();
    if (moveTrailerRecordId) return { moveTrailerRecordId };
    form.current?.reset();
    setVisit(FRESH_VISIT);
  }

  const [clear, clearing] = useSend(api.moveTrailerRecordClear, {
    prepare: prepareClearing,
    needs: [draft],
    mark: HARMLESS_TWICE,
    tell: '清除成功',
    onDone: leave,
  });

  return {
    form,
    draft,
    isLoaded,
    loading: isPending(draft) || sending || clearing,
    visit,
    note,
    takeNumber,
    clear,
    mode: press?.mode,
    send: (mode: SendMode) => setPress({ mode }),
    gaveUpRecognition: (side: Side) => Boolean(recognitionEntry(recognitionResult, NUMBER_FIELD[side])?.isManyFailures),
  };
}
