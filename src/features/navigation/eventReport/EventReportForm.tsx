/*
 * Collects an in-transit event and uploads it with photos and the current position. The chosen
 * event and reason are mirrored in component state, which decides whether the reason field shows
 * and which hints appear, while photo slots live in the abnormalEvents store. Pressing the button
 * runs prepare, which joins the photos, the form's values and a fresh position into one report for
 * insertEventReport. Once the sending is done, the page goes back.
 */
import { useRef, useState } from 'react';
import type { EnumRecord } from '@/core/enums';
import { useUser } from '@/core/hooks/useUser';
import type { LocationFix } from '@/core/location/AMapGeolocation';
import { smartGoBack } from '@/core/navigation/goBack';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { useSend } from '@/core/send/useSend';
import { useModel } from '@/core/store/hooks';
import { reloadOrder } from '@/features/tasks/model';
import { ORDER_MISSING } from '@/features/tasks/rules';
import type { FormFieldItem } from '@/forms/FormFieldItem';
import { QuickForm, type QuickFormHandle } from '@/forms/QuickForm';
import { getUploadedAmount, getUploadedIdxArray, setUploadDoneState } from '@/forms/uploadedIdx';
import { toast } from '@/platform/toast';
import { insertEventReport } from '../api';
import { positionOfFix } from '../rules';
import type { AbnormalEventReport } from '../types';
import { abnormalEvents } from './model';
import { eventTypeOptions, hintsFor, isClockInEvent, MAX_PHOTOS, reasonOptions, reportContentOf } from './rules';

interface Values {
  /**
   * A select field holds its choice in an array even when there is only one, so readers take
   * element 0.
   */
  eventType: [string];
  /**
   * Optional because the field is hidden unless the event is a clock-in one.
   */
  reasonType?: [string];
  reportContent: string;
}

interface Props {
  eventTypes?: readonly EnumRecord[];
  sourceType: number;
  getCurrentLocation(): Promise<LocationFix | undefined>;
}

export function EventReportForm({ eventTypes, sourceType, getCurrentLocation }: Props) {
  const form = useRef<QuickFormHandle<Values>>(null);
  const navigation = useAppNavigation();
  const user = useUser();
  const { orderId, uploadedIdx } = useModel(abnormalEvents, (state) => state);
  const [eventName, setEventName] = useState('');
  const [reason, setReason] = useState('');
  const { placeholder, photoTip } = hintsFor(reason);

  // Builds the report, or gives undefined when there is nothing fit to send: no form values, no
  // order or no position. The last two warn the driver here. The photo slots are read before the
  // first await, so a store emptied during the waits does not change the list already taken.
  async function prepare(): Promise<AbnormalEventReport | undefined> {
    // Leaving the form empties the store.
    const reportImageList = getUploadedIdxArray(abnormalEvents.getState().uploadedIdx);
    const values = await form.current?.getValues();
    if (!values) return undefined;
    if (!orderId) {
      toast.warning(ORDER_MISSING);
      return undefined;
    }
    // A rejected search and one that finds nothing are treated alike, so both end in the same
    // warning.
    const fix = await getCurrentLocation().catch(() => undefined);
    if (!fix) {
      toast.warning('定位失败，请检查手机网络及定位功能是否正常');
      return undefined;
    }
    return {
      orderId,
      reportType: values.eventType[0],
      reportContent: reportContentOf(values.reasonType?.[0], values.reportContent),
      reportImageList,
      empId: user?.loginName,
      reportSource: 'APP',
      ...positionOfFix(fix),
      sourceType,
    };
  }

  // The order tells neither who has reported an event nor with which photos, so nothing shows that it was this one.
  const [submit, submitting] = useSend(insertEventReport, {
    prepare,
    about: orderId,
    // Leaves the position and its address out of the entries: they are sought anew on each submit
    // and are not something the driver filled in.
    entriesOf: ({ lat, lon, reportAddress, ...entries }) => entries,
    reread: reloadOrder,
    onDone: () => smartGoBack(navigation),
  });

  const fields: FormFieldItem<Values>[] = [
    {
      type: 'select',
      name: 'eventType',
      label: '事件类型',
      placeholder: '请选择事件',
      options: eventTypeOptions(eventTypes),
      rules: { required: '请选择事件类型' },
      // The option's value is the record's name, which is what isClockInEvent compares.
      onOk([name]) {
        setEventName(String(name));
        // Without this, the hints of a reason chosen earlier would stay on screen after its field
        // is hidden, such as the request for a screenshot under 系统异常.
        if (!isClockInEvent(String(name))) setReason('');
      },
    },
    {
      type: 'select',
      name: 'reasonType',
      label: '原因类型',
      placeholder: '请选择原因',
      options: reasonOptions,
      rules: { required: '请选择原因类型' },
      hide: !isClockInEvent(eventName),
      onOk([chosen]) {
        setReason(String(chosen));
      },
    },
    { type: 'textarea', name: 'reportContent', label: '事件描述', placeholder, maxLength: 200 },
    {
      type: 'upload',
      mode: 'multi',
      name: 'annex',
      title: '照片',
      tips: photoTip,
      limit: MAX_PHOTOS,
      newOptions: { onlyCamera: true },
      rules: { required: '照片不能为空' },
      uploadedAmount: getUploadedAmount(uploadedIdx),
      uploadedValues: getUploadedIdxArray(uploadedIdx),
      onSourceUrlIdx: setUploadDoneState(abnormalEvents.setPhotoSlot),
    },
  ];

  return <QuickForm ref={form} data={fields} buttons={[{ label: '上传', loading: submitting, onPress: submit }]} />;
}
