/*
 * Checks a participant in to an on-site course with a selfie and passes the details on to the
 * `WriteName` screen. The course comes from the scanned data in the route, while an earlier
 * check-in is looked up through the `training` model. If that finds a stored picture, the form
 * shows it and is locked. Submitting makes no check-in record here; it pushes the next screen with
 * the fields collected.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { FloatTemplateLayout } from '@/components/FloatTemplateLayout';
import { useBeforePaint } from '@/components/hooks/useBeforePaint';
import { LoadAgain } from '@/components/LoadAgain';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import { requireAnswers, useLookUp } from '@/core/hooks/useLookUp';
import { popToIfExistsElseNavigate } from '@/core/navigation/goBack';
import type { ScreenProps } from '@/core/navigation/types';
import { useLoading, useModel } from '@/core/store/hooks';
import type { FormFieldItem } from '@/forms/FormFieldItem';
import { QuickForm, type QuickFormHandle } from '@/forms/QuickForm';
import { finishedFileIds } from '@/media/finishedFileIds';
import { training } from '../course/model';

/**
 * The fixed part of the form field; `disabled` is added on each render, as it depends on the
 * lookup.
 */
const SELFIE: FormFieldItem<{ studyPic: string }> = {
  name: 'studyPic',
  label: '会场学习自拍照',
  type: 'upload',
  initValue: '',
  uploadNeedMark: true,
  newOptions: { cameraType: 'front' },
  rules: { required: '请上传会场学习自拍照' },
};

export default function CheckInScreen({ navigation, route }: ScreenProps<'CheckIn'>) {
  const { courseId, zoneCourseId, zoneCourseName, courseIntro } = route.params.scanData;
  // Takes the first stored picture, or '' when there is none, so the effect below compares plain
  // strings and runs just when the picture changes.
  const storedSelfie = useModel(training, ({ countInfo }) => finishedFileIds(countInfo.studyPic)[0] ?? '');
  // A stored picture is what counts as already checked in: it disables both the field and the
  // button.
  const recorded = storedSelfie !== '';
  const form = useRef<QuickFormHandle<{ studyPic: string }>>(null);

  // `countInfo` is shared through the model, so it is emptied for each new course. Otherwise the
  // selfie of the previous course would make this one look checked in until the lookup is
  // answered.
  useBeforePaint(() => training.update({ countInfo: {} }), [courseId, zoneCourseId]);
  const earlier = useLookUp(training.selectInfoById, { courseId, zoneCourseId, studyMode: 'OFFLINE' });
  // The stored picture arrives after the form is mounted, so it is written in through the form's
  // handle.
  useEffect(() => form.current?.setValue('studyPic', storedSelfie), [storedSelfie]);

  async function submit() {
    // Until the lookup is answered, an empty `storedSelfie` may just mean that the earlier
    // check-in is not known yet, so nothing is submitted before that.
    if (!requireAnswers(earlier)) return;
    const values = await form.current?.getValues();
    // Without values from the form there is nothing to pass on, and the user stays here.
    if (!values) return;
    // The form holds the picture as text, while `WriteName` gets the list of ids that
    // `finishedFileIds` draws from it. `OFFLINE` is the same mode the lookup above asks for.
    navigation.push('WriteName', {
      actionType: 'checkIn',
      courseId,
      zoneCourseId,
      studyPic: finishedFileIds(values.studyPic),
      studyMode: 'OFFLINE',
      studyStatus: 'FINISHED',
    });
  }

  return (
    <FloatTemplateLayout
      title="签到"
      loading={useLoading(training, 'selectInfoById')}
      backFun={() => popToIfExistsElseNavigate(navigation, 'Training')}
    >
      <LoadAgain lookUps={[earlier]} />
      <View style={styles.course}>
        <Text style={styles.name}>{zoneCourseName}</Text>
        <Text style={styles.heading}>内容简介</Text>
        <Text style={styles.intro}>{courseIntro}</Text>
      </View>
      <QuickForm
        ref={form}
        data={[{ ...SELFIE, disabled: recorded }]}
        buttons={[{ label: recorded ? '已签到' : '提交', disable: recorded, onPress: submit }]}
      />
    </FloatTemplateLayout>
  );
}

const styles = StyleSheet.create({
  course: { gap: 10, padding: 16 },
  name: { fontSize: size.H3, fontWeight: size.midWeight },
  heading: { fontSize: size.main, fontWeight: size.midWeight },
  intro: { fontSize: size.minor, lineHeight: 22, color: color.font.textTips },
});
