/*
 * Shows a dialog either in a `Mask` or, with `useView`, as a layer inside the screen; both draw
 * the same `Dialog`. Nothing is kept here: each button and the close icon just call the holder,
 * which closes the dialog by passing `visible` as false.
 */
import type { ReactNode } from 'react';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { windowHeight, windowWidth } from './dimensions';
import { useClosedByBackKey } from './hooks/useClosedByBackKey';
import { Button, type ButtonProps } from './kit/Button';
import { Glyph } from './kit/Glyph';
import type { GlyphName } from './kit/glyphs';
import { Mask } from './kit/Mask';
import { Pressable } from './kit/Pressable';
import { Text } from './Text';
import { color, size, themeVars } from './theme';

/**
 * A button appears when its handler is given, not its text. They stand in the order confirm,
 * cancel, OK.
 */
export type ModalBoxProps = {
  visible?: boolean;
  title?: string;
  titleIcon?: GlyphName;
  children?: ReactNode;
  onDismiss?: () => void;
  onConfirm?: () => void;
  /**
   * Has no fallback, unlike the other two texts, so it should come along with `onConfirm`.
   */
  confirmText?: string;
  onCancel?: () => void;
  cancenText?: string;
  onOk?: () => void;
  okText?: string;
  /**
   * Spread last on the OK button, so it can replace the colour, the style and even `onPress`.
   */
  okBtnProps?: ButtonProps;
  contentStyle?: StyleProp<ViewStyle>;
  viewContainStyle?: StyleProp<ViewStyle>;
  /** Draws the dialog inside the screen, where a tap beside the box does not dismiss it. */
  useView?: boolean;
};

/** A centred dialog with a title, scrolling content, up to three buttons and a close icon under the box. */
export function ModalBox({ visible = false, useView = false, ...props }: ModalBoxProps) {
  // Called before the early return, since hooks must run in the same order on every render; the
  // flag keeps it idle while the dialog is closed or a `Mask` is in use.
  useClosedByBackKey(visible && useView, props.onDismiss);
  // Closing unmounts the content, so state held inside it is lost and starts afresh at the next
  // opening.
  if (!visible) return null;
  if (useView) {
    return (
      <View style={[StyleSheet.absoluteFill, styles.centred, styles.inlineLayer]}>
        <Dialog {...props} />
      </View>
    );
  }
  // `visible` is constant here because a closed dialog has already returned. The wrapper gives the
  // mask a function to call even when the holder passed none.
  return (
    <Mask visible onDismiss={() => props.onDismiss?.()} style={styles.centred}>
      <Dialog {...props} />
    </Mask>
  );
}

/**
 * Returns the box and the close icon as siblings, so the surrounding layer has to centre them. The
 * icon is drawn even without `onDismiss`, and a press on it then does nothing.
 */
function Dialog({
  title,
  titleIcon,
  children,
  onDismiss,
  onConfirm,
  confirmText,
  onCancel,
  cancenText,
  onOk,
  okText,
  okBtnProps,
  contentStyle,
  viewContainStyle,
}: ModalBoxProps) {
  // Spread first on each button, so what follows can override it.
  const shared = { style: styles.button, textStyle: styles.text };
  return (
    <>
      <View testID="modal-box" style={[styles.box, viewContainStyle]}>
        <View style={styles.titleRow}>
          {titleIcon ? <Glyph name={titleIcon} size={14} color={color.font.textIgnore} /> : null}
          <Text role="heading" style={[styles.text, styles.title]}>
            {title}
          </Text>
        </View>
        <ScrollView keyboardShouldPersistTaps="handled" style={styles.scroller} contentContainerStyle={styles.scrolled}>
          <View style={contentStyle}>{children}</View>
        </ScrollView>
        {onConfirm || onCancel || onOk ? (
          <View style={styles.buttons}>
            {onConfirm ? (
              <Button {...shared} onPress={onConfirm}>
                {confirmText}
              </Button>
            ) : null}
            {onCancel ? (
              <Button {...shared} onPress={onCancel}>
                {cancenText || '返回'}
              </Button>
            ) : null}
            {onOk ? (
              <Button
                {...shared}
                color={okBtnProps?.disabled ? '#f5f5f5' : themeVars.blue}
                onPress={onOk}
                {...okBtnProps}
              >
                {okText || '确定'}
              </Button>
            ) : null}
          </View>
        ) : null}
      </View>
      <Pressable
        role="button"
        aria-label="关闭"
        onPress={() => onDismiss?.()}
        style={({ pressed }) => pressed && styles.pressed}
      >
        <Glyph name="circle-close" size={26} color={color.icon.light} />
      </Pressable>
    </>
  );
}

/**
 * The sizes are worked out once, when the module loads: a window 390 wide gives a box of 350.
 * Content taller than half the window scrolls, and `flexShrink` on the box lets it give way so
 * that the icon below keeps its room.
 */
const styles = StyleSheet.create({
  centred: { alignItems: 'center', justifyContent: 'center' },
  inlineLayer: { zIndex: 2000, backgroundColor: 'rgba(0,0,0,.5)' },
  box: {
    width: windowWidth - 40,
    flexShrink: 1,
    marginBottom: 10,
    borderRadius: 4,
    backgroundColor: color.background.modalBg,
  },
  titleRow: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 5,
    padding: 12,
    borderBottomWidth: 1,
    borderBottomColor: '#ccc',
  },
  title: { flexShrink: 1, fontWeight: size.midWeight },
  text: { fontSize: size.minor },
  scroller: { maxHeight: windowHeight / 2 },
  scrolled: { flexGrow: 1 },
  buttons: { flexDirection: 'row', gap: 10, padding: 12 },
  button: { flex: 1 },
  pressed: { opacity: 0.5 },
});
