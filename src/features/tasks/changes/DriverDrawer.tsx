/*
 * Offers a short form to replace the drivers on the order held in the task store. The order's
 * drivers are filled in as id and name, and on submit `prepare` compares the chosen ids with the
 * order. Differences are sent as changes made by hand, through the same hook that the full change
 * screen uses, and success leads back.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { QelButton } from '@/components/QelButton';
import { Text } from '@/components/Text';
import { size } from '@/components/theme';
import type { Driver } from '@/core/api/basicData';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { useModel } from '@/core/store/hooks';
import { TulvForm } from '@/forms/schema/TulvForm';
import type { XFormSchema } from '@/forms/schema/types';
import { useXForm } from '@/forms/schema/useXForm';
import { mineTask } from '../model';
import { type ChosenDriver, driverSearch } from './driverSearch';
import { driverModifications } from './rules';
import { useSendChanges } from './useSendChanges';

/**
 * The shape of the form. A driver is a choice with an id and a label, and undefined means that
 * none is chosen.
 */
interface Values {
  id: string;
  carId?: string;
  driverFirst?: ChosenDriver;
  driverSecond?: ChosenDriver;
}

const nameOf = ({ driverName }: Driver) => driverName;
/**
 * Without an id there is no choice at all, even if a name is known. An id without a name still
 * counts and shows an empty label.
 */
const chosen = (value?: string | null, name?: string | null) => (value ? { value, label: name ?? '' } : undefined);

/**
 * Built once outside the component, as no field depends on the order. Only the first driver is
 * required, since an order may have no second one.
 */
const schema: XFormSchema = {
  type: 'object',
  properties: {
    id: { label: '运输凭单号', widgetName: 'input', props: { disabled: true } },
    carId: { label: '车牌号', widgetName: 'input', props: { disabled: true } },
    driverFirst: {
      label: '主驾姓名',
      widgetName: 'searchBar',
      rules: { required: '请选择主驾姓名' },
      props: driverSearch('请选择主驾姓名', nameOf),
    },
    driverSecond: { label: '副驾姓名', widgetName: 'searchBar', props: driverSearch('请选择副驾姓名', nameOf) },
  },
};

/** Asks for other drivers on the open order. */
export function DriverDrawer() {
  const form = useXForm<Values>();
  const navigation = useAppNavigation();
  const order = useModel(mineTask, (state) => state.costInfo);

  // Another reading of the order leaves what he has chosen, unless it names other drivers.
  const { id, carId, driverFirstId, driverFirstName, driverSecondId, driverSecondName } = order;
  // The effect depends on single fields and not on the order object, which is what lets an equal
  // but newly read order pass without a reset. Without an id the form is left untouched.
  useEffect(() => {
    if (!id) return;
    form.setValues({
      id,
      carId,
      driverFirst: chosen(driverFirstId, driverFirstName),
      driverSecond: chosen(driverSecondId, driverSecondName),
    });
  }, [form, id, carId, driverFirstId, driverFirstName, driverSecondId, driverSecondName]);

  // An emptied second driver falls back to the order's own, so it compares as unchanged. For
  // example, with D2 on the order, clearing the field gives D2 again and no modification.
  function prepare({ driverFirst, driverSecond }: Values) {
    // The second driver can be replaced here, but not taken off.
    const byHand = driverModifications(order, driverFirst?.value, driverSecond?.value ?? order.driverSecondId);
    // With no order or no real difference there is nothing to send, so it returns undefined.
    if (!order.id || byHand.length === 0) return undefined;
    // Drivers are picked from a list here, never scanned, so the groups for codes and pictures
    // stay empty; the sending hook still expects all three.
    return { byQr: [], byOcr: [], byHand };
  }
  const [submit, submitting] = useSendChanges(order.id, prepare, () => navigation.goBack());

  return (
    <View style={styles.drawer}>
      <Text role="heading" style={styles.title}>
        变更驾驶员
      </Text>
      <TulvForm form={form} schema={schema} onValidateSubmit={submit} />
      <QelButton loading={submitting} onPress={form.submit}>
        确定
      </QelButton>
    </View>
  );
}

const styles = StyleSheet.create({
  drawer: { flex: 1, paddingHorizontal: 16, paddingBottom: 16, gap: 8 },
  title: { textAlign: 'center', fontWeight: size.midWeight },
});
