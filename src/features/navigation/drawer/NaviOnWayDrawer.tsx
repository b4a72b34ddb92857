/*
 * Puts together the drawer over the navigation page: `useSheet` moves it, `useDelayEstimate` fills
 * the delay line and decides on notices, `useJamTile` sees to the jam photos, and `actions` says
 * what each tile does. A notice opens the sheet at its top line, is spoken, and closes the sheet
 * again. The hooks keep running while nothing is drawn, so a delay can open the drawer by itself.
 * A completed close ends the open notice, without which no further one would be given during the
 * same delay.
 */
import { type Ref, useImperativeHandle } from 'react';
import { Backdrop } from '@/components/kit/Mask';
import { WindowLayer } from '@/components/kit/WindowLayer';
import { LoadingCover } from '@/components/Loading';
import { QelAmapNavi } from '@/core/bridges/navi';
import { useEvent } from '@/core/hooks/useEvent';
import { useSafeTimeout } from '@/core/hooks/useSafeTimeout';
import { navigateToMainWithRoute } from '@/core/navigation/goBack';
import { useSpeechQueue } from '@/core/speech/useSpeechQueue';
import { useModel } from '@/core/store/hooks';
import { holdOrder } from '@/features/tasks/model';
import { abnormalEvents } from '../eventReport/model';
import { naviOnWay } from '../model';
import { LocalToast } from '../toast/LocalToast';
import { useLocalToast } from '../toast/useLocalToast';
import { Sheet, type TileName } from './Sheet';
import { useDelayEstimate } from './useDelayEstimate';
import { useJamTile } from './useJamTile';
import { useSheet } from './useSheet';

const NOTICE_DELAY_MS = 1000;
const CLOSE_AFTER_NOTICE_MS = 2000;

export interface NaviOnWayDrawerHandle {
  show(expanded?: boolean): void;
  hide(options?: { notifyNative?: boolean }): void;
}

interface Props {
  ref?: Ref<NaviOnWayDrawerHandle>;
  /** The app has closed the drawer, and the navigation page does not know yet. */
  onHide?: () => void;
}

/** The sheet over the navigation page: the delay against the plan, the standard toll, and shortcuts. */
export function NaviOnWayDrawer({ ref, onHide }: Props) {
  const { orderId, roadConsume } = useModel(naviOnWay, (state) => ({
    orderId: state.order.id ?? '',
    roadConsume: state.amapMpIdInfo.roadConsume,
  }));
  const safeSetTimeout = useSafeTimeout();
  const speech = useSpeechQueue();
  const { toastState, showToast, hideToast } = useLocalToast();
  // `delay` is declared below and itself needs `sheet.visible`. The function reads it on closing,
  // when both exist.
  const sheet = useSheet((): void => delay.endNotice());

  const hideDrawer = ({ notifyNative = true } = {}) => {
    // The navigation page hears of the close as the slide begins, not when it ends.
    if (notifyNative) onHide?.();
    hideToast();
    sheet.hide();
  };
  useImperativeHandle(ref, () => ({ show: sheet.show, hide: hideDrawer }));

  // The driver may have closed the sheet during the wait. The navigation page is then not told a
  // second time.
  const closeIfOpen = useEvent(() => sheet.visible && hideDrawer());
  const delay = useDelayEstimate(sheet.visible, (notice) =>
    safeSetTimeout(() => {
      sheet.show(false);
      speech.speak(notice, {
        // Speech that ended for another reason than `finish` leaves the sheet open.
        onDone: (reason) => reason === 'finish' && safeSetTimeout(closeIfOpen, CLOSE_AFTER_NOTICE_MS),
      });
    }, NOTICE_DELAY_MS),
  );
  const jam = useJamTile({ getLastInfo: delay.getLastInfo, speakNotice: (text) => speech.speak(text), showToast });

  // The layer is a window of its own, and would lie over a page that opened before it has gone.
  const navigateAfterClose: typeof navigateToMainWithRoute = (name, params) => {
    // The page reads the open order, and a push may have led to another since the start.
    holdOrder(naviOnWay.getState().order);
    hideToast();
    // `hide` would keep the layer for the 220 ms of its slide. After this, the timeout and the
    // frame give React time to remove it before the page opens.
    sheet.closeAtOnce();
    onHide?.();
    safeSetTimeout(() => requestAnimationFrame(() => navigateToMainWithRoute(name, params)), 0);
  };

  const actions: Record<TileName, () => void> = {
    NewEventReport() {
      // The parameters of this page carry no order id, unlike those of `CarCheck`. The id goes
      // through the model, and is put there before the page opens.
      abnormalEvents.update({ orderId });
      navigateAfterClose('NewEventReport', { sourceType: 1, from: 'naviPage' });
    },
    IncidentReporting: () => navigateAfterClose('IncidentReporting', { from: 'naviPage' }),
    CarCheck: () =>
      navigateAfterClose('CarCheck', {
        checkType: 'IN_TRANSIT_CHECK',
        orderId,
        title: '在途检查',
        orderSectionId: null,
        from: 'naviPage',
        overlaySource: 'native_navi_more',
      }),
    JamEvidence: jam.requestPhotos,
    ServiceArea() {
      QelAmapNavi.openServiceAreaList();
      // `onHide` is skipped here: the navigation page gets the call for the list, and no
      // `closePopup` after it.
      hideDrawer({ notifyNative: false });
    },
  };

  // Hooks must stay above this return. They run in hidden renders too, and the handle that offers
  // `show` is among them.
  if (!sheet.visible) return null;
  return (
    <WindowLayer onRequestClose={() => hideDrawer()}>
      <Backdrop onPress={() => hideDrawer()} />
      <Sheet
        position={sheet.position}
        expanded={sheet.expanded}
        delay={delay.display}
        roadConsume={roadConsume}
        jamAvailable={jam.available}
        onToggle={sheet.toggle}
        onTile={(name) => actions[name]()}
      />
      {jam.busy ? <LoadingCover /> : null}
      <LocalToast {...toastState} />
    </WindowLayer>
  );
}
