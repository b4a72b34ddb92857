/*
 * Shows the record of one on-site training as a read-only form. The looked-up record is first
 * narrowed to a course or null, and that one value decides both what is drawn, the form or the
 * empty list component, and whether the effect fills the form. The schema is built on each drawing
 * from the number of finished attachment files, so the photo field follows the record.
 */
import { useEffect } from 'react';
import { FloatTemplateLayout } from '@/components/FloatTemplateLayout';
import { ListEmptyComponent } from '@/components/list/ListEmptyComponent';
import { isPending, useLookUp } from '@/core/hooks/useLookUp';
import type { ScreenProps } from '@/core/navigation/types';
import { FR } from '@/forms/schema/TulvForm';
import type { XFormEntry, XFormSchema } from '@/forms/schema/types';
import { useXForm } from '@/forms/schema/useXForm';
import { finishedFileIds } from '@/media/finishedFileIds';
import { selectSceneDetailById } from '../course/api';
import type { SceneCourse } from '../course/types';

const line = (label: string): XFormEntry => ({ label, type: 'string', widgetName: 'input' });

/**
 * With no photos the upload field is hidden; with three it is shown, disabled, with a limit of 3.
 */
const schemaOf = (photoCount: number): XFormSchema => ({
  type: 'object',
  properties: {
    fleetName: line('举办单位'),
    zoneCourseName: line('培训名称'),
    courseStartTime: line('培训时间'),
    coursePlace: line('培训地点'),
    locationName: line('培训分拨'),
    speakName: line('主讲人'),
    recordName: line('记录人'),
    courseIntro: line('培训内容'),
    attachment: {
      label: '培训照片',
      type: 'array',
      widgetName: 'multiUpload',
      hidden: photoCount === 0,
      props: { disabled: true, limit: photoCount },
    },
  },
});

export default function LocalTrainingDetailScreen({ route }: ScreenProps<'LocalTrainingDetail'>) {
  const { courseInfoId } = route.params;
  const reading = useLookUp(selectSceneDetailById, { courseInfoId });
  // The back end also answers with a record that has no name, for none.
  const course = reading.data?.zoneCourseName ? reading.data : null;
  const form = useXForm<SceneCourse>();

  useEffect(() => {
    // Until a named record has arrived there is nothing to fill in.
    if (!course) return;
    // The form has a single field for the time, so both ends are joined into it: 09:00 and 11:00
    // become "09:00 - 11:00", and a missing end leaves "09:00 - ".
    const courseStartTime = `${course.courseStartTime ?? ''} - ${course.courseEndTime ?? ''}`;
    form.setValues({ ...course, courseStartTime });
  }, [course, form]);

  return (
    <FloatTemplateLayout title="培训详情" loading={isPending(reading)}>
      {course ? (
        <FR form={form} schema={schemaOf(finishedFileIds(course.attachment).length)} readOnly readOnlyVerticalLayout />
      ) : (
        <ListEmptyComponent load={reading} />
      )}
    </FloatTemplateLayout>
  );
}
