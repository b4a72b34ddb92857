import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { showAlert } from '@/core/alerts';
import { useSingleFlight } from '@/core/hooks/useSingleFlight';
import { isSuccess } from '@/core/http/envelope';
import { useMap } from '@/core/location/useMap';
import { sectionOf } from '@/features/tasks/rules';
import type { CostInfo } from '@/features/tasks/types';
import { useXForm } from '@/forms/schema/useXForm';
import { toast } from '@/platform/toast';
import { NO_COORDINATES } from '../drawer/ClockInMachine';
import { legStop } from '../drawer/legStop';
import { siteQuery } from '../drawer/queries';
import type { SiteRecord } from '../drawer/types';
import { applyUpdatePunch } from './api';
import { makeUpApplication, placeFields } from './rules';
import { type AppCardStatus, CLOCK_TYPE_MAP, type MakeUpForm } from './types';

export interface MakeUpProps {
  type: AppCardStatus;
  orderData: CostInfo;
  orderSectionId: string;
  /** Closes the drawer. */
  setVisible: () => void;
}

export function useMakeUpForm({ type, orderData, orderSectionId, setVisible }: MakeUpProps) {
  const form = useXForm<MakeUpForm>();
  const queryClient = useQueryClient();
  const { getCurrentLocationPromise } = useMap();
  const [locating, setLocating] = useState(true);
  /** Set once the place fields are filled. */
  const [site, setSite] = useState<SiteRecord>();

  const section = sectionOf(orderData, orderSectionId);
  const { locationCode, stopSeq } = legStop(section, type === CLOCK_TYPE_MAP.ARRIVE_APP);

  useEffect(() => {
    let open = true;
    async function fillPlace() {
      const found = await queryClient.fetchQuery(siteQuery(locationCode));
      if (!open || Object.keys(found).length === 0) return;
      const fix = await getCurrentLocationPromise();
      if (!open) return;
      if (!fix?.latitude || !fix.longitude) return showAlert(NO_COORDINATES);
      form.setValues(placeFields(fix, found));
      setSite(found);
    }
    // The request and the location module have shown their own failures.
    const endMask = () => setLocating(false);
    fillPlace().then(endMask, endMask);
    return () => {
      open = false;
    };
  }, [form, queryClient, locationCode, getCurrentLocationPromise]);

  const [apply, applying] = useSingleFlight(async (values: MakeUpForm) => {
    if (!site) return;
    const stop = { orderId: orderData.id, appCardStatus: type, stopSeq };
    const answer = await applyUpdatePunch(makeUpApplication(stop, section, site, values));
    if (!answer) toast.error('补卡申请提交失败');
    if (!isSuccess(answer)) return;
    toast.success('补卡申请已提交！');
    setVisible();
  });

  return { form, apply, located: site !== undefined, busy: locating || applying };
}
