/*
 * Lets the user pick a fleet and then one of its on-duty drivers, and sends the open task to that
 * driver. Searches go through the model, which keeps the raw rows beside the options, and a choice
 * is traced back to its row there. The fleet has to come first, because the driver search reads
 * `fleetId` from the model and the driver field is hidden until it is set. The request takes the
 * driver from the model, not from the form text.
 */
import { StyleSheet, View } from 'react-native';
import { useMount } from '@/components/hooks/useMount';
import { flexStyles } from '@/components/theme';
import { useDebounced } from '@/core/hooks/useDebounced';
import { useOverlay } from '@/core/navigation/shownAgain';
import { useSend } from '@/core/send/useSend';
import { useModel } from '@/core/store/hooks';
import type { FormFieldItem } from '@/forms/FormFieldItem';
import { LegacyForms } from '@/forms/LegacyForms';
import { useForm } from '@/forms/useForm';
import { QelButton } from '@/newcomponents/QelButton';
import { toast } from '@/platform/toast';
import { updateTurnToDo } from './api';
import { driverKey, inventoryTurnToDo as model } from './model';

type TransferValues = Record<'carTrailerId' | 'fleetName' | 'turnToFleetName' | 'noticeUserName', string>;

/** Hands a task to an on-duty driver of any fleet. */
export function InventoryTurnToDo() {
  const state = useModel(model, (all) => all);
  const { queryInfo: task, currentDriver } = state;
  const { control, trigger, setValue, formState } = useForm<TransferValues>();
  // Serves typing and focusing; the first load and the load after choosing a fleet call the model
  // directly, without delay.
  const searchFleets = useDebounced((fleetName: string) => model.fetchFleetChoiceList({ fleetName }));
  const searchDrivers = useDebounced((driverName: string) =>
    model.selectOnDutyDriverListByNameLikeAndFleetId({ driverName }),
  );

  useOverlay();
  useMount(() => {
    void model.fetchFleetChoiceList();
    // With `fleetId` back at the empty text, the driver field is hidden again on the next mount.
    return () => model.resetState('fleetId');
  });

  // The option carries only the fleet's name, so the row with the id is looked up. A name that is
  // not among the current rows changes nothing.
  function chooseFleet(name: string) {
    const fleet = state.fleetListRowData.find(({ fleetName }) => fleetName === name);
    if (!fleet) return;
    // A driver belongs to the former fleet, so the field, the rows, the options and the held
    // driver are all cleared before the new list is requested.
    setValue('noticeUserName', '');
    model.resetState('driverListRowData', 'driverListOptions', 'currentDriver');
    // Must precede the search below, which takes the fleet from the model's state when it is
    // called.
    model.update({ fleetId: fleet.id });
    void model.selectOnDutyDriverListByNameLikeAndFleetId();
  }

  // The key joins name and employee id, so two drivers of one name remain distinct choices.
  function chooseDriver(key: string) {
    const driver = state.driverListRowData.find((row) => driverKey(row) === key);
    if (!driver) return;
    // The field gets the bare name instead of the key, 'A' rather than 'A|12'; the full row with
    // its id goes into the model.
    setValue('noticeUserName', driver.driverName);
    model.update({ currentDriver: driver });
  }

  async function prepare() {
    // Failed validation yields undefined instead of a body, and the messages appear at the fields.
    if (!(await trigger())) return undefined;
    const { empId, driverName } = currentDriver;
    // `Transfer` allows a missing employee id but not null, hence the conversion.
    return { id: task.id, noticeUserEmpId: empId ?? undefined, noticeUserName: driverName };
  }

  const [confirm, confirming] = useSend(updateTurnToDo, {
    prepare,
    about: task.id,
    isOpen: state.drawVisible,
    // `drawVisible` alone governs the drawer, so resetting it closes the form, as the cancel
    // button does.
    onDone: () => model.resetState('drawVisible'),
    // Only an answer with a message is reported here.
    onFailed: (answer) => answer?.message && toast.error(answer.message),
  });

  // The first two fields are read-only and show the task's present plate and fleet for comparison.
  const formItems: FormFieldItem<TransferValues>[] = [
    { label: '车牌号', name: 'carTrailerId', disabled: true, initValue: task.carTrailerId },
    { label: '所属车队', name: 'fleetName', disabled: true, initValue: task.fleetName },
    {
      type: 'searchBar',
      label: '转办车队',
      name: 'turnToFleetName',
      placeholder: '请选择车队',
      options: state.fleetListOptions,
      rules: { required: '请选择转办车队' },
      onFocus: () => searchFleets(''),
      onChangeText: searchFleets,
      onSelected: chooseFleet,
    },
    {
      type: 'searchBar',
      label: '转办人',
      name: 'noticeUserName',
      placeholder: '请选择转办人',
      hide: state.fleetId === '',
      options: state.driverListOptions,
      rules: { required: '请选择转办人' },
      // Focusing asks with an empty name, which replaces the options left by an earlier typed
      // search.
      onFocus: () => searchDrivers(''),
      onChangeText: searchDrivers,
      onSelected: chooseDriver,
    },
  ];

  return (
    <View style={flexStyles.flex1}>
      <LegacyForms datas={formItems} control={control} errors={formState.errors} trigger={trigger} />
      <View style={styles.buttons}>
        <View style={flexStyles.flex1}>
          <QelButton color="#9A9EA3" onPress={() => model.resetState('drawVisible')}>
            取消
          </QelButton>
        </View>
        <View style={flexStyles.flex2}>
          <QelButton loading={confirming} onPress={confirm}>
            确认转办
          </QelButton>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ buttons: { flexDirection: 'row', gap: 12, padding: 16 } });
