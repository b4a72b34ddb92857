/*
 * Runs the make-up form from opening to submission. On opening, fillPlace fetches the site and the
 * phone's position, writes the place fields and then keeps the site, which unlocks the confirm
 * button. Submitting joins the form's values with that site and the stop, and success closes the
 * drawer.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { useOpening } from '@/components/hooks/useOpening';
import { showAlert } from '@/core/alerts';
import { isPending } from '@/core/hooks/useLookUp';
import { useMounted } from '@/core/hooks/useMounted';
import { useMap } from '@/core/location/useMap';
import { useSend } from '@/core/send/useSend';
import { sectionOf } from '@/features/tasks/rules';
import type { Order } from '@/features/tasks/types';
import { useXForm } from '@/forms/schema/useXForm';
import { toast } from '@/platform/toast';
import { NO_COORDINATES } from '../drawer/ClockInMachine';
import { legStop } from '../drawer/legStop';
import { siteQuery } from '../drawer/queries';
import type { SiteRecord } from '../drawer/types';
import { applyUpdatePunch } from './api';
import { makeUpApplication, placeFields } from './rules';
import { APP_CARD_STATUS, type AppCardStatus, type MakeUpForm } from './types';

export interface MakeUpProps {
  type: AppCardStatus;
  orderData: Order;
  orderSectionId: string;
  /** Closes the drawer. */
  setVisible: () => void;
}

export function useMakeUpForm({ type, orderData, orderSectionId, setVisible }: MakeUpProps) {
  const form = useXForm<MakeUpForm>();
  const queryClient = useQueryClient();
  const { getCurrentLocationPromise } = useMap();
  const mounted = useMounted();
  /** Set once the place fields are filled. */
  const [site, setSite] = useState<SiteRecord>();

  const section = sectionOf(orderData, orderSectionId);
  // The type decides which end of the section is meant, and with it the site to fetch.
  const { locationCode, stopSeq } = legStop(section, type === APP_CARD_STATUS.ARRIVE_APP);

  // Gives the site on success, null when the site came back empty or the drawer has gone, and
  // undefined on failure.
  async function fillPlace() {
    const found = await queryClient.fetchQuery(siteQuery(locationCode));
    if (!mounted.current || Object.keys(found).length === 0) return null;
    const fix = await getCurrentLocationPromise();
    // A coordinate of 0 counts as missing too.
    if (!fix?.latitude || !fix.longitude) {
      if (mounted.current) showAlert(NO_COORDINATES);
      return undefined;
    }
    // The fields are filled before the site is set, since the site is what enables the button.
    form.setValues(placeFields(fix, found));
    setSite(found);
    return found;
  }
  // The request and the location module have shown their own failures.
  const place = useOpening(() => fillPlace().catch(() => undefined));

  // Identifies the application to useSend and also forms the query key below, so its fields must
  // match those under which the status was read.
  const stop = { orderId: orderData.id, appCardStatus: type, stopSeq };
  const [apply, applying] = useSend(applyUpdatePunch, {
    // Gives undefined while there is no site, so no application is built without one.
    prepare: (values: MakeUpForm) => site && makeUpApplication(stop, section, site, values),
    about: stop,
    entriesOf: ({ punchInTime, appCardImg, appCardApplyRemark }) => [punchInTime, appCardImg, appCardApplyRemark],
    // The step reads it as the drawer closes, which was too early if that is closed by now.
    async reread() {
      if (!mounted.current) await queryClient.invalidateQueries({ queryKey: ['selectUpdatePunchStatus', stop] });
    },
    tell: '补卡申请已提交！',
    onDone: setVisible,
    // The toast appears only when there is no answer; otherwise the answer is handed back to
    // useSend.
    onFailed: (answer) => answer ?? toast.error('补卡申请提交失败'),
  });

  // busy covers both the opening look-up and the sending, so one spinner serves the two.
  return { form, apply, place, located: site !== undefined, busy: isPending(place) || applying };
}
