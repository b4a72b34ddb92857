/*
 * Shows a driver's cost reports and daily claims as two tabs under one header. The open tab, the
 * routes and the filter flags live in the `dailyReport` and `costApply` stores rather than in
 * component state, so the header button works by writing to whichever store belongs to the open
 * tab. Leaving the screen resets both filters, but not `tabIdx`.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { Icons } from '@/components/Icons';
import { ScreenRoot } from '@/components/ScreenRoot';
import { Text } from '@/components/Text';
import { TouchableOpacityEm } from '@/components/TouchableOpacityEm';
import { Tab } from '@/components/tabs/Tab';
import { color, size } from '@/components/theme';
import type { ScreenProps } from '@/core/navigation/types';
import { useLoading, useModel } from '@/core/store/hooks';
import { whiteBack } from '@/icons/arrows';
import { ScrollList } from '../../list/ScrollList';
import { costApply } from '../../report/model';
import { dailyReport } from '../model';
import { ClaimList } from './ClaimList';

/**
 * `rest` also begins a new look-up turn, so a claim still being fetched counts as outdated and no
 * longer opens its detail page.
 */
function leave() {
  void dailyReport.rest();
  dailyReport.resetState('queryData', 'modalVisible');
  costApply.resetState('queryData', 'filterVisible');
}

/** A driver's cost reports and daily claims. */
export default function DailyReportScreen({ navigation }: ScreenProps<'DailyReport'>) {
  const { tabIdx, routes, modalVisible } = useModel(dailyReport, (state) => state);
  const isLoading = useLoading(dailyReport, 'selectMobilePage', 'selectDailyCostApplyById');
  // `addListener` returns its own unsubscribe function, which the effect hands on as its clean-up.
  useEffect(() => navigation.addListener('beforeRemove', leave), [navigation]);

  function toggleFilter() {
    // Index 1 is the claims tab. The other store is read at the press, so the screen need not
    // subscribe to it.
    if (tabIdx === 1) dailyReport.update({ modalVisible: !modalVisible });
    else costApply.update({ filterVisible: !costApply.getState().filterVisible });
  }

  return (
    <ScreenRoot
      title={
        <Text role="heading" style={styles.title}>
          报销记录
        </Text>
      }
      loading={isLoading}
      barStyle="light-content"
      headerStyle={styles.header}
      headerLeft={
        <TouchableOpacityEm aria-label="返回" onPress={() => navigation.goBack()}>
          <Icons xml={whiteBack} size={18} />
        </TouchableOpacityEm>
      }
      headerRight={
        <TouchableOpacityEm aria-label="筛选" onPress={toggleFilter}>
          <Text style={styles.action}>筛选</Text>
        </TouchableOpacityEm>
      }
    >
      <Tab
        scenes={routes}
        tabOptions={{ index: tabIdx }}
        onIndexChange={(index) => dailyReport.update({ tabIdx: index })}
        renderScene={({ route }) => (route.key === 'first' ? <ScrollList sign={1} needFilter /> : <ClaimList />)}
      />
    </ScreenRoot>
  );
}

const styles = StyleSheet.create({
  header: { backgroundColor: color.background.templatePlaceholderBg },
  title: { fontSize: size.main, fontWeight: 'bold', color: color.font.textInBg },
  action: { fontSize: size.minor, color: color.font.textInBg },
});
