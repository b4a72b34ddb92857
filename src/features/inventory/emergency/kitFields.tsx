/*
 * Builds the field list of the kit count form from the open task, in the order of display. The
 * number fields are generated from `KIT`, while the place and the missing items only draw values
 * that the counting form sets under their names. Photos take another path: a finished upload is
 * written to the model, and the model's state comes back here as the pictures to show.
 */
import { StyleSheet, View } from 'react-native';
import { Icons } from '@/components/Icons';
import { Pressable } from '@/components/kit/Pressable';
import { Text } from '@/components/Text';
import { color } from '@/components/theme';
import type { EnumGroups } from '@/core/enums';
import type { CustomFieldProps, FormFieldItem } from '@/forms/FormFieldItem';
import { getUploadedIdxArray, setUploadDoneState } from '@/forms/uploadedIdx';
import { fieldStyles } from '@/forms/widgets/fieldStyles';
import { address } from '@/icons/fields';
import { businessStatusField } from '../businessStatusField';
import type { OpenTask } from '../rules';
import { emergencyInventory } from './model';
import { firstMissingItems, KIT, type KitValues } from './rules';

const MAX_PHOTOS = 15;

export function kitFields(state: OpenTask, enums: EnumGroups, onLocate: () => void): FormFieldItem<KitValues>[] {
  const task = state.queryInfo;
  // The amount and the pictures shown below are both taken from this one array, so they cannot
  // disagree.
  const photos = getUploadedIdxArray(state.uploadedIdx);

  // The standard amount is also the maximum, so `tripodNum` runs from 0 to 1. An item without a
  // stored count starts at 0, which agrees with the missing-items text of a kit never counted.
  const counts = KIT.map(
    ({ field, label, standard, hint }): FormFieldItem<KitValues> => ({
      type: 'number',
      label,
      name: field,
      min: 0,
      max: standard,
      initValue: task[field] ?? 0,
      warn: hint,
      rules: { required: `请输入${label}` },
    }),
  );

  // The place and the missing items are drawn as text, since an input would cut them off.
  return [
    { label: '车牌号', name: 'carTrailerId', disabled: true, initValue: task.carTrailerId },
    { label: '盘点时间', name: 'inventoryTime', disabled: true, initValue: task.inventoryTime },
    {
      type: 'custom',
      label: '盘点位置',
      name: 'inventoryAddress',
      initValue: task.inventoryAddress,
      // The text cannot be edited. Pressing the icon runs `onLocate`, whose caller writes the
      // address back under this field's name.
      render: ({ value }: CustomFieldProps<string>) => (
        <View style={styles.place}>
          <Text style={[fieldStyles.value, styles.wrapped, styles.address]}>{value}</Text>
          <Pressable role="button" aria-label="定位" onPress={onLocate}>
            <Icons xml={address} size={24} />
          </Pressable>
        </View>
      ),
    },
    { label: '所属车队', name: 'fleetName', disabled: true, initValue: task.fleetName },
    businessStatusField(state, enums, '请选择业务状态'),
    ...counts,
    {
      type: 'custom',
      label: '缺失物品',
      name: 'missObject',
      initValue: firstMissingItems(task),
      // Display only: the text follows the counts and is replaced whenever one of them changes.
      render: ({ value }: CustomFieldProps<string>) => (
        <Text style={[fieldStyles.value, styles.wrapped, styles.missing]}>{value}</Text>
      ),
    },
    { label: '缺失说明', name: 'remark', placeholder: '此处填写缺失说明', maxLength: 200, initValue: task.remark },
    {
      type: 'upload',
      mode: 'multi',
      name: 'annex',
      title: '说明：将灭火器、三脚架、反光背心、三角木止退器、水桶放置车牌前拍照！',
      innerStyle: styles.instruction,
      limit: MAX_PHOTOS,
      uploadedAmount: photos.length,
      uploadedValues: photos,
      onSourceUrlIdx: setUploadDoneState(emergencyInventory.updateUploadedIdxImmer),
      rules: { required: '上传的照片数量不够，请补充' },
    },
  ];
}

/**
 * The address takes up the rest of the row, so a long one wraps beside the locate button.
 */
const styles = StyleSheet.create({
  place: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  wrapped: { paddingVertical: 10 },
  address: { flex: 1 },
  missing: { color: color.label.tips },
  instruction: { color: color.font.textWarn },
});
