/*
 * Sets up the sick leave and work injury applications, whose fields after the days are photo
 * groups. Uploads are written into a slot map of the driverAttendance model, and usePhotoGroup
 * turns that map into the file ids that serve both as the field's value and in the body to send.
 * Both tabs use the uploadedIdx slots for hospital records, so these must be cleared before the
 * other tab draws its form, as LeaveTabView does.
 */
import { useModel } from '@/core/store/hooks';
import type { PhotoSectionField } from '@/forms/FormFieldItem';
import { getUploadedIdxArray, setUploadDoneState } from '@/forms/uploadedIdx';
import { insertInjury, insertSick } from '../api';
import { driverAttendance } from '../model';
import { LeaveTabView } from './LeaveTabView';

/**
 * Keyed by the model field that holds each group's slots, so one key picks both the state to read
 * and the reducer that writes it.
 */
const PHOTO_GROUPS = {
  uploadedIdx: {
    name: 'annex',
    title: '*二甲及以上级别医院的就医记录',
    onSourceUrlIdx: setUploadDoneState(driverAttendance.updateUploadedIdxImmer),
  },
  reportUploadedIdx: {
    name: 'reportPhotos',
    title: '*工伤报备邮件截图',
    onSourceUrlIdx: setUploadDoneState(driverAttendance.updateReportUploadedIdxImmer),
  },
};

function usePhotoGroup(slotMap: keyof typeof PHOTO_GROUPS) {
  const fileIds = useModel(driverAttendance, (state) => getUploadedIdxArray(state[slotMap]));
  const field: PhotoSectionField = {
    ...PHOTO_GROUPS[slotMap],
    type: 'upload',
    mode: 'multi',
    limit: 5,
    minLimit: 1,
    uploadNeedMark: true,
    uploadedValues: fileIds,
    uploadedAmount: fileIds.length,
    rules: { required: '上传的照片数量不够，请补充' },
  };
  return [fileIds, field] as const;
}

export function SickLeaveTabView() {
  const [hospitalPhotos, hospitalField] = usePhotoGroup('uploadedIdx');
  return (
    <LeaveTabView
      applyType="SICK_LEAVE"
      formItems={() => [hospitalField]}
      send={insertSick}
      bodyOf={(period) => ({ ...period, hospitalPhotos })}
    />
  );
}

export function WorkInjuryTabView() {
  const [hospitalPhotos, hospitalField] = usePhotoGroup('uploadedIdx');
  const [reportPhotos, reportField] = usePhotoGroup('reportUploadedIdx');
  return (
    <LeaveTabView
      applyType="INJURY"
      formItems={() => [hospitalField, reportField]}
      lacksEvidence={hospitalPhotos.length === 0 || reportPhotos.length === 0}
      send={insertInjury}
      bodyOf={(period) => ({ ...period, hospitalPhotos, reportPhotos })}
    />
  );
}
