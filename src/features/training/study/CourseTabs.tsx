/*
 * Draws two tabs for a course: its introduction, handed in as a prop, and the names of those
 * studying it, read from the training model. The tab list is exported because the reading screen
 * shows the same titles outside its drawer.
 */
import { StyleSheet } from 'react-native';
import { ScrollView } from '@/components/ScrollView';
import { Text } from '@/components/Text';
import { TabPages } from '@/components/tabs/TabPages';
import { size } from '@/components/theme';
import { useModel } from '@/core/store/hooks';
import { training } from '../course/model';

/**
 * The scene renderer compares the key with "people" and shows the introduction for anything else,
 * so a renamed key has to change there too.
 */
export const COURSE_TABS = [
  { key: 'intro', title: '课程介绍' },
  { key: 'people', title: '学习人员' },
];

function People() {
  // useCourse resets this list together with the course record when a course is opened.
  const names = useModel(training, (state) => state.studyDriverList);
  return (
    <ScrollView contentContainerStyle={styles.people}>
      {names.map((name, position) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two people may share a name
        <Text key={position} style={styles.person}>
          {name}
        </Text>
      ))}
    </ScrollView>
  );
}

export function CourseTabs({ intro }: { intro?: string | null }) {
  return (
    <TabPages
      routes={COURSE_TABS}
      renderScene={({ route }) =>
        route.key === 'people' ? (
          <People />
        ) : (
          <ScrollView>{intro ? <Text style={styles.intro}>{intro}</Text> : null}</ScrollView>
        )
      }
      commonOptions={{ labelStyle: styles.label }}
      bar={{ style: styles.bar, activeColor: '#000', inactiveColor: '#000', indicatorStyle: styles.indicator }}
    />
  );
}

/**
 * A width of 20% puts five names in a row before they wrap.
 */
const styles = StyleSheet.create({
  bar: { backgroundColor: '#f5f5f5' },
  label: { fontSize: size.main },
  indicator: { backgroundColor: '#000' },
  intro: { padding: 16, fontSize: size.minor, lineHeight: 22 },
  people: { flexDirection: 'row', flexWrap: 'wrap', paddingVertical: 8 },
  person: { width: '20%', paddingVertical: 8, fontSize: size.minor, textAlign: 'center' },
});
