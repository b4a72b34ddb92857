/*
 * Lets a user read a PDF course, sign it and go on to its assessment. The course record flows from
 * useCourse into useReadingStudy, which counts the reading time and returns the countdown; record,
 * countdown and present time then give the signature button its label and state. In the other
 * direction, taps and page turns in the document go to noteActivity, which keeps the reader from
 * counting as idle.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Pressable } from '@/components/kit/Pressable';
import { LoadAgain } from '@/components/LoadAgain';
import { CloseIcon, NewDrawer } from '@/components/NewDrawer';
import { QelButton } from '@/components/QelButton';
import { ScreenRoot } from '@/components/ScreenRoot';
import { Text } from '@/components/Text';
import { color, common, size } from '@/components/theme';
import { isPending, lostWithout } from '@/core/hooks/useLookUp';
import type { ScreenProps } from '@/core/navigation/types';
import { AssessmentButton } from './AssessmentButton';
import { COURSE_TABS, CourseTabs } from './CourseTabs';
import { MaterialDocument } from './MaterialDocument';
import { signButtonOf } from './rules';
import { useCourse } from './useCourse';
import { useReadingStudy } from './useReadingStudy';

export default function MaterialScreen({ route }: ScreenProps<'Material'>) {
  const { course, reading, assessmented, openSignature, openAssessment } = useCourse(route.params, 'material');
  // The course is undefined until its record has loaded, and no time is counted until then.
  const { focused, countdown, noteActivity } = useReadingStudy(course, route.params.type);
  const [drawerOpen, setDrawerOpen] = useState(false);
  // Shared by the icon and the row of titles. The row is one press target, so tapping either title
  // toggles the drawer without choosing a tab.
  const toggleDrawer = () => setDrawerOpen((open) => !open);
  // The first file is the one shown. Without a file no document is mounted, but the buttons stay.
  const fileId = course?.courseFile?.[0]?.fileId;
  // The time is taken anew on each drawing. The study clock redraws the screen every second while
  // it counts, so a deadline that passes in the meantime shows on the button.
  const signButton = signButtonOf(course, { assessmented, countdown, now: dayjs() });

  return (
    <ScreenRoot title={route.params.title} loading={isPending(reading)}>
      <LoadAgain lookUps={[lostWithout(course, reading)]} />
      <View style={common.flex1}>
        {fileId ? <MaterialDocument fileId={fileId} onActivity={noteActivity} /> : null}
        <View style={styles.buttons}>
          <QelButton disabled={!signButton.enabled || !focused} onPress={openSignature}>
            {signButton.label}
          </QelButton>
          <AssessmentButton course={course} onPress={openAssessment} />
        </View>
      </View>
      <View style={styles.bar}>
        <CloseIcon closeIcon={toggleDrawer} />
        <Pressable role="button" aria-label="课程介绍和学习人员" style={styles.labels} onPress={toggleDrawer}>
          {COURSE_TABS.map(({ key, title }) => (
            <Text key={key} style={styles.label}>
              {title}
            </Text>
          ))}
        </Pressable>
      </View>
      <NewDrawer isOpen={drawerOpen} closeDrawer={() => setDrawerOpen(false)}>
        <CourseTabs intro={course?.courseIntro} />
      </NewDrawer>
    </ScreenRoot>
  );
}

/**
 * The buttons are placed absolutely, so they lie over the document and take no height from it.
 */
const styles = StyleSheet.create({
  buttons: { position: 'absolute', left: 40, right: 40, bottom: 16, gap: 12 },
  bar: { borderTopLeftRadius: 8, borderTopRightRadius: 8, backgroundColor: color.background.blockBg },
  labels: { flexDirection: 'row', paddingTop: 4, paddingBottom: 16 },
  label: { flex: 1, fontSize: size.main, textAlign: 'center' },
});
