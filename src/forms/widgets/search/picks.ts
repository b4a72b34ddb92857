import { type OptionValue, type SelectOption, toggleValue } from '../options';

/** A pick as `labelInValue` holds it: the whole option, with its value repeated as `key`. */
export interface PickedOption {
  key: OptionValue;
  label: string;
  value?: OptionValue;
}

export type Picked = OptionValue | PickedOption;

/** One pick, or a list of them in multi mode. */
export type Picks = Picked | Picked[];

export const toPick = (option: SelectOption, labelInValue?: boolean): Picked =>
  labelInValue ? { ...option, key: option.value } : option.value;

export const pickedValue = (pick: Picked) => (typeof pick === 'object' ? pick.value : pick);

export const asPickList = (picks: Picks | null | undefined): Picked[] =>
  picks === undefined || picks === null || picks === '' ? [] : [picks].flat();

export const togglePick = (picks: Picked[], pick: Picked) =>
  toggleValue(picks, picks.find((held) => pickedValue(held) === pickedValue(pick)) ?? pick);

/** A single pick reads as its label, but several read as their values. */
export function picksText(picks: Picks | null | undefined): string {
  if (Array.isArray(picks)) return picks.map(pickedValue).join(',');
  return String((typeof picks === 'object' ? picks?.label : picks) ?? '');
}
