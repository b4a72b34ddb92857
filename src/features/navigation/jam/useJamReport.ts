import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { useEvent } from '@/core/hooks/useEvent';
import { useUser } from '@/core/hooks/useUser';
import { dataOf, isAnswered } from '@/core/http/envelope';
import type { Id } from '@/core/id';
import { useSend } from '@/core/send/useSend';
import { useModel } from '@/core/store/hooks';
import { alert } from '@/platform/alert';
import { withTimeLimit } from '@/platform/timeLimit';
import { getTrafficReportGps, insertTrafficReport } from '../api';
import { GeocoderUtils } from '../geocoder/GeocoderUtils';
import { naviOnWay } from '../model';
import { jamRefusal, trafficReport } from '../rules';
import type { ReportPosition } from '../types';

/** The photos show the jam; its address is not worth a longer wait. */
const ADDRESS_LIMIT_MS = 8000;

/** What differs between the drawer's tile and the more menu's screen. */
interface EntryPoint {
  /** Rejects when the position service has failed, which has then told the driver itself. */
  locate(): Promise<ReportPosition>;
  onSupportKnown?(obtainEvidenceEnable: boolean): void;
  onRefused(reason: string): void;
  /** Nothing is sent, and there is nothing more to say: the driver declined, or `locate` rejected. */
  onCancelled?(): void;
  onOrderMissing(): void;
  onAccepted(actionId: Id, obtainEvidenceTime: number): void;
  onFailed(): void;
}

/** Replaces the address by the geocoder's, if it has one. */
export async function withGeocodedAddress(position: ReportPosition): Promise<ReportPosition> {
  const { lat, lon } = position;
  if (!lat || !lon) return position;
  const look = withTimeLimit(ADDRESS_LIMIT_MS, () => GeocoderUtils.getSimpleAddress(lon, lat));
  const summary = await look.catch(() => undefined);
  return { ...position, reportAddress: summary?.fullAddress || position.reportAddress || undefined };
}

function useDeviceSupport(onKnown: EntryPoint['onSupportKnown']) {
  const carId = useModel(naviOnWay, (state) => state.order.carId);
  const queryClient = useQueryClient();
  const store = useEvent((obtainEvidenceEnable: boolean) => {
    naviOnWay.update({ obtainEvidenceEnable });
    onKnown?.(obtainEvidenceEnable);
  });

  useEffect(() => {
    if (!carId) return;
    let current = true;
    queryClient
      .fetchQuery({
        queryKey: ['getTrafficReportGps', carId],
        queryFn: async () => (await getTrafficReportGps({ carId })) ?? null,
      })
      .then(
        // A call that was lost says nothing about the device.
        (answer) => current && answer && isAnswered(answer) && store(dataOf(answer) === 1),
        // The end of a sign-in cancels the query.
        () => undefined,
      );
    return () => {
      current = false;
    };
  }, [carId, queryClient, store]);
}

/** Asks the vehicle's own device to photograph a jam: the checks, the driver's confirmation, and the report. */
export function useJamReport(entry: EntryPoint) {
  const user = useUser();
  useDeviceSupport(entry.onSupportKnown);

  const [report, sending] = useSend(insertTrafficReport, {
    // No form is sent, and what follows does so beneath another page too.
    record: () => naviOnWay.getState().order.id,
    async prepare() {
      const { id, carId } = naviOnWay.getState().order;
      if (!id || !carId) return void entry.onOrderMissing();
      const position = await entry.locate().catch(() => undefined);
      return position ? trafficReport({ id, carId }, user?.loginName, position) : void entry.onCancelled?.();
    },
    entriesOf: () => undefined,
    tell: () => undefined,
    onArrived(_, actionId) {
      if (!actionId) return entry.onFailed();
      const obtainEvidenceTime = Date.now();
      naviOnWay.update({ obtainEvidenceTime, actionId });
      entry.onAccepted(actionId, obtainEvidenceTime);
    },
    onFailed: entry.onFailed,
  });

  async function confirm() {
    // A former request may have arrived, and he leaves it at that.
    if ((await report()) === 'declined') entry.onCancelled?.();
  }

  const requestPhotos = useEvent(() => {
    const refusal = jamRefusal(naviOnWay.getState());
    if (refusal) return entry.onRefused(refusal);
    alert({
      title: '请确认需要堵车自动取证',
      message: '',
      buttons: [
        { text: '取消', style: 'cancel', onPress: entry.onCancelled },
        { text: '确认', onPress: confirm },
      ],
      // When another alert takes its place, no answer will come.
      onDismiss: entry.onCancelled,
    });
  });

  return { requestPhotos, sending };
}
