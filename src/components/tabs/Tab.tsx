/*
 * Sets up `TabPages` with a scrolling bar, tabs of fixed width and lazy pages. The scenes become
 * its routes, and `TabPages` keeps the index unless `tabOptions` supplies one.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';
import { windowWidth } from '../dimensions';
import { size } from '../theme';
import { TabPages, type TabPagesProps } from './TabPages';

export interface TabScene {
  key: string;
  title: string;
}

interface Props<Scene extends TabScene> {
  /** Read once; later changes are not taken. */
  scenes: readonly Scene[];
  renderScene: (props: { route: Scene }) => ReactNode;
  onIndexChange?: (index: number) => void;
  /**
   * Spread last, so each setting replaces the preset as a whole: a `bar` given here also drops the
   * tab width, the colours and the indicator.
   */
  tabOptions?: Partial<TabPagesProps<Scene>>;
}

/** Tabs of half the window's width, whose pages are drawn on their first visit. */
export function Tab<Scene extends TabScene>({ scenes, renderScene, onIndexChange, tabOptions }: Props<Scene>) {
  // The copy keeps one array for the component's life, so a caller may pass a new literal at each
  // render.
  const [routes] = useState(() => [...scenes]);
  return (
    <TabPages<Scene>
      lazy
      routes={routes}
      renderScene={renderScene}
      onIndexChange={onIndexChange}
      commonOptions={{ labelStyle: styles.label }}
      bar={{
        scrollEnabled: true,
        bounces: true,
        activeColor: '#000',
        inactiveColor: '#000',
        tabStyle: styles.tab,
        indicatorStyle: styles.indicator,
      }}
      {...tabOptions}
    />
  );
}

/**
 * The width is worked out once, when the module loads: a window of 400 gives tabs of 200.
 */
const styles = StyleSheet.create({
  tab: { width: windowWidth / 2 },
  label: { fontSize: size.minor },
  indicator: { backgroundColor: '#666' },
});
