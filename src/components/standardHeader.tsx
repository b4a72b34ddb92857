import type { StackNavigationOptions } from '@react-navigation/stack';
import { StyleSheet, type ViewStyle } from 'react-native';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { blackBack } from '@/icons/arrows';
import { Icons } from './Icons';
import { Pressable } from './kit/Pressable';

export const HEADER_CONTROL_WIDTH = 60;

/** A bar without bottom border or shadow. */
export const FLAT_BAR = { borderBottomWidth: 0, elevation: 0, shadowOpacity: 0 } as const;

/** The back control of the stack's own header bar. Without `onPress` it goes back one screen. */
export function HeaderBack({ icon = blackBack, onPress }: { icon?: string; onPress?: () => void }) {
  const navigation = useAppNavigation();
  return (
    <Pressable role="button" aria-label="返回" style={styles.back} onPress={onPress ?? (() => navigation.goBack())}>
      <Icons xml={icon} size={18} />
    </Pressable>
  );
}

type HeaderOptions = Omit<StackNavigationOptions, 'headerStyle'> & { headerStyle?: ViewStyle };

/** Options for a route that shows the stack's own header bar; a `headerStyle` is laid over the standard one. */
export const standardHeader = (title: string, options: HeaderOptions = {}): StackNavigationOptions => ({
  title,
  headerTitleAlign: 'center',
  headerTitleStyle: styles.title,
  headerTintColor: '#000',
  headerLeft: () => <HeaderBack />,
  ...options,
  headerStyle: [styles.bar, options.headerStyle],
});

const styles = StyleSheet.create({
  bar: { backgroundColor: '#EDEDED' },
  title: { color: '#000', fontSize: 16 },
  back: { width: HEADER_CONTROL_WIDTH, height: '100%', paddingLeft: 10, justifyContent: 'center' },
});
