/*
 * Lets the native navigation page open and close the in-transit drawer. Its popup events reach the
 * drawer through a ref, and a close that starts in the app goes back through `tellNavigationPage`.
 */
import { useEffect, useRef } from 'react';
import { QelAmapNavi } from '@/core/bridges/navi';
import { useAmapNaviGlobalListeners } from '@/core/bridges/useAmapNaviListeners';
import { NaviOnWayDrawer, type NaviOnWayDrawerHandle } from './NaviOnWayDrawer';

function tellNavigationPage() {
  console.log('JS端关闭弹窗，通知原生端');
  QelAmapNavi.closePopup();
}

/** Ties the in-transit drawer to the navigation page's popup protocol. */
export function NBCNaviExpendDrawer() {
  const drawer = useRef<NaviOnWayDrawerHandle>(null);

  useAmapNaviGlobalListeners({
    allowBackground: true,
    onShowPopup() {
      console.log('收到显示弹窗事件');
      drawer.current?.show();
    },
    onHidePopup() {
      console.log('收到隐藏弹窗事件');
      // The navigation page asked for this itself, so it is not told again.
      drawer.current?.hide({ notifyNative: false });
    },
  });
  // The drawer's ref is filled before this effect runs, so a show event sent in answer finds a
  // drawer to open.
  useEffect(() => {
    QelAmapNavi.notifyJSReady();
  }, []);

  return <NaviOnWayDrawer ref={drawer} onHide={tellNavigationPage} />;
}
