/*
 * Builds a form with one editable field, the trailer number of a station, and sends its change for
 * the order in `mineTask.costInfo`. The station becomes a slot, `useTrailerFields` turns the slot
 * into a field and tells what was recognised for it, and `prepare` makes the change lists that
 * `useSendChanges` sends.
 */
import { useRef } from 'react';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { useModel } from '@/core/store/hooks';
import { QuickForm, type QuickFormHandle } from '@/forms/QuickForm';
import { toast } from '@/platform/toast';
import { mineTask } from '../model';
import { ORDER_MISSING } from '../rules';
import type { StationEntry } from '../types';
import { isUnlocked, recognisedChange, type TrailerSlot } from './rules';
import { useSendChanges } from './useSendChanges';
import { useTrailerFields } from './useTrailerFields';

type StationValues = Record<'departStation' | 'reachStation' | 'modifyAfter', string>;

/** Changes the trailer of the station in `mineTask.curItem`. Another station starts afresh. */
export function HangingDrawer() {
  const station = useModel(mineTask, (state) => state.curItem);
  // The key is the station's content, so a new object with equal content keeps the form and its
  // scans.
  return <TrailerForm key={JSON.stringify(station)} station={station} />;
}

function TrailerForm({ station: { via, trailerNoField, trailerNoValue } }: { station: StationEntry }) {
  const navigation = useAppNavigation();
  const orderId = useModel(mineTask, (state) => state.costInfo.id);
  const form = useRef<QuickFormHandle<StationValues>>(null);
  const { fieldOf, readingsOf } = useTrailerFields((name, trailerNo) => form.current?.setValue(name, trailerNo));
  const slot: TrailerSlot<'modifyAfter'> = {
    name: 'modifyAfter',
    label: trailerNoField?.value ?? '',
    column: trailerNoField?.field ?? '',
    current: trailerNoValue ?? '',
  };
  const readings = readingsOf(slot);

  // At most one of the three lists gets a record. With `current` 'A1' and a photo read as 'B2',
  // `byOcr` holds one record from 'A1' to 'B2' and the others stay empty.
  async function prepare() {
    const values = await form.current?.getValues();
    if (!values) return undefined;
    const { modifyAfter } = values;
    if (!orderId) {
      toast.warning(ORDER_MISSING);
      return undefined;
    }
    const recognised = recognisedChange(orderId, slot, readings, modifyAfter);
    const byHand = [{ orderId, modifyBefore: slot.current, modifyAfter, modifyColumn: slot.column }];
    return {
      byQr: recognised?.byQr ? [recognised.byQr] : [],
      byOcr: recognised?.byOcr ? [recognised.byOcr] : [],
      byHand: recognised ? [] : byHand,
    };
  }
  // A change sent by photo stays on this screen, as `||` stops before `goBack`; the other two ways
  // leave it.
  const [submit, submitting] = useSendChanges(orderId, prepare, ({ byOcr }) => byOcr.length > 0 || navigation.goBack());

  // The keys after the spread override those of `fieldOf`, so a photo reading that is already
  // stored wins over the current number as the initial value.
  return (
    <QuickForm
      ref={form}
      data={[
        { name: 'departStation', label: '出发站点', initValue: via?.startLocationName },
        { name: 'reachStation', label: '到达站点', initValue: via?.endLocationName },
        {
          ...fieldOf(slot),
          initValue: readings.ocr?.carChangeAfter ?? slot.current,
          placeholder: '请选择车挂号',
          rules: { required: isUnlocked(readings) ? '请选择车挂号' : '请扫瞄车挂号' },
        },
      ]}
      buttons={[{ label: '确定', loading: submitting, onPress: submit }]}
    />
  );
}
