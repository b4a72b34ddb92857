/*
 * Lets a driver correct the drivers and trailers of an order. The form holds labelled choices;
 * `prepare` reduces them to ids and numbers and has `dispatchChanges` compare them with the order.
 * The changes come back sorted by how they were obtained, by QR code, by recognised picture or by
 * hand, and `useSendChanges` sends them. That sorting also decides which screen follows.
 */
import { useLayoutEffect, useRef } from 'react';
import { ScreenRoot } from '@/components/ScreenRoot';
import { HeaderBack } from '@/components/standardHeader';
import { Text } from '@/components/Text';
import { useDebounced } from '@/core/hooks/useDebounced';
import { useEvent } from '@/core/hooks/useEvent';
import { basicData } from '@/core/models/basicData';
import type { ScreenProps } from '@/core/navigation/types';
import { useLoading, useModel } from '@/core/store/hooks';
import type { FormFieldItem } from '@/forms/FormFieldItem';
import { QuickForm, type QuickFormHandle } from '@/forms/QuickForm';
import type { LabelledValue, SearchValue } from '@/forms/widgets/search/SearchBar';
import { toast } from '@/platform/toast';
import { mineTask } from '../model';
import { scheduleOf } from '../rules';
import { useScreenOrder, withOrder } from '../shared/withOrder';
import { dispatchChanges, trailerSlotsOf } from './rules';
import { useSendChanges } from './useSendChanges';
import { useTrailerFields } from './useTrailerFields';

const AUDIT_WARNING = '手动修改请及时联系调度审核，图片识别的无需调度审核！';

/**
 * A labelled choice gives its key and a bare value gives itself. Null and undefined both end up as
 * an empty string, so an emptied field is still a definite value for the comparison.
 */
const keyOf = (choice: SearchValue | undefined) => (typeof choice === 'object' ? choice?.key : choice) ?? '';

function ChangeDriverInfoScreen({ route, navigation }: ScreenProps<'ChangeDriverInfo'>) {
  const form = useRef<QuickFormHandle<Record<string, SearchValue>>>(null);
  const order = useScreenOrder();
  const drivers = useModel(basicData, (state) => state.driverList);
  const searching = useLoading(basicData, 'selectDriverList');
  const searchDrivers = useDebounced((id: string) => basicData.selectDriverList({ id }));
  // A trailer number that was read is written into the form through the ref, so the visible field
  // and the stored readings start out equal.
  const { fieldOf, readingsOf } = useTrailerFields((name, trailerNo) => form.current?.setValue(name, trailerNo));
  const slots = trailerSlotsOf(order);

  // Leaving brings back the confirmation dialog on the task screen, unless the route says with
  // `headerJump` that the driver didn't come from there.
  const cancel = useEvent(() => {
    navigation.goBack();
    if (!route.params?.headerJump) mineTask.update({ confirmModalVisible: true });
  });
  // Replaces the header's back button so that it takes the same way out as the form's cancel
  // button. A layout effect does this before the screen is painted.
  useLayoutEffect(() => {
    navigation.setOptions({ headerLeft: () => <HeaderBack onPress={cancel} /> });
  }, [navigation, cancel]);

  // Returns undefined when there is nothing to send: no form values, no order id, or no difference
  // from the order.
  async function prepare() {
    const values = await form.current?.getValues();
    if (!values || !order.id) return undefined;
    // The driver fields are named after the name they show, but their key is the driver's id. For
    // a trailer both the readings and the number now shown are passed, as the number may have been
    // edited after it was read.
    const changes = dispatchChanges(order, {
      driverFirstId: keyOf(values.driverFirstName),
      driverSecondId: keyOf(values.driverSecondName),
      trailers: slots.map((slot) => ({ slot, readings: readingsOf(slot), shown: String(keyOf(values[slot.name])) })),
    });
    if (Object.values(changes).every((records) => records.length === 0)) {
      toast.warning('未有数据更新');
      return undefined;
    }
    return changes;
  }
  // One change by code or picture is enough to go to the task list; changes made only by hand lead
  // back to the previous screen.
  const [submit, submitting] = useSendChanges(order.id, prepare, ({ byQr, byOcr }) => {
    if (byQr.length + byOcr.length > 0) navigation.navigate('NewMineTask');
    else navigation.goBack();
  });

  // Starts with the order's driver, or empty if it has none, and is locked once the transport has
  // finished. `labelInValue` makes the field hold id and name together, which `keyOf` relies on.
  const driverField = (
    name: 'driverFirstName' | 'driverSecondName',
    label: string,
    id?: string | null,
    driverName?: string | null,
  ): FormFieldItem => ({
    type: 'searchBar',
    name,
    label,
    labelInValue: true,
    initValue: id ? { key: id, label: driverName ?? '' } : '',
    disabled: Boolean(order.transportFinishTime),
    options: drivers,
    loading: searching,
    // An empty search on focus offers a list before anything is typed.
    onFocus: () => searchDrivers(''),
    onChangeText: searchDrivers,
    // A row goes on with the employee code and the fleet; the field shows the name alone.
    onSelected: (row: LabelledValue) => form.current?.setValue(name, { key: row.key, label: row.label.split('-')[0] }),
  });

  return (
    <ScreenRoot noHeader>
      <QuickForm
        ref={form}
        data={[
          { name: 'id', label: '任务号', initValue: order.id, disabled: true },
          {
            name: 'planScheduleName',
            label: '计划线路',
            type: 'custom',
            render: () => <Text>{scheduleOf(order)}</Text>,
          },
          { name: 'carId', label: '车牌号', initValue: order.carId, disabled: true },
          driverField('driverFirstName', '主驾', order.driverFirstId, order.driverFirstName),
          driverField('driverSecondName', '副驾', order.driverSecondId, order.driverSecondName),
          ...slots.map((slot) => ({ ...fieldOf(slot), warn: slot.saveKey ? undefined : AUDIT_WARNING })),
        ]}
        buttons={[
          { label: '返回', type: 'cancel', onPress: cancel },
          { label: '确定', loading: submitting, onPress: submit },
        ]}
      />
    </ScreenRoot>
  );
}

export default withOrder(ChangeDriverInfoScreen, () => ({ noHeader: true }));
