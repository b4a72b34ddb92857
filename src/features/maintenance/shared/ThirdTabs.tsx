/*
 * Draws a tab bar whose tabs each take a third of the window, with a badge beside a title that has
 * a count to show. It supplies the label and the bar of `TabPages` and hands the remaining props
 * through.
 */
import { StyleSheet, View } from 'react-native';
import { Badge, isCounted } from '@/components/cards/Badge';
import { windowWidth } from '@/components/dimensions';
import { Text } from '@/components/Text';
import { TabPages, type TabPagesProps } from '@/components/tabs/TabPages';
import { color, size } from '@/components/theme';

export interface ThirdTab {
  key: string;
  title: string;
  /** Shown unless it is 0. */
  count?: number;
}

/**
 * `bar` is withheld because it is built here; a caller follows presses through `onTabPress`, which
 * receives the tab itself.
 */
type Props<Tab extends ThirdTab> = Omit<TabPagesProps<Tab>, 'bar'> & {
  fontSize?: number;
  onTabPress?: (tab: Tab) => void;
};

/** Three tabs across the window, each with room for a red count. */
export function ThirdTabs<Tab extends ThirdTab>({ fontSize = size.minor, onTabPress, ...pages }: Props<Tab>) {
  // The caller's props are spread last, so `commonOptions` among them would replace the label
  // below, badge included.
  return (
    <TabPages<Tab>
      commonOptions={{
        label: ({ route, focused }) => (
          <View style={styles.label}>
            <Text style={[styles.title, { fontSize }, focused && styles.current]}>{route.title}</Text>
            {isCounted(route.count) ? <Badge number={route.count} style={styles.badge} /> : null}
          </View>
        ),
      }}
      bar={{ tabStyle: styles.tab, indicatorStyle: styles.indicator, onTabPress: ({ route }) => onTabPress?.(route) }}
      {...pages}
    />
  );
}

/**
 * The width is worked out once, when the module loads: a window 390 wide gives tabs of 130.
 */
const styles = StyleSheet.create({
  tab: { width: windowWidth / 3 },
  indicator: { backgroundColor: color.theme },
  label: { paddingHorizontal: 14, paddingVertical: 4 },
  title: { color: color.font.textTips },
  current: { color: color.label.main },
  /** Begins beside the title, so that a long count does not grow over it. */
  badge: { top: 0, right: 'auto', left: '100%', marginLeft: -13 },
});
