/*
 * Shows the receiver what the transferor has entered, and lets him add a remark and confirm with a
 * signature. Each new record is turned into rows whose values are written into the form, and it
 * may also start a look-up for its car. Confirming goes through useSignatureRoad, which gets the
 * remark from the form and sends it with the signature.
 */
import { useEffect, useEffectEvent, useMemo, useRef } from 'react';
import { flexStyles } from '@/components/theme';
import { quietly } from '@/core/async/quietly';
import { useSingleFlight } from '@/core/hooks/useSingleFlight';
import { QuickForm, type QuickFormHandle } from '@/forms/QuickForm';
import { HEAD, partsOf } from '../checklist/checks';
import { remarkRow } from '../checklist/commonRows';
import type { HandoverValues } from '../checklist/processValuesFunc';
import { useLocator } from '../checklist/useLocator';
import { HandoverPledge } from '../HandoverPledge';
import { carHandover, type HandoverModel } from '../model';
import { hasStatus } from '../rules';
import type { HandoverRecord } from '../types';
import { useSignatureRoad } from '../useSignatureRoad';
import { receiverRows } from './receiverRows';

const REMARK_LABEL = '接收人人备注';

interface Props {
  record: HandoverRecord;
  model: HandoverModel;
  isDetail?: boolean;
  /** No remark and no confirmation. */
  isView?: boolean;
  onClear?: () => void;
}

/** Follows the record as it grows; only the receiver's own remark is left as he typed it. */
export function ReceiverForm({ record, model, isDetail = false, isView = false, onClear }: Props) {
  const form = useRef<QuickFormHandle<HandoverValues & { receiverRemark: string }>>(null);
  const [locate] = useSingleFlight(useLocator(), (carId?) => carId);
  // Kept between renders, since a new array would make the effect below write all the values
  // again.
  const rows = useMemo(() => receiverRows(record, isDetail), [record, isDetail]);

  useEffect(() => {
    // A value that the record lacks empties its field. The remark is not among these rows, so this
    // never overwrites it.
    for (const { name, initValue } of rows) form.current?.setValue(name, initValue ?? '');
  }, [rows]);

  // The car last looked up by this form, kept in a ref because changing it needs no render.
  const askedFor = useRef<string>(undefined);
  const lookUpTank = useEffectEvent(({ handoverContent, carId }: HandoverRecord) => {
    if (!carId || !partsOf(handoverContent?.name).includes(HEAD)) return;
    // For car A the first record asks openly. Later records with A ask again, quietly, only while
    // the store holds no tank for A. A change to car B asks openly once more.
    if (askedFor.current !== carId) void locate(carId);
    // Not worth a complaint about the position at every poll.
    else if (carHandover.getState().tankInfo?.carId !== carId) void quietly(() => locate(carId));
    // Set without waiting for the outcome, so a failed look-up also counts as asked.
    askedFor.current = carId;
  });
  // Runs for each new record object, even one with the same car, which is what makes the retry
  // possible.
  useEffect(() => lookUpTank(record), [record]);

  const {
    pledge,
    start: confirm,
    isSending,
  } = useSignatureRoad({
    record,
    model,
    collect: async () => form.current?.getValuesWithoutTrigger('receiverRemark'),
    // Only the receiver's own input is sent with the id; the rows above belong to the transferor.
    sign: ({ receiverRemark }, receiverImg) => ({ receiverRemark, carHandoverId: record.carHandoverId, receiverImg }),
    send: model.confirmCarHandover,
  });

  const remark = { ...remarkRow(record, 'receiverRemark', REMARK_LABEL), placeholder: REMARK_LABEL, disabled: isView };

  return (
    <QuickForm
      ref={form}
      data={[...rows, remark]}
      bottomExtra={<HandoverPledge ref={pledge} />}
      buttons={[
        { label: '清除', type: 'cancel', hide: !onClear, onPress: onClear },
        {
          label: '确认',
          hide: isView,
          styles: flexStyles.flex2,
          loading: isSending,
          disable: isSending || !hasStatus(record, 'submitted'),
          onPress: confirm,
        },
      ]}
    />
  );
}
