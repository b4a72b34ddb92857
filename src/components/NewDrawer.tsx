import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Drawer, type DrawerProps } from './drawer/Drawer';
import { useInsets } from './hooks/useInsets';
import { Glyph } from './kit/Glyph';
import { Pressable } from './kit/Pressable';
import { Loading } from './Loading';
import { QelButton, type QelButtonProps } from './QelButton';
import { Text } from './Text';
import { color, size, themeVars } from './theme';

const HANDLE_COLOR = 'rgba(0,0,0,0.2)';
const BLOCK_HEIGHT = 50;

/** "wide" is the look of the second library: a longer handle, the title close under it, tighter buttons. */
type Variant = 'standard' | 'wide';

export type DrawerButton = Omit<QelButtonProps, 'children'> & { title: string };

export type NewDrawerProps = Omit<DrawerProps, 'closeDrawer'> & {
  /** The request to close, from the handle, the close icon or the mask. */
  closeDrawer: () => void;
  loading?: boolean;
  drawerTitle?: string;
  notice?: string;
  btns?: DrawerButton[];
  /** Whether the content stays, unseen, while the drawer is closed. */
  keepsContent?: boolean;
  showCloseIcon?: boolean;
  showRightCloseIcon?: boolean;
  showBlockBottom?: boolean;
  variant?: Variant;
};

/** The app's drawer: handle, title, notice, content and action buttons. Mostly the content exists only while it is open. */
export function NewDrawer({
  isOpen = false,
  placement = 'bottom',
  closeDrawer,
  loading,
  drawerTitle,
  notice,
  btns = [],
  keepsContent = false,
  showCloseIcon = true,
  showRightCloseIcon = false,
  showBlockBottom = true,
  variant = 'standard',
  style,
  children,
  ...props
}: NewDrawerProps) {
  const insets = useInsets();
  const look = looks[variant];
  const requestClose = () => {
    if (isOpen) closeDrawer();
  };
  const buttonStyle = (own: StyleProp<ViewStyle>, index: number) =>
    variant === 'standard' ? own : index > 0 && index === btns.length - 1 && styles.lastButton;
  // The block only has to whiten the system bar's area under the holder.
  const blockHeight = Math.min(BLOCK_HEIGHT, insets.bottom);

  return (
    <>
      <Drawer isOpen={isOpen} placement={placement} style={[styles.panel, style]} closeDrawer={requestClose} {...props}>
        {showCloseIcon ? <CloseIcon closeIcon={requestClose} variant={variant} /> : null}
        {drawerTitle ? (
          <Text role="heading" style={[styles.title, look.title]}>
            {drawerTitle}
          </Text>
        ) : null}
        {notice ? <Text style={styles.notice}>{notice}</Text> : null}
        {isOpen || keepsContent ? children : null}
        <View style={styles.buttons}>
          {btns.map(({ title, ...button }, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a button keeps its press guard when its title changes
            <QelButton key={index} {...button} style={[styles.button, buttonStyle(button.style, index)]}>
              {title}
            </QelButton>
          ))}
        </View>
        {showRightCloseIcon ? (
          <Pressable role="button" aria-label="关闭" onPress={requestClose} style={styles.rightClose}>
            <Glyph name="circle-close-o" size={24} color={HANDLE_COLOR} />
          </Pressable>
        ) : null}
        {showBlockBottom && placement === 'bottom' ? (
          <View style={[styles.block, { height: blockHeight, bottom: -blockHeight }]} />
        ) : null}
      </Drawer>
      <Loading loading={isOpen && loading} onBack={requestClose} />
    </>
  );
}

/** The grab handle of a drawer. */
export function CloseIcon({ closeIcon, variant = 'standard' }: { closeIcon: () => void; variant?: Variant }) {
  return (
    <Pressable
      role="button"
      aria-label="收起"
      hitSlop={{ bottom: 0 }}
      onPress={() => closeIcon()}
      style={styles.handle}
    >
      <View style={[styles.bar, looks[variant].bar]} />
    </Pressable>
  );
}

const looks = {
  standard: StyleSheet.create({ title: { marginVertical: 8 }, bar: { width: 30, height: 5, borderRadius: 6 } }),
  wide: StyleSheet.create({ title: { marginBottom: 20 }, bar: { width: 50, height: 4, borderRadius: 3 } }),
};

const styles = StyleSheet.create({
  panel: { zIndex: 50000, borderTopLeftRadius: 8, borderTopRightRadius: 8 },
  handle: {
    width: 50,
    height: 30,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    // What follows at once may reach up by its own `hitSlop`, but not over the handle.
    zIndex: 1,
  },
  bar: { backgroundColor: HANDLE_COLOR },
  title: { textAlign: 'center', fontSize: size.H3, fontWeight: '500' },
  notice: { marginHorizontal: 20, marginBottom: 20, textAlign: 'center', color: themeVars.red },
  buttons: { flexDirection: 'row' },
  button: { flex: 1, marginHorizontal: 20, marginBottom: 20 },
  lastButton: { marginLeft: 0 },
  rightClose: { position: 'absolute', top: 3, right: 4 },
  block: { position: 'absolute', left: 0, right: 0, backgroundColor: color.background.blockBg },
});
