/*
 * Builds the form schemas for reading an order, quoting it, reporting the finished work and
 * returning the task. The quotation and the report share `itemList`, which supplies the repeatable
 * list and its service text, and each adds its own fields. The choices for the radio fields are
 * passed in, so those two schemas are functions, whereas the return form is a constant.
 */
import { color } from '@/components/theme';
import type { XFormEntry, XFormOption, XFormProperties } from '@/forms/schema/types';
import { requiredAmount, requiredPhotos, requiredText, schemaOf, shownPhotos, shownText } from '../shared/fields';

export const BUSINESS_NATURE = '70900';

/** Its fields are disabled one by one, since a read-only form would also lock the plate's row. */
export const readSchema = (isRejected: boolean, openVehicle: (plate: unknown) => void) =>
  schemaOf({
    repairStatus: shownText('状态'),
    rejectMark: shownText('驳回原因', !isRejected),
    carTrailerId: { label: '报修车牌号', widgetName: 'press', props: { onPress: openVehicle } },
    faultAddess: shownText('故障地点'),
    faultDesc: shownText('故障描述'),
    faultPhotos: shownPhotos('故障照片'),
  });

/**
 * Serves two different fields: the nature of a quotation item and the cost item of a ledger line.
 * Both therefore show the same label and the same message when nothing is chosen.
 */
const natureField = (options: readonly XFormOption[]): XFormEntry => ({
  label: '业务性质',
  widgetName: 'radio',
  options,
  rules: { required: '请选择业务性质' },
});

const photos = (label: string) => requiredPhotos(label, '请上传照片');

/**
 * The rows sit under `quotedList` for ledger lines too, so code reading either form's values finds
 * them under that one key.
 */
const itemList = (fields: XFormProperties) =>
  schemaOf({
    quotedList: {
      type: 'array',
      widget: 'customList',
      custom: {
        addContentText: '+ 添加维保项',
        buttonStyle: {
          borderWidth: 1,
          borderStyle: 'dashed',
          borderColor: color.font.textMain,
          backgroundColor: color.background.blockBg,
        },
        buttonTextStyle: { color: color.font.textMain },
      },
      items: schemaOf({ serviceContent: requiredText('服务内容'), ...fields }),
    },
  });

/**
 * The keys here and in `reportSchema` match those of `FormItem`; renaming one alone would cut the
 * field off from the conversions in `items`.
 */
export const quotaSchema = (natures: readonly XFormOption[]) =>
  itemList({ businessNature: natureField(natures), cost: requiredAmount('费用'), faultPhotos: photos('故障照片') });

export const reportSchema = (costItems: readonly XFormOption[]) =>
  itemList({
    carCostApplyConfigName: natureField(costItems),
    totalCost: requiredAmount('费用'),
    beforePhotos: photos('维修前照片'),
    afterPhotos: photos('维修后照片'),
  });

export const returnTaskSchema = schemaOf({
  handleRemark: {
    label: '备注',
    widgetName: 'textarea',
    rules: { required: '请输入备注' },
    props: { maxLength: 200, placeholder: '请输入备注' },
  },
});
