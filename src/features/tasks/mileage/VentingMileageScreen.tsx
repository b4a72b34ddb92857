/*
 * Collects two photos and the shortest mileage shown in them, and sends them together as the real
 * mileage of an empty run. The record handed over by the route and its look-up fill the form's
 * initial values. The form is keyed by the status of that reading, so a change of status mounts it
 * anew with the record as it then stands. The submit button leads through useSend to prepare,
 * which fetches the values through the form's ref.
 */
import { useEffect, useRef } from 'react';
import { Keyboard } from 'react-native';
import { LoadAgain } from '@/components/LoadAgain';
import { ScreenRoot } from '@/components/ScreenRoot';
import { Text } from '@/components/Text';
import { isPending, useHandedRecord } from '@/core/hooks/useLookUp';
import type { ScreenProps } from '@/core/navigation/types';
import { itsFiles } from '@/core/send/marks';
import { useSend } from '@/core/send/useSend';
import { addEmptyTrueMileage, selectEmptyTrueMileage } from '@/features/inspections/vehicleCheck/api';
import type { EmptyTrueMileage } from '@/features/inspections/vehicleCheck/types';
import type { FormFieldItem } from '@/forms/FormFieldItem';
import { QuickForm, type QuickFormHandle } from '@/forms/QuickForm';
import { trueMileageError } from './rules';

type Photo = 'emptyMileagePhoto1' | 'emptyMileagePhoto2';
type Values = Record<Photo | 'emptyTrueMileage', string>;

/**
 * A null must not reach the fields as the text "null", so it becomes the empty text. A stored 0
 * stays "0", which trueMileageError then refuses.
 */
function formItemData(record: EmptyTrueMileage, disabled: boolean): FormFieldItem<Values>[] {
  const photo = (name: Photo, label: string): FormFieldItem<Values> => ({
    name,
    label,
    type: 'singleUpload',
    uploadNeedMark: true,
    initValue: record[name] ?? '',
    disabled,
    rules: { required: '照片不能为空' },
  });
  return [
    photo('emptyMileagePhoto1', '请上传带详细时间、详细地址的车牌水印照片'),
    photo('emptyMileagePhoto2', '请上传高德货车导航带最短里程照片'),
    {
      name: 'emptyTrueMileage',
      label: '请输入图片内最短里程',
      placeholder: '请输入',
      keyboardType: 'numeric',
      extra: <Text>公里</Text>,
      initValue: String(record.emptyTrueMileage ?? ''),
      disabled,
      rules: { required: '请输入最短里程', validate: trueMileageError },
    },
  ];
}

/** The real mileage of a run without load, which must pass its audit before the driver may leave. */
export default function VentingMileageScreen({ navigation, route }: ScreenProps<'VentingMileage'>) {
  const { orderId, orderSectionId, businessType = 'EMPTY_BUSINESS', emptyTrueMileageData = {} } = route.params;
  const { record, reading } = useHandedRecord(emptyTrueMileageData, selectEmptyTrueMileage, { orderId });
  // An application that awaits its audit is only shown: its fields are disabled and the button is
  // hidden. A record without any audit status compares as undefined, so it stays open for entry.
  const readOnly = record.auditStatusEnum?.name === 'ORDER_WAIT';
  const form = useRef<QuickFormHandle<Values>>(null);

  // Android's back key hides the keyboard but leaves the input focused.
  useEffect(() => {
    const listener = Keyboard.addListener('keyboardDidHide', () => Keyboard.dismiss());
    // Without this, every visit to the screen would leave one more listener behind.
    return () => listener.remove();
  }, []);

  // Gives undefined instead of a body when no form is mounted or the form hands out no values.
  async function prepare() {
    const values = await form.current?.getValues();
    if (!values) return undefined;
    // What is left after the mileage is taken out are the two photos, which travel as one nested
    // object. A field added to Values would end up in there too, unless it is taken out here as
    // well.
    const { emptyTrueMileage, ...emptyMileagePictureId } = values;
    return { orderId, businessType, orderSectionId, emptyMileagePictureId, emptyTrueMileage };
  }

  const [submit, submitting] = useSend(addEmptyTrueMileage, {
    prepare,
    needs: [reading],
    about: orderId,
    mark: itsFiles(() => selectEmptyTrueMileage({ orderId })),
    tell: '确认成功',
    onDone: () => navigation.goBack(),
  });

  return (
    <ScreenRoot title="真实里程确认" loading={isPending(reading)}>
      <LoadAgain lookUps={[reading]} />
      <QuickForm
        key={reading.status}
        ref={form}
        layout="vertical"
        data={formItemData(record, readOnly)}
        buttons={[{ label: '提交', hide: readOnly, loading: submitting, freezeTime: 1, onPress: submit }]}
      />
    </ScreenRoot>
  );
}
