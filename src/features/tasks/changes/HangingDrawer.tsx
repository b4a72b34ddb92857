import { useRef } from 'react';
import { useSingleFlight } from '@/core/hooks/useSingleFlight';
import { useModel } from '@/core/store/hooks';
import { QuickForm, type QuickFormHandle } from '@/forms/QuickForm';
import { toast } from '@/platform/toast';
import { mineTask } from '../model';
import { ORDER_MISSING } from '../rules';
import type { StationEntry } from '../types';
import { isUnlocked, recognisedChange, type TrailerSlot } from './rules';
import { useTrailerFields } from './useTrailerFields';

/** Changes the trailer of the station in `mineTask.curItem`. Another station starts afresh. */
export function HangingDrawer() {
  const station = useModel(mineTask, (state) => state.curItem);
  return <TrailerForm key={JSON.stringify(station)} station={station} />;
}

function TrailerForm({ station: { via, trailerNoField, trailerNoValue } }: { station: StationEntry }) {
  const form = useRef<QuickFormHandle<{ modifyAfter: string }>>(null);
  const { fieldOf, readingsOf } = useTrailerFields((name, trailerNo) => form.current?.setValue(name, trailerNo));
  const slot: TrailerSlot = {
    name: 'modifyAfter',
    label: trailerNoField?.value ?? '',
    column: trailerNoField?.field ?? '',
    current: trailerNoValue ?? '',
  };
  const readings = readingsOf(slot);

  const [submit, submitting] = useSingleFlight(async () => {
    const values = await form.current?.getValues();
    if (!values) return;
    const { modifyAfter } = values;
    const orderId = mineTask.getState().costInfo.id;
    if (!orderId) return toast.warning(ORDER_MISSING);
    const recognised = recognisedChange(orderId, slot, readings, modifyAfter);
    if (!recognised)
      await mineTask.insertOrderModify([
        { orderId, modifyBefore: slot.current, modifyAfter, modifyColumn: slot.column },
      ]);
    else if (recognised.byQr) await mineTask.insertAndUpdateOrderChangeByQrCode(recognised.byQr);
    else await mineTask.insertAndUpdateOrderCarOcr(recognised.byOcr);
  });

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
