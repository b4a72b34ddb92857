/*
 * Draws one row of a course list as a card, with one component for online courses and one for
 * on-site courses. The row itself decides where a press leads and which tag appears. The on-site
 * card also shares data through the `training` model, and its handlers write there before they
 * navigate, so the values are in place when the next screen opens.
 */
import { StyleSheet, View } from 'react-native';
import { List } from '@/components/list/List';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { training } from '../course/model';
import type { CourseRow, SceneCourseRow } from '../course/types';
import { isFinished } from '../study/rules';

/**
 * Ties an evaluation status to its button, its tag and the params for `TrainingCommit`. The `type`
 * in `params` is also what a row's status is matched against, so the two must stay equal.
 */
const EVALUATION_STATES = [
  {
    params: { type: 'WAIT_EVALUATE', fromWhichPage: 'training' },
    button: '去评价',
    look: { tag: '待评价', tagColor: color.theme, tagTextColor: color.font.textInBg },
  },
  {
    params: { type: 'FINISH_EVALUATE' },
    button: '查看评价',
    look: { tag: '已评价', tagColor: color.background.blockBg, tagTextColor: '#333' },
  },
] as const;

export function OnlineCourseCard({ row }: { row: CourseRow }) {
  const navigation = useAppNavigation();
  // Both targets get the same params: a course with at least one video opens `TrainingDetail`, one
  // with an empty or missing list opens `Material`.
  const params = { courseId: row.courseId, type: 'headquarter', title: row.courseName };
  return (
    <View>
      <Text style={styles.time}>{row.createTime}</Text>
      <List.ImageItem
        tag={isFinished(row) ? '已完成' : null}
        title={row.courseName}
        desc={row.courseIntro}
        extra={`完成学习截止时间: ${row.finishDeadline ?? ''}`}
        onPress={() => navigation.push(row.courseVideo?.length ? 'TrainingDetail' : 'Material', params)}
      />
    </View>
  );
}

export function OnSiteCourseCard({ row }: { row: SceneCourseRow }) {
  const navigation = useAppNavigation();
  const { courseInfoId } = row;
  const title = row.zoneCourseName ?? '';
  // A row with no status, or with another one, finds nothing here and gets neither button nor tag.
  const state = EVALUATION_STATES.find(({ params }) => params.type === row.evaluateStatus?.name);
  const button = state && {
    label: state.button,
    onPress() {
      // The input fields are shared by the on-site courses, so what was entered for one is emptied
      // before another is opened.
      training.update({ inputScore: [], inputContent: '' });
      navigation.navigate('TrainingCommit', { courseInfoId, title, ...state.params });
    },
  };

  function openDetails() {
    // The title travels through the model here, since the params of `LocalTrainingDetail` carry
    // just the id and the type.
    training.update({ needEvaluateId: courseInfoId, needEvaluateTitle: title });
    navigation.push('LocalTrainingDetail', { courseInfoId, type: 'headquarter' });
  }

  return (
    <View>
      <Text style={styles.time}>{row.createTime}</Text>
      <List.ImageItem
        {...state?.look}
        title={title}
        desc={`主讲人：${row.speakName ?? ''}`}
        extra={`培训时间：${row.courseStartTime ?? ''}-${row.courseEndTime ?? ''}`}
        btn={button}
        onPress={openDetails}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  time: { paddingTop: 12, paddingBottom: 4, fontSize: size.tips, textAlign: 'center', color: color.font.textTips },
});
