/*
 * Gives part lists a common look: a grey sheet three quarters of the window high, holding cards
 * with a bold name on the left, a figure on the right and the caller's content below.
 * `TaskDrawerProps` is the shape for a drawer about one task whose visibility the caller holds.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { windowHeight } from '@/components/dimensions';
import { NewDrawer, type NewDrawerProps } from '@/components/NewDrawer';
import { Text } from '@/components/Text';
import { cardSurface, color, size } from '@/components/theme';
import type { MaintainTask } from '../types';

export interface TaskDrawerProps {
  visible: boolean;
  onHide: () => void;
  task: MaintainTask;
}

/** The grey drawer in which parts lie as cards. */
export function PartsSheet(props: NewDrawerProps) {
  // The caller's props are spread last, so a `drawerHeight` or background colour given there
  // replaces the default.
  return <NewDrawer drawerHeight={windowHeight * 0.75} drawerBackgroundColor={color.background.pageBg} {...props} />;
}

/**
 * `name` takes the free width and so pushes `extra` to the right edge. An `extra` of 0 still shows
 * as "0".
 */
export function PartCard({ name, extra, children }: { name?: string; extra?: number; children: ReactNode }) {
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <Text style={styles.name}>{name}</Text>
        <Text style={styles.extra}>{extra}</Text>
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { ...cardSurface, marginHorizontal: 16, marginTop: 12, paddingHorizontal: 16, paddingBottom: 4 },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 12,
    borderBottomWidth: size.hairlineWidth,
    borderColor: color.border.split,
  },
  name: { flex: 1, fontSize: size.main, fontWeight: 'bold', color: color.font.textMain },
  extra: { fontSize: size.main, color: color.font.textMain },
});
