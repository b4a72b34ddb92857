/*
 * Shows the chosen city as one row and, on a press, lets the user walk the district tree to
 * another. The tree is loaded through `CityService` on mount and held in state. The row's text
 * follows `value` but is also set directly on a choice, so it changes even when the parent passes
 * no value back.
 */
import { useEffect, useState } from 'react';
import type { District } from '@/core/api/basicData';
import { useEvent } from '@/core/hooks/useEvent';
import { PickerRow } from '../PickerRow';
import { CityList } from './CityList';
import { CityService } from './CityService';
import type { CityPath } from './cityWalk';

export type CityValue = CityPath | string;

export interface CityPickerProps {
  value?: CityValue | null;
  /** Receives the path with `labelInValue`, else its labels joined with "-". */
  onChange: (value: CityValue) => void;
  labelInValue?: boolean;
  isView?: boolean;
  readOnly?: boolean;
  disabled?: boolean;
  accessibilityLabel?: string;
}

/**
 * A path labelled 浙江 and 杭州 becomes "浙江-杭州"; null and undefined both give the empty text.
 */
const textOf = (value: CityPickerProps['value']) =>
  typeof value === 'string' ? value : (value ?? []).map(({ label }) => label).join('-');

export function CityPicker({
  value,
  onChange,
  labelInValue,
  isView,
  readOnly,
  disabled,
  accessibilityLabel,
}: CityPickerProps) {
  const [tree, setTree] = useState<District[]>([]);
  const [isOpen, setOpen] = useState(false);
  const valueText = textOf(value);
  const [text, setText] = useState(valueText);
  const locked = Boolean(isView || readOnly || disabled);

  // Depends on the joined text rather than on `value`, so a path array rebuilt with the same
  // labels does not reset the row.
  useEffect(() => setText(valueText), [valueText]);
  const load = useEvent(() => {
    CityService.load().then(
      (loaded) => loaded.length > 0 && setTree(loaded),
      (error: unknown) => console.warn('[cities] not loaded', error),
    );
  });
  useEffect(load, [load]);

  function open() {
    setOpen(true);
    // A load that failed or came back empty leaves the tree empty, so each opening tries again
    // until one succeeds.
    if (tree.length === 0) load();
  }

  function select(path: CityPath) {
    onChange(labelInValue ? path : textOf(path));
    setText(textOf(path));
  }

  return (
    <>
      <PickerRow
        text={text}
        placeholder={isView || readOnly ? '' : '选择城市'}
        accessibilityLabel={accessibilityLabel}
        minHeight={50}
        disabled={locked}
        trailing={locked ? null : undefined}
        onPress={open}
      />
      {locked ? null : <CityList data={tree} isOpen={isOpen} closeDrawer={() => setOpen(false)} onSelect={select} />}
    </>
  );
}
