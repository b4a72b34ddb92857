/*
 * Describes the rows of the vehicle inventory form as data for QuickForm. The task and the vehicle
 * decide through shownFields which questions apply; a row that does not apply stands as false in
 * the list and is filtered out at the end, so the written order is the shown order. Three small
 * builders make the recurring kinds of row. The task's values travel as initValue, which the form
 * component also writes into the fields when another task arrives.
 */
import { StyleSheet, View } from 'react-native';
import { Pressable } from '@/components/kit/Pressable';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import { type EnumGroups, type EnumRecord, WHETHER_NO, WHETHER_YES } from '@/core/enums';
import type { SelectOption } from '@/core/helpers/options';
import type { CustomFieldProps, FormFieldItem } from '@/forms/FormFieldItem';
import { PickerRow } from '@/forms/widgets/PickerRow';
import { RecognitionPicture } from '@/forms/widgets/plate/RecognitionPicture';
import { businessStatusField } from '../businessStatusField';
import { AWAITING_AUDIT, type OpenTask } from '../rules';
import { type CheckValues, shownFields, validateKilometres, validateSpareTyres } from './rules';
import type { Vehicle } from './useVehicle';

type CheckField = FormFieldItem<CheckValues>;

interface Sources {
  state: OpenTask & { scheduleNameOptions: SelectOption[] };
  enums: EnumGroups;
  vehicle: Vehicle;
  onSearchLine(text: string): void;
  onOpenPhotos(): void;
}

const YES_NO = [
  { label: '有', value: WHETHER_YES.name },
  { label: '无', value: WHETHER_NO.name },
];
/**
 * The values are numbers, so a stored 0 selects the first option instead of passing for no answer.
 */
const UP_TO_TWO = [0, 1, 2].map((count) => ({ label: `${count}个`, value: count }));

/**
 * The label also goes into the message, so "行驶证" gives "请选择行驶证状态". Without a stored record no
 * option is preselected, and the driver has to choose.
 */
const yesNo = (label: string, name: keyof CheckValues, preset?: EnumRecord | null): CheckField => ({
  type: 'radio',
  label,
  name,
  options: YES_NO,
  initValue: preset?.name,
  rules: { required: `请选择${label}状态` },
});

const upToTwo = (label: string, name: keyof CheckValues, preset?: number | null): CheckField => ({
  type: 'radio',
  label,
  name,
  options: UP_TO_TWO,
  initValue: preset,
  rules: { required: '请选择' },
});

/**
 * The field works on text. A stored 0 becomes "0", while null and undefined become the empty text,
 * which the required rule then reports.
 */
const numeric = (
  label: string,
  name: keyof CheckValues,
  preset: number | null | undefined,
  validate: (text: string) => string | undefined,
): CheckField => ({
  label,
  name,
  keyboardType: 'numeric',
  placeholder: `请输入${label}`,
  initValue: String(preset ?? ''),
  rules: { required: `请输入${label}`, validate },
});

/** The rows that the task asks for, each starting from the task's own value. */
export function checkFields({ state, enums, vehicle, onSearchLine, onOpenPhotos }: Sources): CheckField[] {
  const task = state.queryInfo;
  const shown = shownFields(task, vehicle.asksSpareKey);

  const scanButton = (
    <Pressable role="button" aria-label="扫码" onPress={vehicle.scan}>
      <RecognitionPicture kind="qrCodeRecognition" />
    </Pressable>
  );

  // While a task awaits its audit, an empty view takes the place of the scan button, so no other
  // plate can be scanned from this row. Two rows below are named spareTireNum, one typed and one a
  // radio. They would write to the same form value, so shownFields must not let both through.
  const rows: (CheckField | false)[] = [
    {
      type: 'searchBar',
      label: '车牌号',
      name: 'carTrailerId',
      placeholder: '请扫描车牌号',
      disabled: true,
      options: [],
      extra: task.status?.name === AWAITING_AUDIT ? <View /> : scanButton,
      rules: { required: '请扫描车牌号' },
    },
    { label: '所属车队', name: 'fleetName', disabled: true, initValue: task.fleetName },
    shown.fullQuestions && yesNo('行驶证', 'headDrivingLicense', task.headDrivingLicense),
    shown.fullQuestions && yesNo('营运证', 'headOperateLicense', task.headOperateLicense),
    shown.spareKey && yesNo('备用钥匙', 'headSpareKey', task.headSpareKey),
    shown.fullQuestions && businessStatusField(state, enums, '请选择'),
    shown.fullQuestions && {
      type: 'searchBar',
      label: '运行线路',
      name: 'shipmentScheduleName',
      placeholder: '请选择运行线路',
      options: state.scheduleNameOptions,
      initValue: task.shipmentScheduleName,
      rules: { required: '请选择运行线路' },
      // Focusing the row searches with the empty text, so a search starts before anything is
      // typed.
      onFocus: () => onSearchLine(''),
      onChangeText: onSearchLine,
    },
    { label: '备注', name: 'remark', placeholder: '此处填写备注', maxLength: 200, initValue: task.remark },
    {
      type: 'custom',
      label: '盘点照片',
      name: 'photos',
      rules: { required: '请上传盘点照片' },
      // The value is the display text set by the form component, not the photo ids; those stay in
      // the model.
      render: ({ value }: CustomFieldProps<string>) => (
        <PickerRow text={value} placeholder="上传照片" accessibilityLabel="盘点照片" onPress={onOpenPhotos} />
      ),
    },
    shown.spareTyreInput && {
      ...numeric('备胎数', 'spareTireNum', task.spareTireNum, validateSpareTyres),
      extra: <Text style={styles.pieces}>个</Text>,
    },
    shown.hubs && upToTwo('轮毂数', 'hubNum', task.hubNum),
    shown.spareTyreRadio && upToTwo('备胎数', 'spareTireNum', task.spareTireNum),
    shown.odometer && {
      ...numeric('码表公里数', 'meterKilometers', task.meterKilometers, validateKilometres),
      extra: <Text style={styles.kilometres}>KM</Text>,
    },
  ];
  // Comparing with false drops the rows that do not apply and narrows the type to real fields.
  // During a move, copies of the remaining rows are made with only the photos row left enabled.
  const shownRows = rows.filter((row) => row !== false);
  // The photos' row says for itself why it does not open.
  return vehicle.isMoving ? shownRows.map((row) => ({ ...row, disabled: row.name !== 'photos' })) : shownRows;
}

const styles = StyleSheet.create({
  pieces: { fontSize: size.main, color: color.label.tips },
  kilometres: { fontSize: size.main, color: color.label.main },
});
