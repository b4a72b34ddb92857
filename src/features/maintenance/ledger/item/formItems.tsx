/*
 * Builds the field list of one item form from two sources. Starting values such as the text, cost
 * and photos come from the stored `item`, while the current `draft` decides which fields are
 * there: its answer on own parts shows or hides the product table, and its business nature picks
 * the photo fields. Changes go back through the callbacks in `Settings`, so the list has to be
 * built again whenever the draft changes.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import { WHETHER_NO, WHETHER_YES } from '@/core/enums';
import { enumOption, type SelectOption } from '@/core/helpers/options';
import type { FormFieldItem } from '@/forms/FormFieldItem';
import { RequiredMark } from '@/forms/fieldList/marks';
import { moneyReg } from '@/forms/rules';
import { DeleteIcon } from '../../reports/DeleteIcon';
import type { MaintainItem } from '../../reports/types';
import { workPhotoSettings } from '../../shared/workPhotoSettings';
import { afterPhotoIds, beforePhotoIds } from '../rules';
import { type Draft, type ItemValues, natureOption } from './drafts';

export type PhotoName = 'beforePhotos' | 'afterPhotos';

/**
 * `guidance` does three things at once: its lines stand above the title, the title gets the
 * required mark, and the field gets its required rule. Without it the photos are optional.
 */
interface PhotoField {
  name: PhotoName;
  title: string;
  /** Stands above the field that is required. */
  guidance?: string[];
}

/**
 * These lines carry the numbers 1 to 6, so whatever follows them in a guidance list must go on
 * from 7.
 */
const SUBJECTS = [
  '1、车牌号（体现出车辆品牌，车牌）2、里程表 3、损坏件照片（体现出故障部位，状态）',
  '4、新旧件合影照片 5、维修后照片（新件安装后的照片）',
  '6、修复处理：钣金之类的不产生旧件的附上维修过程中的照片',
];
/**
 * Kept without a number, because the same sentence is point 8 for one nature and point 9 for the
 * other.
 */
const ISSUE_UNITS = '机油、变速箱油、防冻液按照升数出库，液力缓速器油、离合器液压油按照一桶出库，润滑脂按照公斤出库';
const DRUM_SIZES = '机油一桶18L，变速箱油一桶18L，防冻液一桶9L，润滑脂一桶1.8公斤';

/**
 * Keyed by the name of the business nature, not its id. A name that is not a key here gives a form
 * without photo fields, so a renamed nature would lose them.
 */
const PHOTO_FIELDS: Partial<Record<string, PhotoField[]>> = {
  维修: [
    {
      name: 'beforePhotos',
      title: '维修前照片，最多30张',
      guidance: [...SUBJECTS, '7、维修结算单照片（需要司机签字确认）', `8、${ISSUE_UNITS}`, `9、${DRUM_SIZES}`],
    },
    { name: 'afterPhotos', title: '维修后照片，最多30张' },
  ],
  保养: [
    {
      name: 'afterPhotos',
      title: '保养后照片',
      guidance: [
        ...SUBJECTS,
        '7、维修结算单照片（需要司机签字确认',
        '8、保养后照片最多30张',
        `9、${ISSUE_UNITS}`,
        `10、${DRUM_SIZES}`,
      ],
    },
  ],
};

const renderTitle = ({ title, guidance }: PhotoField) => (
  <View style={styles.title}>
    {guidance ? <Text style={styles.guidance}>{guidance.join('\n')}</Text> : null}
    <Text style={styles.titleText}>
      {title}
      {guidance ? <RequiredMark /> : null}
    </Text>
  </View>
);

interface Settings {
  /** The item that fills the form. */
  item?: MaintainItem;
  natures: readonly SelectOption[];
  siteName?: string;
  isView: boolean;
  ownMatDisabled: boolean;
  /**
   * A finished element, which the custom field only places. Its rows live in the draft and not in
   * the form's values.
   */
  productTable: ReactNode;
  onCostChangeText(text: string): void;
  onCarCostApplyConfigOk(value: unknown): void;
  onPhotoChange(fileIds: string[], name: PhotoName): void;
  deleteForm(): void;
}

/** The fields of one item form. */
export function formItems(draft: Draft, { item = {}, isView, ...form }: Settings): FormFieldItem<ItemValues>[] {
  // Undefined for an item without a nature, which leaves the select empty. A stored nature that is
  // missing from `natures` still comes back as an option, so the select can show it.
  const nature = natureOption(item, form.natures);
  // Both lists are prepared whatever the nature is, and each photo field takes its own by name.
  const photos = { beforePhotos: beforePhotoIds(item), afterPhotos: afterPhotoIds(item) };
  return [
    {
      label: '服务内容',
      name: 'serviceContent',
      initValue: item.serviceContent,
      maxLength: 50,
      disabled: isView,
      rules: { required: '请填写' },
      extra: isView ? undefined : <DeleteIcon label="删除此项" onPress={form.deleteForm} />,
    },
    {
      type: 'select',
      label: '业务性质',
      name: 'carCostApplyConfig',
      options: form.natures,
      initValue: nature && [nature.value],
      defaultOption: nature,
      disabled: isView,
      rules: { required: '请选择业务性质' },
      onOk: form.onCarCostApplyConfigOk,
    },
    {
      label: '费用',
      name: 'totalCost',
      initValue: String(item.totalCost ?? ''),
      keyboardType: 'numeric',
      disabled: isView,
      rules: {
        required: '请填写',
        pattern: { value: moneyReg, message: '内容必须为大于等于0的数字，且最多只有两位小数' },
      },
      onChangeText: form.onCostChangeText,
    },
    {
      type: 'radio',
      label: '是否澜驰配件',
      name: 'ownMatFlag',
      options: [WHETHER_YES, WHETHER_NO].map(enumOption),
      initValue: draft.ownMatFlag,
      disabled: isView || form.ownMatDisabled,
      rules: { required: '请选择是否澜驰配件' },
    },
    {
      type: 'custom',
      name: 'materialDetailListTable',
      hide: draft.ownMatFlag !== 'WHETHER_YES',
      // The form is still given this field when the answer is no; `hide` alone keeps the table out
      // of sight.
      render: () => form.productTable,
    },
    ...(PHOTO_FIELDS[draft.nature] ?? []).map(
      (field): FormFieldItem<ItemValues> => ({
        ...workPhotoSettings(form.siteName),
        type: 'muilityUpload',
        name: field.name,
        title: renderTitle(field),
        limit: 30,
        initValue: photos[field.name],
        disabled: isView,
        rules: field.guidance && { required: '照片不能为空' },
        // The name goes along because one handler serves both photo fields.
        onValueChange: (fileIds) => form.onPhotoChange(fileIds, field.name),
      }),
    ),
  ];
}

const styles = StyleSheet.create({
  title: { gap: 8 },
  guidance: { fontSize: size.tips, lineHeight: 18, color: color.font.textTips },
  titleText: { fontSize: size.minor },
});
