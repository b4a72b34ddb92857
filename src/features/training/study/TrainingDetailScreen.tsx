/*
 * Plays a video course and shows its tabs and, once it is finished or signed, its buttons.
 * useVideoStudy gets the record and openSignature from useCourse and hands back the props that tie
 * the player to the study count. The signature button here is only a sign of the state, for the
 * study hook itself opens the signature when the video has been watched.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoadAgain } from '@/components/LoadAgain';
import { QelButton } from '@/components/QelButton';
import { ScreenRoot } from '@/components/ScreenRoot';
import { color } from '@/components/theme';
import { VideoPlayer } from '@/components/video/VideoPlayer';
import { lostWithout } from '@/core/hooks/useLookUp';
import { globalModel } from '@/core/models/global';
import { users } from '@/core/models/users';
import type { ScreenProps } from '@/core/navigation/types';
import { useLoading, useModel } from '@/core/store/hooks';
import { training } from '../course/model';
import { AssessmentButton } from './AssessmentButton';
import { CourseTabs } from './CourseTabs';
import { isFinished, isSigned } from './rules';
import { useCourse } from './useCourse';
import { useVideoStudy } from './useVideoStudy';

export default function TrainingDetailScreen({ navigation, route }: ScreenProps<'TrainingDetail'>) {
  const { course, reading, assessmented, reload, openSignature, openAssessment } = useCourse(route.params, 'video');
  const { cacheRead, assessmentLocked, playerProps } = useVideoStudy(course, route.params, openSignature);
  // A reload runs selectById too, so the player is taken down for that time and mounted afresh
  // afterwards.
  const loading = useLoading(training, 'selectById');
  const token = useModel(globalModel, (state) => state.token);
  const identity = useModel(users, (state) => state.identity);
  // The player also waits for cacheRead, because its start position comes from the cached record.
  const video = course?.courseVideo?.[0];

  // Fetches the record again after an assessment. The reload also sets assessmented back to false,
  // so the effect does not go round in a loop.
  useEffect(() => {
    if (assessmented) reload();
  }, [assessmented, reload]);

  return (
    <ScreenRoot noHeader loading={loading}>
      <LoadAgain lookUps={[lostWithout(course, reading)]} />
      <View style={styles.page}>
        {video && cacheRead && !loading ? (
          <VideoPlayer
            {...playerProps}
            isHuaWei
            disableSeek
            videoFileId={video}
            navigation={navigation}
            token={token}
            identity={identity}
          />
        ) : null}
        <CourseTabs intro={course?.courseIntro} />
        {isFinished(course) || isSigned(course) ? (
          <View style={styles.buttons}>
            <QelButton disabled>已签名</QelButton>
            <AssessmentButton course={course} locked={assessmentLocked} onPress={openAssessment} />
          </View>
        ) : null}
      </View>
    </ScreenRoot>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: color.background.blockBg },
  buttons: { gap: 12, padding: 16 },
});
