/*
 * Slides a panel in from one edge and fades a mask behind it, both driven by the one `progress`
 * value of useDrawerMovement. The holder owns `isOpen`; `dismiss` only starts the slide out, and
 * the callbacks at its end let the holder clear `isOpen`. Depending on the props, the layers are
 * returned in place, wrapped in AboveBar or put into a WindowLayer.
 */
import { type ReactNode, use } from 'react';
import { Animated, type DimensionValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { windowHeight, windowWidth } from '../dimensions';
import { useClosedByBackKey } from '../hooks/useClosedByBackKey';
import { AboveBarContext, useInsets } from '../hooks/useInsets';
import { AboveBar } from '../kit/AboveBar';
import { Backdrop } from '../kit/Mask';
import { WindowLayer } from '../kit/WindowLayer';
import { useDrawerMovement } from './useDrawerMovement';

const MASK_OPACITY = 0.21;

export type DrawerProps = {
  placement?: 'left' | 'right' | 'top' | 'bottom';
  isOpen?: boolean;
  drawerWidth?: number;
  drawerHeight?: DimensionValue;
  drawerBackgroundColor?: string;
  maskClosable?: boolean;
  hideMask?: boolean;
  /**
   * A style, despite its name. It follows the animated opacity, so an opacity given here replaces
   * the fade.
   */
  maskProps?: StyleProp<ViewStyle>;
  /**
   * Covers the whole app instead of the holder: for a drawer that belongs to a form field or a list row.
   * It then lies above every screen, so its content should not navigate.
   */
  inWindow?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Called when an opening movement ends. */
  openDrawer?: (open: true) => void;
  /** Called when a closing movement ends. */
  closeDrawer?: (open: false) => void;
  onChange?: (open: boolean) => void;
  children?: ReactNode;
};

/** A panel that slides in from one edge of its holder, over a mask. */
export function Drawer({
  placement = 'left',
  isOpen = false,
  drawerWidth = 300,
  drawerHeight = 500,
  drawerBackgroundColor = '#fff',
  maskClosable = true,
  hideMask,
  maskProps,
  inWindow,
  style,
  openDrawer,
  closeDrawer,
  onChange,
  children,
}: DrawerProps) {
  const insets = useInsets();
  const isAboveBar = use(AboveBarContext);
  const { progress, shown, dismiss } = useDrawerMovement(isOpen, (open) => {
    if (open) openDrawer?.(true);
    else closeDrawer?.(false);
    onChange?.(open);
  });
  const towards = (closed: number, open: number) =>
    progress.interpolate({ inputRange: [0, 1], outputRange: [closed, open], extrapolate: 'clamp' });

  // How far the closed panel is shifted. Right and bottom use the whole window, which is enough
  // for any panel that fits in it; a top height such as '50%' cannot be negated as a number, so
  // the window height stands in. A left panel 300 wide sits at -300 when closed and at -150 when
  // `progress` is 0.5.
  const offScreen = {
    left: -drawerWidth,
    right: windowWidth,
    top: typeof drawerHeight === 'number' ? -drawerHeight : -windowHeight,
    bottom: windowHeight,
  };
  const offset = towards(offScreen[placement], 0);
  // Applied after `style`, so a caller's style cannot replace the sliding transform or the size
  // along that axis.
  const geometry =
    placement === 'top' || placement === 'bottom'
      ? { height: drawerHeight, transform: [{ translateY: offset }] }
      : { width: drawerWidth, transform: [{ translateX: offset }] };
  const onMaskTap = maskClosable ? dismiss : undefined;
  // A drawer in the window is left out here, because its WindowLayer gets the same action as
  // `onRequestClose`.
  useClosedByBackKey(isOpen && !inWindow, onMaskTap);

  // When the holder clears `isOpen` itself, the panel is hidden at once and only the mask may
  // still fade, without taking touches. The slide out is seen only after `dismiss`, while `isOpen`
  // is still set.
  const layers = (
    <>
      {shown && !hideMask ? (
        <View style={[StyleSheet.absoluteFill, styles.mask, !isOpen && styles.untouchable]}>
          <Animated.View
            style={[StyleSheet.absoluteFill, styles.shade, { opacity: towards(0, MASK_OPACITY) }, maskProps]}
          />
          {isOpen ? <Backdrop onPress={onMaskTap} /> : null}
        </View>
      ) : null}
      <Animated.View
        testID={isOpen ? 'drawer' : undefined}
        style={[
          styles.panel,
          edges[placement],
          { backgroundColor: drawerBackgroundColor },
          inWindow && placement !== 'top' && { paddingBottom: insets.bottom },
          style,
          geometry,
          !isOpen && styles.closed,
        ]}
      >
        {children}
      </Animated.View>
    </>
  );
  // Here the children unmount as soon as `isOpen` falls; in the other two cases they stay mounted
  // in a hidden panel and keep their state.
  if (inWindow) return isOpen ? <WindowLayer onRequestClose={onMaskTap}>{layers}</WindowLayer> : null;
  if (isAboveBar || placement === 'top') return layers;
  return <AboveBar style={[StyleSheet.absoluteFill, styles.holder]}>{layers}</AboveBar>;
}

const edges = StyleSheet.create({
  left: { top: 0, bottom: 0, left: 0 },
  right: { top: 0, bottom: 0, right: 0 },
  top: { top: 0, left: 0, right: 0 },
  bottom: { bottom: 0, left: 0, right: 0 },
});

const styles = StyleSheet.create({
  holder: { zIndex: 50000 },
  panel: { position: 'absolute', zIndex: 3004, maxHeight: '100%' },
  closed: { display: 'none' },
  mask: { zIndex: 3002 },
  shade: { backgroundColor: '#000' },
  untouchable: { pointerEvents: 'none' },
});
