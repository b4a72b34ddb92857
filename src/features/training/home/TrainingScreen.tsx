/*
 * Switches between the course lists and the induction exams with a control in the header. Just the
 * chosen half is mounted, so changing over discards the local state of the other, such as its open
 * tab, while rows kept in the models survive. The scan button belongs to the courses and
 * disappears with them.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useMount } from '@/components/hooks/useMount';
import { Icons } from '@/components/Icons';
import { SegmentedControl } from '@/components/kit/SegmentedControl';
import { ScreenRoot } from '@/components/ScreenRoot';
import { TouchableOpacityEm } from '@/components/TouchableOpacityEm';
import { color } from '@/components/theme';
import { smartGoBack } from '@/core/navigation/goBack';
import type { ScreenProps } from '@/core/navigation/types';
import { requestAddressPermission } from '@/core/permissions';
import { scanBlack } from '@/icons/fields';
import { training } from '../course/model';
import { ExamList } from '../induction/ExamList';
import { CourseLists } from './CourseLists';

/**
 * Both the text shown and the value compared with `segment`, so it has to be the same constant
 * throughout.
 */
const COURSES = '培训';
const SEGMENTS = [COURSES, '考试培训'];

export default function TrainingScreen({ navigation, route }: ScreenProps<'Training'>) {
  const [segment, setSegment] = useState(COURSES);
  // Asked for on mount and not waited for; the screen draws whatever the outcome.
  useMount(() => void requestAddressPermission());

  // Navigates first and then clears the online lists and totals, so the next visit does not begin
  // with old rows. `localTrainingList` is not among the fields reset.
  function leave() {
    smartGoBack(navigation);
    training.resetState('finishList', 'unfinishList', 'total');
  }

  // Names `CheckIn` as the target route, whose screen reads its course from `scanData` in the
  // route params.
  const scanButton = (
    <TouchableOpacityEm
      aria-label="扫码签到"
      onPress={() => navigation.push('ScanCode', { type: 'CheckIn', targetRouteName: 'CheckIn' })}
    >
      <Icons xml={scanBlack} size={18} />
    </TouchableOpacityEm>
  );

  return (
    <ScreenRoot
      title={
        <SegmentedControl
          options={SEGMENTS}
          value={segment}
          onChange={setSegment}
          color={color.theme}
          style={styles.switch}
        />
      }
      headerRight={segment === COURSES ? scanButton : null}
      backFun={leave}
    >
      {segment === COURSES ? <CourseLists navigation={navigation} route={route} /> : <ExamList />}
    </ScreenRoot>
  );
}

const styles = StyleSheet.create({ switch: { width: 180 } });
