/*
 * Draws the driver's bottom bar from the navigator's own state: the routes give the buttons, and
 * the index tells which one is selected. A press goes out as an event first and changes the tab
 * only if no listener prevents it. The bar also runs the home reloads, passing them the selected
 * index, and shows a count from the task model on one tab.
 */
import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { StyleSheet, View } from 'react-native';
import { Badge, isCounted } from '@/components/cards/Badge';
import { Icons } from '@/components/Icons';
import { Pressable } from '@/components/kit/Pressable';
import { Text } from '@/components/Text';
import { color, size, themeVars } from '@/components/theme';
import { useModel } from '@/core/store/hooks';
import { mineTask } from '@/features/tasks/model';
import { mineBlue, mineGary, taskBlue, taskGray, workbenchBlue, workbenchGray } from '@/icons/tabBar';
import { useHomeReloads } from './useHomeReloads';

/**
 * The keys must equal the route names that HomePage gives its tabs. A name without an entry yields
 * no picture instead of throwing.
 */
const ICONS: Record<string, { selected: string; idle: string }> = {
  任务: { selected: taskBlue, idle: taskGray },
  工作台: { selected: workbenchBlue, idle: workbenchGray },
  我的: { selected: mineBlue, idle: mineGary },
};

/**
 * Leaves out the space under the tabs, which the bar adds to its height.
 */
const TAB_HEIGHT = 70;

export function MyTabBar({ state, navigation, insets }: BottomTabBarProps) {
  useHomeReloads(state.index);
  const taskCount = useModel(mineTask, (tasks) => tasks.dropByDriverQuantityCount);
  // Without a bottom inset the padding is 16 and the bar is 86 high; an inset of 34 makes it 104.
  const paddingBottom = Math.max(insets.bottom, 16);

  return (
    <View style={[styles.bar, { paddingBottom, height: TAB_HEIGHT + paddingBottom }]}>
      {state.routes.map(({ key, name }, index) => {
        const selected = index === state.index;
        function press() {
          // A press on the selected tab is emitted too, so its screen can react, though no
          // navigation follows.
          const { defaultPrevented } = navigation.emit({ type: 'tabPress', target: key, canPreventDefault: true });
          if (!selected && !defaultPrevented) navigation.navigate(name);
        }
        return (
          <Pressable
            key={key}
            role="button"
            aria-label={name}
            aria-selected={selected}
            onPress={press}
            onLongPress={() => navigation.emit({ type: 'tabLongPress', target: key })}
            style={styles.tab}
          >
            <Icons xml={ICONS[name]?.[selected ? 'selected' : 'idle']} size={20} />
            <Text style={[styles.label, selected && styles.selected]}>{name}</Text>
            {name === '任务' && isCounted(taskCount) ? (
              <View style={styles.badgeAnchor}>
                <Badge number={taskCount} style={styles.badge} />
              </View>
            ) : null}
          </Pressable>
        );
      })}
    </View>
  );
}

/**
 * The badge's anchor is positioned absolutely, so a count that appears doesn't shift the icon and
 * label.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    borderTopWidth: size.hairlineWidth,
    borderTopColor: color.border.split,
    backgroundColor: color.background.pageBg,
  },
  tab: { flex: 1, height: TAB_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  label: { marginTop: 6, fontSize: themeVars.smallPx, color: themeVars.gray },
  selected: { color: themeVars.blue },
  badgeAnchor: { position: 'absolute', width: 35, height: 35 },
  badge: { top: -8, right: -6 },
});
