/*
 * Requests jam photos as soon as it is mounted and shows little more than a loading cover and a
 * toast. useJamReport does the checks, the confirmation and the sending, and answers through
 * callbacks. A cancelled or accepted request leaves at once, while a refusal or failure first
 * tells the driver why. All ways out meet in leave, which the gone flag lets act only once.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoadingCover } from '@/components/Loading';
import { QelAmapNavi } from '@/core/bridges/navi';
import { useEvent } from '@/core/hooks/useEvent';
import { usePositionWithCache } from '@/core/location/useMapWithCache';
import { smartGoBack } from '@/core/navigation/goBack';
import type { ScreenProps } from '@/core/navigation/types';
import { useSmartBack } from '@/core/navigation/useSmartBack';
import type { ToastType } from '@/newcomponents/ToastView';
import { isOwnPageShown } from '@/platform/navi/ownNavi';
import { toast } from '@/platform/toast';
import { naviOnWay } from '../model';
import { JAM_STARTED, positionOfFix } from '../rules';
import { LocalToast } from '../toast/LocalToast';
import { TOAST_MS, useLocalToast } from '../toast/useLocalToast';
import { useJamReport, withGeocodedAddress } from './useJamReport';

/**
 * Ends 150 ms before TOAST_MS is up, so the page goes slightly ahead of that time.
 */
const LEAVE_AFTER_MS = TOAST_MS - 150;

/** The more menu's way to jam photos: a clear screen that asks, reports and leaves. The app root follows the request. */
export default function JamEvidenceOverlayScreen({ navigation }: ScreenProps<'JamEvidenceOverlay'>) {
  useSmartBack();
  const { getCurrentLocation } = usePositionWithCache();
  const { toastState, showToast } = useLocalToast();
  // Counts the messages instead of holding a flag, so that a further message clears the running
  // timer and starts the full delay again.
  const [farewells, setFarewells] = useState(0);
  // A ref, since it must be readable at once by late callbacks and needs no new render.
  const gone = useRef(false);

  const leave = useEvent(() => {
    if (gone.current) return;
    gone.current = true;
    smartGoBack(navigation);
  });
  const toastAndLeave = (text: string, type: ToastType) => {
    // Touches cannot pass through a page over our own navigation page, so the app's own toast says it.
    if (isOwnPageShown()) {
      // The app's toast takes its duration in seconds. It is not drawn by this page, so the page
      // can leave immediately.
      toast[type](text, TOAST_MS / 1000);
      return leave();
    }
    showToast(text, type);
    setFarewells((count) => count + 1);
  };

  const { requestPhotos, sending } = useJamReport({
    // A failed position search rejects here and comes back as a cancel, while a failed address
    // lookup merely keeps the address that the fix had.
    locate: async () => withGeocodedAddress(positionOfFix(await getCurrentLocation())),
    onSupportKnown: (obtainEvidenceEnable) => QelAmapNavi.updateJamEvidenceRuntimeState({ obtainEvidenceEnable }),
    onRefused: (reason) => toastAndLeave(reason, 'warning'),
    onCancelled: leave,
    onOrderMissing: () => toastAndLeave('缺少订单信息，无法上报', 'warning'),
    onFailed: () => toastAndLeave('堵车自动拍照失败，请稍后重试', 'error'),
    // Reached only when the report came back with an action id. The polling flag and the native
    // state are set before the page leaves.
    onAccepted(_, obtainEvidenceTime) {
      naviOnWay.update({ jamEvidencePolling: true });
      QelAmapNavi.updateJamEvidenceRuntimeState({ obtainEvidenceEnable: true, obtainEvidenceTime });
      // Shown by the native navigation, because a toast inside this page would vanish with it on
      // the next line.
      QelAmapNavi.showNativeNaviToast(JAM_STARTED, 'info', TOAST_MS);
      leave();
    },
  });

  useEffect(() => {
    // React can run an effect again after its cleanup, as Strict Mode does in development; without
    // this reset, leave would then do nothing.
    gone.current = false;
    // The zero delay lets a cleanup that follows at once cancel the request before it starts, so
    // the driver is not asked twice.
    const timer = setTimeout(requestPhotos, 0);
    return () => {
      // An answer that comes after the driver has gone back must not close another page.
      gone.current = true;
      clearTimeout(timer);
    };
  }, [requestPhotos]);

  useEffect(() => {
    // Nothing has been said yet on the first run, so no departure is planned.
    if (farewells === 0) return;
    const timer = setTimeout(leave, LEAVE_AFTER_MS);
    return () => clearTimeout(timer);
  }, [farewells, leave]);

  return (
    <View style={styles.screen}>
      {sending ? <LoadingCover /> : null}
      <LocalToast {...toastState} />
    </View>
  );
}

/**
 * With box-none the view itself takes no touches, though its children still can.
 */
const styles = StyleSheet.create({ screen: { flex: 1, pointerEvents: 'box-none' } });
