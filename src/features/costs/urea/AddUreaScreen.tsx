/*
 * Places a urea order at the scanned dispenser. Two look-ups fill the addUrea model: the
 * dispenser's status decides through allowAdd between the form and a refusal, and the plates
 * become the form's choices. The confirm button runs prepare, which gets the position, checks the
 * form and builds the order for selectPlaceOrder; an alert then asks the driver to begin and leads
 * on to NewMineTask. The model outlives the screen, so it is reset when the dispenser changes or
 * the screen closes, or the next scan would start from the former verdict.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { FloatTemplateLayout } from '@/components/FloatTemplateLayout';
import { useHardwareBackPress } from '@/components/hooks/useHardwareBackPress';
import { LoadAgain } from '@/components/LoadAgain';
import { QelButton } from '@/components/QelButton';
import { Text } from '@/components/Text';
import { showAlert } from '@/core/alerts';
import { type SelectOption, textOption } from '@/core/helpers/options';
import { isPending, lostWithout, useLookUp } from '@/core/hooks/useLookUp';
import { useUser } from '@/core/hooks/useUser';
import { useMap } from '@/core/location/useMap';
import { popToIfExistsElseNavigate } from '@/core/navigation/goBack';
import type { ScreenProps } from '@/core/navigation/types';
import { pendingSend } from '@/core/send/pendingSends';
import { useSend } from '@/core/send/useSend';
import { useModel } from '@/core/store/hooks';
import type { FormFieldItem } from '@/forms/FormFieldItem';
import { QuickForm } from '@/forms/QuickForm';
import { useForm } from '@/forms/useForm';
import { addUrea } from './model';
import { RefuellingMask } from './RefuellingMask';

/** Every order is placed with this amount; the driver enters none. */
const ORDER_AMOUNT = 300;

/**
 * The select field holds its choice as an array, here of exactly one plate, which prepare unwraps.
 */
type OrderValues = { carId: [string]; driverName: string; deviceId: string };

const orderRows = (
  plates: SelectOption[],
  carId?: string | null,
  driverName?: string,
  deviceId?: string,
): FormFieldItem<OrderValues>[] => [
  {
    name: 'carId',
    label: '车牌号',
    type: 'select',
    options: plates,
    defaultOption: carId ? textOption(carId) : undefined,
    rules: { required: '请选择车牌号' },
  },
  { name: 'driverName', label: '姓名', initValue: driverName, disabled: true },
  { name: 'deviceId', label: '设备号', initValue: deviceId, disabled: true },
];

/** Confirms the plate and releases the scanned dispenser. */
export default function AddUreaScreen({ navigation, route }: ScreenProps<'AddUrea'>) {
  const { carId, deviceId, firmName } = route.params;
  const { allowAdd, noAllowAddMsg, cardList, loadingStatus } = useModel(addUrea, (state) => state);
  const user = useUser();
  const { getCurrentLocationPromise } = useMap('position');
  const form = useForm<OrderValues>();
  const goHome = () => navigation.navigate('Home');
  // The hardware key does the same as the header's back button and goes to Home; the 返回 button
  // below goes back one screen instead.
  useHardwareBackPress('hardwareBackPress', goHome);

  // Once he has ordered, the dispenser is busy with that very order, which is no refusal of his.
  const status = useLookUp(addUrea.selectDeviceStatus, { deviceId, firmName }, { fillsForm: true });
  // The effect itself takes no argument. The plates still belong to the dispenser's visit, as
  // resetPage empties cardList when deviceId or firmName changes.
  const plates = useLookUp(addUrea.selectUserCarList, { deviceId, firmName });
  // biome-ignore lint/correctness/useExhaustiveDependencies: another dispenser starts on an empty page
  useEffect(() => () => void addUrea.resetPage(), [deviceId, firmName]);

  // The position comes first because it can take a while: focus and form are checked afterwards,
  // so a driver who has left meanwhile places no order, and plates changed during the wait still
  // count.
  async function prepare() {
    // A failure has been shown already. A cancelled request gives no fix, and the order goes without one.
    const fix = await getCurrentLocationPromise().catch(() => 'failed' as const);
    // The checks stop at the first that fails, so the form shows no errors when the position
    // failed or the screen has lost the focus. A cancelled position is undefined, not 'failed',
    // and passes.
    if (fix === 'failed' || !navigation.isFocused() || !(await form.trigger())) return undefined;
    const values = form.getValues();
    // carId must follow the spread, as it replaces the form's array: ['A1'] goes out as 'A1'.
    return {
      ...values,
      carId: values.carId[0],
      cost: ORDER_AMOUNT,
      firmName,
      currentLat: fix?.latitude,
      currentLon: fix?.longitude,
    };
  }

  const [placeOrder, isPlacing] = useSend(addUrea.selectPlaceOrder, {
    prepare,
    about: deviceId,
    // The position is measured anew for each attempt and is nothing the driver entered. Left in,
    // it would make two otherwise equal orders look different.
    entriesOf: ({ currentLat, currentLon, ...entries }) => entries,
    tell: () =>
      showAlert('请开始加注', () => {
        // The alert may be closed after the driver has moved on; he is then not pulled away from
        // the screen he is on.
        if (navigation.isFocused()) popToIfExistsElseNavigate(navigation, 'NewMineTask');
      }),
  });

  // The dispenser may be busy with his own order, whose answer was lost.
  const mayHaveOrdered = pendingSend({ senders: [addUrea.selectPlaceOrder], about: deviceId }) !== undefined;
  // An earlier order for this dispenser whose result is unknown changes the lead-in: it says that
  // the order may have succeeded, not that refuelling failed.
  const refusal = `${mayHaveOrdered ? '上次提交的结果未知，可能已成功：' : '加注失败，失败原因：'}${noAllowAddMsg}`;

  // While allowAdd is null, neither form nor buttons appear, just the loading state or the offer
  // to load again. True brings the form and both buttons, false the refusal above a disabled 确定.
  return (
    <FloatTemplateLayout
      title="尿素加注"
      loading={isPending(status)}
      backFun={goHome}
      loadingDom={loadingStatus === 0 ? null : <RefuellingMask phase={loadingStatus} />}
    >
      <LoadAgain lookUps={[lostWithout(allowAdd !== null, status), plates]} />
      {allowAdd ? (
        <QuickForm<OrderValues>
          data={orderRows(cardList, carId, user?.userName, deviceId)}
          control={form.control}
          errors={form.formState.errors}
          trigger={form.trigger}
        />
      ) : null}
      {allowAdd === false ? <Text style={styles.refusal}>{refusal}</Text> : null}
      {allowAdd === null ? null : (
        <View style={styles.buttons}>
          <QelButton freezeTime={1} disable={!allowAdd || isPlacing} loading={isPlacing} onPress={placeOrder}>
            确定
          </QelButton>
          {allowAdd ? (
            <QelButton type="cancel" onPress={() => navigation.goBack()}>
              返回
            </QelButton>
          ) : null}
        </View>
      )}
    </FloatTemplateLayout>
  );
}

const styles = StyleSheet.create({
  refusal: { marginHorizontal: 20, marginVertical: 80, fontSize: 24, textAlign: 'center' },
  buttons: { paddingHorizontal: 20, gap: 16 },
});
