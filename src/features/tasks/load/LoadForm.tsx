/*
 * Builds one form out of the plate and three fields for each segment: line, weight and photo.
 * Field names end in the segment's seq, and loadEntries finds the values again by the same names.
 * Typing a weight switches on the checks of that segment alone.
 */
import { useRef, useState } from 'react';
import { Text } from '@/components/Text';
import type { FormFieldItem } from '@/forms/FormFieldItem';
import { QuickForm, type QuickFormHandle } from '@/forms/QuickForm';
import type { LoadEntry, LoadSegment } from '../types';
import { type LoadValues, loadEntries, weightError } from './rules';

/** For a locked row, which the driver cannot fill in when the server has left it empty. */
const requiredIf = (value: string | null | undefined, message: string) => ({ required: value ? message : false });

/** `weighed`: the driver has typed a weight. One that came from the server is not checked and needs no photo. */
function segmentFields(
  { seq, lineName, totalWeight, loadImage }: LoadSegment,
  weighed: boolean,
  onWeight: (text: string) => void,
): FormFieldItem<LoadValues>[] {
  // Segment 2 yields lineName_2, totalWeight_2 and loadImage_2; a repeated seq would make two
  // segments share their fields.
  return [
    {
      name: `lineName_${seq}`,
      label: '分段线路',
      initValue: lineName ?? '',
      disabled: true,
      rules: requiredIf(lineName, '请填写线路'),
    },
    {
      name: `totalWeight_${seq}`,
      label: '总重量',
      initValue: String(totalWeight ?? ''),
      placeholder: '请输入总重量',
      keyboardType: 'numeric',
      extra: <Text>吨</Text>,
      warn: '说明：请拍摄车辆在高速入口称重照片',
      rules: {
        required: weighed && '请输入总重量',
        // An untouched weight passes even if it breaks the pattern, so old data cannot block the
        // saving of other segments.
        validate: (weight: string) => (weighed ? weightError(weight) : undefined),
      },
      onChangeText: onWeight,
    },
    {
      name: `loadImage_${seq}`,
      type: 'singleUpload',
      label: '载重照片',
      initValue: loadImage ?? '',
      placeholder: '请上传载重照片',
      uploadNeedMark: true,
      rules: { required: weighed && '请上传载重照片' },
    },
  ];
}

interface Props {
  carId?: string;
  segments: readonly LoadSegment[];
  saving: boolean;
  onSave: (entries: LoadEntry[]) => unknown;
}

export function LoadForm({ carId, segments, saving, onSave }: Props) {
  const form = useRef<QuickFormHandle<LoadValues>>(null);
  // Keyed by seq. Typing 12.5 for segment 2 sets its entry to true, which makes weight and photo
  // required; clearing the text sets it back to false, and both are optional again.
  const [weighed, setWeighed] = useState<Record<number, boolean>>({});

  // Without values from the form, nothing is handed to onSave.
  async function save() {
    const values = await form.current?.getValues();
    if (values) onSave(loadEntries(segments, values));
  }

  // Rebuilt on each render, so a change in weighed reaches the rules at once.
  const fields: FormFieldItem<LoadValues>[] = [
    {
      name: 'carId',
      label: '车牌号',
      initValue: carId,
      placeholder: '请输入车牌号',
      disabled: true,
      rules: requiredIf(carId, '请输入车牌号'),
    },
    ...segments.flatMap((segment) =>
      segmentFields(segment, weighed[segment.seq] ?? false, (text) =>
        setWeighed((before) => ({ ...before, [segment.seq]: text !== '' })),
      ),
    ),
  ];
  return <QuickForm ref={form} data={fields} buttons={[{ label: '确定', loading: saving, onPress: save }]} />;
}
