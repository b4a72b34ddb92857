/*
 * Shows the inspections in one tab per entry of `TABS`, with a button for adding one. The badges
 * come from a query shared under `badgeQuery`, so `reloadAnnualList` can refresh them from
 * elsewhere.
 */
import { useQuery } from '@tanstack/react-query';
import { StyleSheet } from 'react-native';
import { ScreenRoot } from '@/components/ScreenRoot';
import { Tabs } from '@/components/tabs/Tabs';
import type { ScreenProps } from '@/core/navigation/types';
import { ButtonBar } from '../shared/ButtonBar';
import { ListComponent } from './ListComponent';
import { badgeQuery } from './queries';
import { ANNUAL_ORANGE, TABS } from './rules';

/**
 * Built once at module level, so a tab's component stays the same across renders. React would
 * treat a new function as another component type and lose the list's state.
 */
const PAGES = TABS.map((tab) => ({ ...tab, component: () => <ListComponent tab={tab} /> }));

export default function AnnualListScreen({ navigation }: ScreenProps<'AnnualList'>) {
  const { data: counts } = useQuery(badgeQuery);
  const add = () => navigation.navigate('AnnualDetail', { type: 'add' });
  return (
    <ScreenRoot title="车辆年审列表">
      <Tabs list={PAGES.map((page) => ({ ...page, badge: page.count && counts?.[page.count] }))} />
      <ButtonBar buttons={[{ title: '新增年审', style: styles.add, onPress: add }]} />
    </ScreenRoot>
  );
}

const styles = StyleSheet.create({ add: { backgroundColor: ANNUAL_ORANGE } });
