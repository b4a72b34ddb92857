/*
 * Holds the ongoing and the finished orders as two tabs, with the tab bar placed in the header
 * instead of a title. One index drives both the header buttons and the pages, so a press and a
 * page change stay in step. On mount it also requests the enum values, the task notice and the
 * driver's fleet, without waiting for any of them.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Pressable } from '@/components/kit/Pressable';
import { ScreenRoot } from '@/components/ScreenRoot';
import { Text } from '@/components/Text';
import { TabPages } from '@/components/tabs/TabPages';
import { color, size } from '@/components/theme';
import { basicData } from '@/core/models/basicData';
import { notification } from '@/features/workbench/notices/model';
import { finishTask, mineTask } from '../model';
import { FinishedTask } from './FinishedTask';
import { Ongoingtask } from './Ongoingtask';

const ENUM_CODES = '40400, 40600, 40700, 40500, 40600, 12300, 40200, 21300, 42500, 19100, 48700, 65000';

const TABS = [
  { key: 'ongoing', title: '待完成', Scene: Ongoingtask },
  { key: 'finished', title: '已完成', Scene: FinishedTask },
];

export default function MineTaskScreen() {
  const [index, setIndex] = useState(0);

  useEffect(() => {
    void basicData.selectEnumsByCode({ codes: ENUM_CODES });
    // Ongoingtask shows the result: its announcement reads the same notification model.
    void notification.getQueryModule({ module: '我的任务', hasModal: true });
    // The request layer reports a failure, and nothing here shows the fleet.
    mineTask.selectDriverToFleet().catch(() => {});
    // The finishTask model also serves the ongoing tab, so its paging is reset here even if the
    // finished tab was never opened.
    return () => void finishTask.resetPaging();
  }, []);

  const tabBar = (
    <View role="tablist" style={styles.bar}>
      {TABS.map(({ key, title }, position) => (
        <Pressable
          key={key}
          role="tab"
          aria-label={title}
          aria-selected={position === index}
          onPress={() => setIndex(position)}
          style={styles.tab}
        >
          <Text style={position === index ? styles.shownLabel : styles.label}>{title}</Text>
          {position === index ? <View style={styles.indicator} /> : null}
        </Pressable>
      ))}
    </View>
  );

  // The pages draw no tab bar of their own, as the header has it. Each scene is told whether it is
  // the shown one, and both hold back their loading until they are; a scene that stays mounted in
  // the background would otherwise load as well.
  return (
    <ScreenRoot title={tabBar} headerStyle={styles.header}>
      <TabPages
        lazy
        routes={TABS}
        index={index}
        onIndexChange={setIndex}
        renderTabBar={() => null}
        renderScene={({ route: { key, Scene } }) => <Scene shown={key === TABS[index]?.key} />}
      />
    </ScreenRoot>
  );
}

const styles = StyleSheet.create({
  header: { backgroundColor: color.background.blockBg },
  bar: { flexDirection: 'row' },
  tab: { width: 96, height: 44, alignItems: 'center', justifyContent: 'center' },
  label: { color: color.font.textTips },
  shownLabel: { fontWeight: size.midWeight },
  indicator: { position: 'absolute', bottom: 2, width: 24, height: 3, borderRadius: 2, backgroundColor: color.theme },
});
