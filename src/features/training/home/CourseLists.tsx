/*
 * Shows the courses in three tabs, each a paged list whose rows and totals live in the `training`
 * model, while the open tab is local state. Two signals from elsewhere reload the on-site list:
 * the route param `refreshEvaluateTab`, which also opens its tab, and the model flag
 * `refreshEvaluatePage`, which waits until that tab is open. Each signal is switched off once
 * handled, so that raising it again is seen as a change.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { TulvFlatList, type TulvFlatListHandle } from '@/components/paging/TulvFlatList';
import { TabPages } from '@/components/tabs/TabPages';
import { color, size } from '@/components/theme';
import type { ScreenProps } from '@/core/navigation/types';
import { useModel } from '@/core/store/hooks';
import { training } from '../course/model';
import type { CourseListLabel, CourseRow, SceneCourseRow } from '../course/types';
import { OnlineCourseCard, OnSiteCourseCard } from './CourseCards';

/**
 * The position of `localTraining` among the routes below; reordering the tabs means changing this
 * too.
 */
const ON_SITE_TAB = 2;

/**
 * A count of 3 gives `待学习（3）`; 0 leaves the bare title.
 */
const counted = (title: string, count: number) => (count ? `${title}（${count}）` : title);

export function CourseLists({ navigation, route }: ScreenProps<'Training'>) {
  const refreshEvaluateTab = route.params?.refreshEvaluateTab;
  const { unfinishList, finishList, localTrainingList, total, refreshEvaluatePage } = useModel(
    training,
    ({ unfinishList, finishList, localTrainingList, total, refreshEvaluatePage }) => ({
      unfinishList,
      finishList,
      localTrainingList,
      total,
      refreshEvaluatePage,
    }),
  );
  // Covers a first mount with the param already set, so that the first tab does not show for a
  // moment. The effect below covers a screen that is already mounted.
  const [index, setIndex] = useState(refreshEvaluateTab ? ON_SITE_TAB : 0);
  // Empty until the on-site list is mounted, which the lazy tabs may put off, hence the `?.` at
  // each use.
  const onSiteList = useRef<TulvFlatListHandle<SceneCourseRow>>(null);

  useEffect(() => {
    // Setting the param back to false runs this effect once more, and that run ends here.
    if (!refreshEvaluateTab) return;
    setIndex(ON_SITE_TAB);
    void onSiteList.current?.executeRefreshAction();
    // Taken back, so that the next check-in is noticed as well.
    navigation.setParams({ refreshEvaluateTab: false });
  }, [refreshEvaluateTab, navigation]);

  // `index` is a dependency because the flag may be raised while another tab is open: it then
  // stays set, and switching to the on-site tab runs the effect again and does the reload.
  useEffect(() => {
    if (!refreshEvaluatePage || index !== ON_SITE_TAB) return;
    void onSiteList.current?.executeRefreshAction();
    // Without this, each later switch to the tab would reload the list again.
    training.update({ refreshEvaluatePage: false });
  }, [refreshEvaluatePage, index]);

  // The label is both the key of the tab and part of each query, so the model can tell which list
  // is being fetched.
  function renderList(label: CourseListLabel) {
    if (label === 'localTraining') {
      return (
        <TulvFlatList<SceneCourseRow>
          ref={onSiteList}
          dataSource={localTrainingList}
          total={total.localTraining}
          onFetch={(query) => training.selectScenePage({ ...query, label })}
          keyExtractor={(row) => row.courseInfoId}
          renderItem={({ item }) => <OnSiteCourseCard row={item} />}
        />
      );
    }
    // The two online lists share one effect and one card. Rows and total must be picked by the
    // same test, or a list would page by the other's total.
    const waiting = label === 'waitLearn';
    return (
      <TulvFlatList<CourseRow>
        dataSource={waiting ? unfinishList : finishList}
        total={waiting ? total.unfinish : total.finish}
        onFetch={(query) => training.selectExamResultPage({ ...query, label })}
        keyExtractor={(row) => row.courseId}
        renderItem={({ item }) => <OnlineCourseCard row={item} />}
      />
    );
  }

  return (
    <TabPages<{ key: CourseListLabel; title: string }>
      lazy
      index={index}
      onIndexChange={setIndex}
      routes={[
        { key: 'waitLearn', title: counted('待学习', total.unfinish) },
        { key: 'alreadyFinish', title: counted('已结束', total.finish) },
        { key: 'localTraining', title: '现场培训' },
      ]}
      renderScene={({ route: tab }) => renderList(tab.key)}
      commonOptions={{ labelStyle: styles.label }}
      bar={{
        activeColor: color.theme,
        inactiveColor: color.font.textMain,
        tabStyle: styles.tab,
        indicatorStyle: styles.indicator,
      }}
    />
  );
}

const styles = StyleSheet.create({
  tab: { paddingHorizontal: 0 },
  label: { fontSize: size.minor },
  indicator: { backgroundColor: color.theme },
});
