import { useOpening } from '@/components/hooks/useOpening';
import { showAlert } from '@/core/alerts';
import { useEnumLookUp } from '@/core/hooks/useEnums';
import { isPending } from '@/core/hooks/useLookUp';
import { useMounted } from '@/core/hooks/useMounted';
import { useSingleFlight } from '@/core/hooks/useSingleFlight';
import { useUser } from '@/core/hooks/useUser';
import { useModel } from '@/core/store/hooks';
import { toast } from '@/platform/toast';
import { carHandover, type HandoverKind, loadRecentVehicles } from '../model';
import { CONTENT_ENUM_CODE, hasStatus } from '../rules';
import type { HandoverType } from '../types';
import { type Invitation, readQrText } from './qrPayload';

const tell = (message: string) => new Promise<void>((resolve) => showAlert(message, resolve));

/** Binds the transferor to a record: by the receiver's code, or by the task that his fleet leader created. */
export function useBinding({ model, ids }: HandoverKind, handoverType: HandoverType) {
  const contents = useEnumLookUp(CONTENT_ENUM_CODE);
  // Once the tab is gone its steps end, since a later visit may have bound another record.
  const mounted = useMounted();
  const user = useUser();
  const record = useModel(model, (state) => state.transferorData);
  const read = (carHandoverId: string) => model.selectCarHandoverById({ role: 'transferor', carHandoverId });

  async function resume() {
    loadRecentVehicles();
    const now = ids.transferor.get() ? await read(ids.transferor.get()) : null;
    if (!now || !hasStatus(record, 'filling') || hasStatus(now, 'filling')) return;
    // Only his own submission moves it on, so that has arrived, though its answer was lost.
    toast.success('交接已提交');
    await model.clearData();
  }

  const isOpening = isPending(useOpening(async () => record && resume()));

  const [bind, isBinding] = useSingleFlight(async (invitation: Invitation) => {
    const { carHandoverId } = invitation;
    const existing = await read(carHandoverId);
    if (!mounted.current) return;
    // Unanswered, the record may well exist. The code is read again once the alert has been confirmed.
    if (existing === undefined) return tell('交接记录加载失败，请检查网络后重新扫码');
    if (hasStatus(existing, 'finished')) return tell('交接已完成，请扫描接收人的新二维码');
    if (!existing) {
      await carHandover.insertCarHandover({
        ...invitation,
        transferorCode: user?.loginName,
        transferorName: user?.userName,
      });
      const created = mounted.current && (await read(carHandoverId));
      // With the code still in view it would be tried again and again.
      if (mounted.current && !created) return tell('交接记录创建失败，请重新扫码');
    }
    if (!mounted.current) return;
    loadRecentVehicles();
    ids.transferor.set(carHandoverId);
  });

  // The camera repeats a code while it is in view; those reads join the run that waits for the alert.
  const [onBarCodeRead] = useSingleFlight(async ({ data }: { data: string }) => {
    const offer = record ? undefined : readQrText(data, handoverType);
    if (offer === 'otherType') await tell('所选的交接类型不一致');
    else if (offer) await bind(offer);
  });

  const [takeLeadersTask, isLookingUp] = useSingleFlight(async () => {
    await resume();
    if (mounted.current) await model.selectNotFace({ handoverType });
  });

  return { record, contents, isLoading: isOpening || isBinding || isLookingUp, onBarCodeRead, takeLeadersTask };
}
