import { useState } from 'react';
import { PairRow, type Slot, withSlot } from '../PairRow';
import { useHeldList } from '../useHeldList';
import { SearchPage } from './SearchPage';
import { type Choice, type NamedRecord, remember } from './sections';

export interface SearchSelectListProps {
  /** The records to choose from. */
  testData: readonly NamedRecord[];
  value?: readonly (Choice | undefined)[] | string | null;
  onChange: (selection: (Choice | undefined)[]) => void;
  firstPlaceholder?: string;
  secondPlaceholder?: string;
  /** The search text that the page opens with. */
  currentSearchValue?: string;
  disabled?: boolean;
  isView?: boolean;
}

/** Picks two records in turn, such as a departure and a destination, from a long list. */
export function SearchSelectList({ testData, value, onChange, disabled, ...props }: SearchSelectListProps) {
  const [selection, setSelection] = useHeldList(value);
  const [history, setHistory] = useState<Choice[]>([]);
  const [openSlot, setOpenSlot] = useState<Slot>();
  const [first, second] = selection.map((choice) => choice?.label);

  function addItem(slot: Slot, choice: Choice) {
    const next = withSlot(selection, slot, choice);
    setHistory(remember(history, choice));
    setSelection(next);
    setOpenSlot(undefined);
    onChange(next);
  }

  return (
    <>
      <PairRow
        first={{ text: first || props.firstPlaceholder, faint: !first, disabled }}
        second={{ text: second || props.secondPlaceholder, faint: !first, disabled: disabled || !first }}
        isView={props.isView}
        onOpen={setOpenSlot}
      />
      {openSlot === undefined ? null : (
        <SearchPage
          records={testData}
          initialText={props.currentSearchValue ?? ''}
          chosenLabels={[first, second]}
          history={history}
          onClearHistory={() => setHistory([])}
          onChoose={(choice) => addItem(openSlot, choice)}
          onClose={() => setOpenSlot(undefined)}
        />
      )}
    </>
  );
}
