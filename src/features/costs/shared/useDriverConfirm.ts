import { users } from '@/core/models/users';
import { consumeNavigationCallback } from '@/core/navigation/callbacks';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { HARMLESS_TWICE } from '@/core/send/marks';
import { useSend } from '@/core/send/useSend';
import { costApply } from '../report/model';
import type { DriverConfirmation } from '../report/types';

type Refuelling = Pick<DriverConfirmation, 'id' | 'driverAlterCarId'> & { callbackId?: string };

/** For the signature screen: confirms a refuelling with the signature's file id, then leaves for what opened it. */
export function useDriverConfirm({ id, driverAlterCarId, callbackId }: Refuelling) {
  const navigation = useAppNavigation();
  const [confirm] = useSend(costApply.driverConfirm, {
    prepare: (confirmerAnnex: string) => ({ id, confirmerAnnex, driverAlterCarId }),
    about: id,
    entriesOf: () => driverAlterCarId,
    reread: costApply.reloadList,
    mark: HARMLESS_TWICE,
    // The workbench does not gain the focus when the confirmation had opened over it by itself.
    onArrived: () => users.selectDriverConfirmCount(),
    onDone(_, { confirmerAnnex }) {
      navigation.goBack();
      consumeNavigationCallback(callbackId)?.(confirmerAnnex);
    },
  });
  return confirm;
}
