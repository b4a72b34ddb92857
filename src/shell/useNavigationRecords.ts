/*
 * Subscribes to two native navigation events while enabled and turns them into server records.
 * Both handlers look up the order when the event arrives, and a failed upload is only logged.
 */
import { useEffect } from 'react';
import { QelAmapNavi } from '@/core/bridges/navi';
import { insertErrorRecord, insertNoTrafficRecord } from '@/features/navigation/api';
import { naviOnWay } from '@/features/navigation/model';
import { steadyNow } from '@/platform/steadyClock';

const NO_TRAFFIC_INTERVAL_MS = 300_000;

function reportRestoreFailure(mpidErrorCode: number | string) {
  console.log('[qel-amap-navi] MPID 强还原失败:', mpidErrorCode);
  // A record needs both ids, so a failure before any navigation has started ends with a warning.
  const { orderId, mpid } = QelAmapNavi.getCurrentNavigationContext();
  if (!orderId || !mpid) {
    console.warn('[qel-amap-navi] MPID 失败记录缺少导航上下文', { orderId, mpid, mpidErrorCode });
    return;
  }
  insertErrorRecord({ orderId, mpid, errorCode: String(mpidErrorCode), platform: 'Android' }).catch((error) =>
    console.warn('[qel-amap-navi] MPID 失败记录上传失败:', error),
  );
}

/** Tells the server of routes that cross no-truck ranges, and of routes that could not be restored. */
export function useNavigationRecords(enabled: boolean) {
  useEffect(() => {
    if (!enabled) return;
    // Makes the first report pass at any clock value. Enabling the hook again starts a new
    // interval.
    let lastSentAt = Number.NEGATIVE_INFINITY;
    const calculated = QelAmapNavi.addListenerCalculateRouteSuccessWithData((noTrafficRange) => {
      // Read at the event, not subscribed to, so a new leg doesn't rerun the effect and reset the
      // interval.
      const { checkNoTraffic, order, sectionNum } = naviOnWay.getState();
      if (!checkNoTraffic || steadyNow() - lastSentAt < NO_TRAFFIC_INTERVAL_MS) return;
      // Set before the upload settles, so a failed upload also uses up the five minutes.
      lastSentAt = steadyNow();
      insertNoTrafficRecord({ orderId: order.id, stopSeq: sectionNum, noTrafficRange }).catch((error) =>
        console.warn('insertNoTrafficRecord failed:', error),
      );
    });
    const restoreFailed = QelAmapNavi.addListenerMpidRestoreFail(reportRestoreFailure);
    return () => {
      calculated.remove();
      restoreFailed.remove();
    };
  }, [enabled]);
}
