import { type ComponentType, createElement } from 'react';
import { StyleSheet } from 'react-native';
import { isCounted } from '../cards/Badge';
import { Text } from '../Text';
import { color, size } from '../theme';
import { TabPages } from './TabPages';

export interface TabsEntry {
  key: string;
  title: string;
  badge?: number | string | null;
  /** Define it outside the holder's render, or the page loses its rows whenever a badge changes. */
  component: ComponentType;
}

function Label({ route, color: titleColor }: { route: TabsEntry; color: string }) {
  return (
    <Text style={[styles.title, { color: titleColor }]}>
      {route.title}
      {isCounted(route.badge) ? <Text style={styles.badge}>{`\u00A0${route.badge}`}</Text> : null}
    </Text>
  );
}

/** Tabs with a red count after the title. Every page is created at once. */
export function Tabs({ list }: { list: TabsEntry[] }) {
  return (
    <TabPages
      routes={list}
      renderScene={({ route }) => createElement(route.component)}
      commonOptions={{ label: (props) => <Label {...props} /> }}
      bar={{
        activeColor: color.label.main,
        inactiveColor: '#86909C',
        tabStyle: styles.tab,
        indicatorStyle: styles.indicator,
      }}
    />
  );
}

const styles = StyleSheet.create({
  tab: { paddingHorizontal: 2 },
  title: { fontSize: size.minor },
  badge: { fontSize: size.minor, color: 'red' },
  indicator: { backgroundColor: '#F18700' },
});
