/*
 * Takes a jam report from the press on the tile to the outcome of its photos. `requestPhotos`
 * finds the place and sends the report, and the id of an accepted one is put in `followedId` after
 * a delay. Polling and its time limit both hang on that id, and setting it to null ends them. An
 * outcome is spoken and shown in the drawer's own toast.
 */
import { useEffect, useReducer, useRef, useState } from 'react';
import { useInterval } from '@/core/hooks/useInterval';
import { useSafeTimeout } from '@/core/hooks/useSafeTimeout';
import { dataOf } from '@/core/http/envelope';
import { useMapWithCache } from '@/core/location/useMapWithCache';
import { useModel } from '@/core/store/hooks';
import type { ToastType } from '@/newcomponents/ToastView';
import type { NaviInfo } from '@/platform/navi/types';
import { toast } from '@/platform/toast';
import { useJamReport, withGeocodedAddress } from '../jam/useJamReport';
import { usePhotoStatePolling } from '../jam/usePhotoStatePolling';
import { naviOnWay } from '../model';
import {
  isJamLocked,
  JAM_OBTAINED,
  JAM_POLL_INTERVAL_MS,
  JAM_POLL_LIMIT_MS,
  JAM_STARTED,
  jamFailureText,
  jamOutcome,
  positionOfFix,
} from '../rules';

interface Drawer {
  getLastInfo(): NaviInfo | undefined;
  speakNotice(text: string): void;
  showToast(text: string, type: ToastType): void;
}

/** The drawer's way to jam photos. It follows its own request, for as long as the drawer lives. */
export function useJamTile({ getLastInfo, speakNotice, showToast }: Drawer) {
  const { obtainEvidenceEnable, obtainEvidenceTime } = useModel(naviOnWay, (state) => state);
  const location = useMapWithCache(5, false, 'addressIfAny');
  const safeSetTimeout = useSafeTimeout();
  const [followedId, setFollowedId] = useState<number | string | null>(null);
  const answerCount = useRef(0);

  const announce = (text: string, type: ToastType) => {
    speakNotice(text);
    showToast(text, type);
  };

  const { requestPhotos, sending } = useJamReport({
    async locate() {
      const info = getLastInfo();
      // The navigation's last position is preferred, with its road name. A coordinate that is
      // missing or 0 fails the test below, and the phone's own location is used.
      const { latitude: lat, longitude: lon } = info?.notAvoidInfo?.coord2D ?? {};
      if (lat && lon) return withGeocodedAddress({ lat, lon, reportAddress: info?.currentRoadName });
      return positionOfFix(await location.getCurrentLocation());
    },
    onRefused: (reason) => showToast(reason, 'warning'),
    onOrderMissing: () => toast.warning('缺少订单信息，无法上报，重新进入导航重试'),
    onFailed: () => announce('堵车自动拍照失败！请1分钟30秒后重试或手动拍照上传', 'error'),
    onAccepted(actionId) {
      // The earlier request is let go before the count starts again, and the new one is followed
      // an interval later.
      setFollowedId(null);
      answerCount.current = 0;
      speakNotice(JAM_STARTED);
      safeSetTimeout(() => setFollowedId(actionId), JAM_POLL_INTERVAL_MS);
    },
  });

  usePhotoStatePolling(followedId, (answer) => {
    // The count goes along with the answer, so the number of answers so far can weigh in the
    // outcome. Undefined means that there is none yet.
    const count = ++answerCount.current;
    const outcome = jamOutcome(dataOf(answer), count);
    if (outcome === 'obtained') announce(JAM_OBTAINED, 'success');
    else if (outcome) announce(jamFailureText(count), 'error');
    return outcome !== undefined;
  });

  useEffect(() => {
    if (!followedId) return;
    // The limit starts anew with each followed id. Clearing it on a change keeps the timer of an
    // earlier request from ending a later one. When it runs out, following stops without an
    // announcement.
    const limit = setTimeout(() => setFollowedId(null), JAM_POLL_LIMIT_MS);
    return () => clearTimeout(limit);
  }, [followedId]);

  // The lock ends by time alone.
  const locked = isJamLocked(obtainEvidenceTime);
  // No state changes when the lock runs out, so a redraw each second works out `locked` again. The
  // interval is switched off once that is false.
  const [, redraw] = useReducer((count) => count + 1, 0);
  useInterval(redraw, locked ? 1000 : null);

  // An `obtainEvidenceEnable` that is not set counts as available; false alone bars it.
  return { requestPhotos, available: obtainEvidenceEnable !== false && !locked, busy: sending || location.loading };
}
