import { cloneElement, type ReactElement, use, useState } from 'react';
import { StyleSheet, type ViewProps } from 'react-native';
import { type Route, TabBar, type TabBarProps, TabView, type TabViewProps } from 'react-native-tab-view';
import { PageShown } from '@/core/navigation/shownAgain';
import { windowHeight, windowWidth } from '../dimensions';
import { color } from '../theme';

export interface TabPagesProps<Page extends Route> extends Partial<TabViewProps<Page>> {
  routes: Page[];
  renderScene: TabViewProps<Page>['renderScene'];
  /** The shown page, for a holder that decides it. Without it the view keeps its own, starting at 0. */
  index?: number;
  bar?: Partial<TabBarProps<Page>>;
}

const initialLayout = { width: windowWidth, height: windowHeight };

/**
 * A covered screen can be laid out with no width, and a `TabView` without width unmounts its unselected pages.
 * It has no setting for that, so such a layout is held back from its root view.
 */
function SteadyTabView<Page extends Route>(props: TabViewProps<Page>) {
  const root: ReactElement<ViewProps> = TabView(props);
  return cloneElement(root, {
    onLayout(event) {
      if (event.nativeEvent.layout.width > 0) root.props.onLayout?.(event);
    },
  });
}

/** Swipeable pages under a flat white bar: what every tab view of the app stands on. */
export function TabPages<Page extends Route>(props: TabPagesProps<Page>) {
  const { routes, renderScene, index, onIndexChange, bar, ...view } = props;
  const [ownIndex, setOwnIndex] = useState(0);
  const isShown = use(PageShown);
  const shownIndex = index ?? ownIndex;
  return (
    <SteadyTabView
      navigationState={{ index: shownIndex, routes }}
      renderScene={(scene) => (
        <PageShown value={isShown && scene.route.key === routes[shownIndex]?.key}>{renderScene(scene)}</PageShown>
      )}
      onIndexChange={(next) => {
        setOwnIndex(next);
        onIndexChange?.(next);
      }}
      initialLayout={initialLayout}
      renderTabBar={(props) => <TabBar {...props} {...bar} style={[styles.bar, bar?.style]} />}
      {...view}
    />
  );
}

const styles = StyleSheet.create({
  bar: { backgroundColor: color.background.blockBg, elevation: 0, shadowOpacity: 0, boxShadow: 'none' },
});
