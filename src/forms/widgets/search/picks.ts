import { type OptionValue, type SelectOption, toggleValue } from '../options';

/** A pick as `labelInValue` holds it: the whole option, with its value repeated as `key`. */
export interface PickedOption {
  key: OptionValue;
  label: string;
  value?: OptionValue;
  /** Tells two options of one value apart, such as people of one name. */
  code?: OptionValue;
}

export type Picked = OptionValue | PickedOption;

/** One pick, or a list of them in multi mode. */
export type Picks = Picked | Picked[];

export const toPick = (option: SelectOption, labelInValue?: boolean): Picked =>
  labelInValue ? { ...option, key: option.value } : option.value;

const pickedValue = (pick: Picked) => (typeof pick === 'object' ? pick.value : pick);

export const asPickList = (picks: Picks | null | undefined): Picked[] =>
  picks === undefined || picks === null || picks === '' ? [] : [picks].flat();

const codeOf = (pick: Picked) => (typeof pick === 'object' ? pick.code : undefined);

export const findPick = (picks: Picked[], pick: Picked) =>
  picks.find((held) => pickedValue(held) === pickedValue(pick) && codeOf(held) === codeOf(pick));

export const togglePick = (picks: Picked[], pick: Picked) => toggleValue(picks, findPick(picks, pick) ?? pick);

/** A single pick reads as its label, but several read as their values. */
export function picksText(picks: Picks | null | undefined): string {
  if (Array.isArray(picks)) return picks.map(pickedValue).join(',');
  return String((typeof picks === 'object' ? picks?.label : picks) ?? '');
}
