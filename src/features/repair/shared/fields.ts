/*
 * Small builders for schema entries, shared by the repair forms so that labels, required messages
 * and limits stay uniform. The `required…` builders derive validation and placeholder from their
 * arguments, the `shown…` ones give disabled fields without rules, and `schemaOf` wraps a set of
 * entries into an object schema.
 */
import { textOption } from '@/core/helpers/options';
import { moneyReg } from '@/forms/rules';
import type { XFormEntry, XFormProperties, XFormRules, XFormSchema } from '@/forms/schema/types';

const PHOTO_LIMIT = 30;

export const amountPattern = { value: moneyReg, message: '金额请输入数字，小数点最多后两位' };

export const schemaOf = (properties: XFormProperties): XFormSchema => ({ type: 'object', properties });

/**
 * The lookup settings come after the spread `settings`, so a caller can choose placeholder,
 * clearing and disabling but not the endpoint.
 */
export const plateField = (
  label: string,
  settings: { placeholder: string; showClear?: boolean; disabled?: boolean },
  rules?: XFormRules,
): XFormEntry => ({
  label,
  widgetName: 'searchBar',
  rules,
  props: {
    ...settings,
    action: '/api/basicDataPub/carTrailerInventory/selectCarTrailer',
    actionPayload: { carTrailerId: '' },
    // The answer is a plain list of plate strings, which the field needs as options.
    formatOptions: (plates: string[]) => plates.map(textOption),
  },
});

/**
 * One label feeds both texts: `服务内容` gives `请输入服务内容` as message and as placeholder. `satisfies`
 * checks the entry while keeping its narrower inferred type for callers.
 */
export const requiredText = (label: string, props?: { keyboardType: 'numeric'; textContentType: 'telephoneNumber' }) =>
  ({
    label,
    widgetName: 'input',
    rules: { required: `请输入${label}` },
    props: { placeholder: `请输入${label}`, ...props },
  }) satisfies XFormEntry;

export const requiredAmount = (label: string): XFormEntry => ({
  label,
  widgetName: 'input',
  rules: { required: `请输入${label}`, pattern: amountPattern },
  props: { placeholder: `请输入${label}`, extra: '元' },
});

/**
 * The message is passed in whole, since the `请输入` wording of the text fields does not suit an
 * upload.
 */
export const requiredPhotos = (label: string, message: string, props?: { onlyCamera: boolean }): XFormEntry => ({
  label,
  type: 'array',
  widgetName: 'multiUpload',
  rules: { required: message },
  props: { limit: PHOTO_LIMIT, uploadNeedMark: true, ...props },
});

/**
 * `hidden` lets a schema keep the entry in place and switch it by state, as `readSchema` does with
 * the rejection reason.
 */
export const shownText = (label: string, hidden = false): XFormEntry => ({
  label,
  hidden,
  widgetName: 'input',
  props: { disabled: true },
});

export const shownPhotos = (label: string, hidden = false): XFormEntry => ({
  label,
  hidden,
  type: 'array',
  widgetName: 'multiUpload',
  props: { limit: PHOTO_LIMIT, disabled: true },
});
