import { WHETHER_YES_KEY } from '../enums';
import { isObject } from '../json';

/** The members of a form's field descriptor that a cost item's configuration bears on. */
interface Field {
  name?: string;
  label?: unknown;
  need?: string;
  rules?: object;
  disabled?: boolean;
}

const BUSINESSES_WITH_FIXED_COST_ITEM = ['年审业务', '维修业务', '保养业务'];

export const hasFixedCostItem = (businessName?: string | null) =>
  BUSINESSES_WITH_FIXED_COST_ITEM.includes(businessName ?? '');

const fieldOf = (source: unknown, name: string) => (isObject(source) ? source[name] : undefined);
const flagName = (stem: string) => `need${stem.charAt(0).toUpperCase()}${stem.slice(1)}`;
const requiredRule = ({ label }: Field) => ({ required: { value: true, message: `${label}不能为空` } });

function isNeeded(config: unknown, need: string) {
  const entry = fieldOf(config, need);
  const [stem = ''] = need.split('Info');
  return (fieldOf(entry, 'key') || fieldOf(entry, flagName(stem))) === WHETHER_YES_KEY;
}

/** Copies of the fields, required where the configuration's entry named by their `need` says so. */
export const setFormRequiredForm = <F extends Field>(
  fields: readonly F[],
  config: object | null | undefined,
  readOnly = false,
  businessName?: string | null,
): F[] =>
  fields.map((field) => ({
    ...field,
    ...(field.need && isNeeded(config, field.need) && { rules: { ...field.rules, ...requiredRule(field) } }),
    ...(readOnly && { disabled: true }),
    ...(field.name === 'carCostApplyConfigName' && hasFixedCostItem(businessName) && { options: [], disabled: true }),
  }));

/** Likewise for fields whose flags are named after the field itself; the required rule replaces their others. */
export const setFormRequiredForm1 = <F extends Field>(
  fields: readonly F[],
  config: object | null | undefined,
  readOnly = false,
): F[] =>
  fields.map((field) => {
    const flag = flagName(field.name ?? '');
    const keys = [fieldOf(fieldOf(config, flag), 'key'), fieldOf(fieldOf(config, `${field.name}Info`), flag)];
    return {
      ...field,
      ...(keys.includes(WHETHER_YES_KEY) && { rules: requiredRule(field) }),
      ...(readOnly && { disabled: true }),
    };
  });
