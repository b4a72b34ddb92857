/*
 * Lays a panel with a toolbar and a row of wheels at the bottom of a dimmed window. It holds no
 * state and does not close itself: the buttons call back, and the owner must unmount it. A tap on
 * the background and the back key take the same way as the cancel button.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useInsets } from '../hooks/useInsets';
import { Text } from '../Text';
import { color, size } from '../theme';
import { Mask } from './Mask';
import { Pressable } from './Pressable';
import { WHEEL_MARGIN, WHEEL_ROW_HEIGHT } from './Wheel';

export type PickerSheetProps = {
  title?: string;
  cancelText?: string;
  confirmText?: string;
  onCancel: () => void;
  onConfirm: () => void;
  /** The wheels, side by side. */
  children?: ReactNode;
};

/** The bottom sheet around a picker's wheels. It is open as long as it is mounted. */
export function PickerSheet({
  title,
  cancelText = '取消',
  confirmText = '确定',
  onCancel,
  onConfirm,
  children,
}: PickerSheetProps) {
  // The bottom inset is added to the sheet's padding, so its background reaches the window's edge
  // while the wheels stay above the system's bar.
  const insets = useInsets();
  return (
    <Mask visible opacity={0.4} onDismiss={onCancel} style={styles.layer}>
      <View testID="picker-sheet" style={[styles.sheet, { paddingBottom: insets.bottom + 8 }]}>
        <View style={styles.toolbar}>
          <Pressable role="button" onPress={() => onCancel()} style={styles.action}>
            <Text style={styles.cancel}>{cancelText}</Text>
          </Pressable>
          <Text numberOfLines={1} style={styles.title}>
            {title}
          </Text>
          <Pressable role="button" onPress={() => onConfirm()} style={styles.action}>
            <Text style={styles.confirm}>{confirmText}</Text>
          </Pressable>
        </View>
        <View style={styles.wheels}>
          <View style={styles.band} />
          {children}
        </View>
      </View>
    </Mask>
  );
}

/**
 * The wheels' box is one row high plus a margin above and below, and the band starts at that
 * margin, so it marks the middle row. With rows of 40 and margins of 80, say, the box would be 200
 * high and the band would run from 80 to 120. The band is rendered before the wheels and so lies
 * behind their text. The title's `flex: 1` keeps the two buttons at the edges even when there is
 * no title.
 */
const styles = StyleSheet.create({
  layer: { justifyContent: 'flex-end' },
  sheet: { borderTopLeftRadius: 12, borderTopRightRadius: 12, backgroundColor: color.background.modalBg },
  toolbar: {
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: size.hairlineWidth,
    borderBottomColor: '#EBEBEB',
  },
  action: { height: 50, justifyContent: 'center', paddingHorizontal: 20 },
  title: { flex: 1, textAlign: 'center', fontWeight: size.midWeight },
  cancel: { color: color.font.textTips },
  confirm: { fontWeight: size.midWeight, color: color.theme },
  wheels: { flexDirection: 'row', height: WHEEL_ROW_HEIGHT + 2 * WHEEL_MARGIN, marginHorizontal: 12 },
  band: {
    position: 'absolute',
    top: WHEEL_MARGIN,
    left: 0,
    right: 0,
    height: WHEEL_ROW_HEIGHT,
    borderRadius: 8,
    backgroundColor: '#F2F3F7',
  },
});
