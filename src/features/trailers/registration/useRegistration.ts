import { useEffect, useRef, useState } from 'react';
import { useEvent } from '@/core/hooks/useEvent';
import { requireAnswers, useLookUp } from '@/core/hooks/useLookUp';
import { useSingleFlight } from '@/core/hooks/useSingleFlight';
import { globalModel } from '@/core/models/global';
import { smartGoBack } from '@/core/navigation/goBack';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { type RecognitionResult, recognitionEntry } from '@/core/recognition';
import { useModel } from '@/core/store/hooks';
import type { QuickFormHandle } from '@/forms/QuickForm';
import { toast } from '@/platform/toast';
import { transferRegistration } from './model';
import { buildRecord, NUMBER_FIELD, numbersDiffer, SIDES, toFormValues } from './rules';
import type { IdentifyMode, RegistrationValues, SendMode, Side, SideVisit, Visit } from './types';

const FRESH_VISIT: Visit = { before: {}, after: {} };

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

  // Without the draft's id a save would leave a second registration beside it.
  const draft = useLookUp(transferRegistration.moveTrailerRecordLoad, null, { fillsForm: true });
  useEffect(() => {
    if (!draft.data) return;
    form.current?.reset(toFormValues(draft.data));
    setVisit(FRESH_VISIT);
  }, [draft.data]);
  useEffect(() => () => globalModel.update({ recognitionResult: {} }), []);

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

  /** Tells whether the server took it. */
  async function closeAfter(sending: Promise<void>, message: string) {
    try {
      await sending;
    } catch {
      return false;
    }
    toast.success(message);
    if (navigation.isFocused()) smartGoBack(navigation);
    return true;
  }

  const [saveOrSubmit] = useSingleFlight(async (mode: SendMode) => {
    if (!requireAnswers(draft)) return;
    const values = await form.current?.getValues();
    if (!values) return;
    if (numbersDiffer(values)) return toast.warning('挪挂前后车挂号不一致！');
    const record = buildRecord(values, visit, savedRegistration());
    if (mode === 'save') await closeAfter(transferRegistration.moveTrailerRecordSave(record), '暂存成功');
    else await closeAfter(transferRegistration.moveTrailerRecordSubmit(record), '提交成功');
  });

  // The form must have been drawn with the pressed button's rules before it validates.
  useEffect(() => {
    if (press) void saveOrSubmit(press.mode);
  }, [press, saveOrSubmit]);

  const [clear] = useSingleFlight(async () => {
    if (!requireAnswers(draft)) return;
    const { moveTrailerRecordId } = savedRegistration();
    if (moveTrailerRecordId) {
      const clearing = transferRegistration.moveTrailerRecordClear({ moveTrailerRecordId });
      if (!(await closeAfter(clearing, '清除成功'))) return;
    }
    form.current?.reset();
    setVisit(FRESH_VISIT);
  });

  return {
    form,
    draft,
    visit,
    note,
    takeNumber,
    clear,
    mode: press?.mode,
    send: (mode: SendMode) => setPress({ mode }),
    gaveUpRecognition: (side: Side) => Boolean(recognitionEntry(recognitionResult, NUMBER_FIELD[side])?.isManyFailures),
  };
}
