/*
 * Joins the plain `SearchLayer` to a server search and to the field's picks. Mounting sends the
 * payload unchanged, and typing sends it again with the text put in; answers become options
 * through `formatOptions`. A choice is handed back at once, or in `multiMode` gathered in `picks`
 * until the user confirms. Closing is up to the caller, who unmounts the layer.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/kit/Button';
import { Glyph } from '@/components/kit/Glyph';
import { Text } from '@/components/Text';
import { color, common, flexStyles, size } from '@/components/theme';
import { useEvent } from '@/core/hooks/useEvent';
import type { OptionValue, SelectOption } from '../options';
import { asPickList, findPick, type Picks, picksText, togglePick, toPick } from './picks';
import { SearchLayer } from './SearchLayer';
import { type RequestActionOptions, rowsOf, useRequestAction } from './useRequestAction';

/** The callbacks are methods, so that a screen may name the types of its own payload, rows and options. */
export interface RemoteSearchSettings {
  /** The server path of the search. */
  action?: string;
  /** Its first key carries the typed text. */
  actionPayload?: object;
  actionOption?: RequestActionOptions;
  /**
   * Gets the payload with the typed text already in place, and the form's data or `{}`; what it
   * returns is sent instead.
   */
  formatSearch?(payload: object, formData: object): object;
  /**
   * Without it each row needs an `id`, from which `byId` takes both value and label.
   */
  formatOptions?(rows: unknown[]): SelectOption[];
  /**
   * Null or undefined falls back to the standard row; anything else replaces it, check mark
   * included.
   */
  searchItemComponent?(option: SelectOption): ReactNode;
  labelInValue?: boolean;
  /** Several picks, confirmed together. */
  multiMode?: boolean;
  /** Also offers the typed text as the value. */
  manual?: boolean;
  loading?: boolean;
  onFocus?: (text: string) => void;
  onChangeText?: (text: string) => void;
}

export interface RemoteSearchProps extends RemoteSearchSettings {
  value?: Picks | null;
  /** Shown instead of the server's when there are any. */
  options?: readonly SelectOption[];
  /**
   * A function, so the form is read at the moment of each search.
   */
  getFormData?: () => object;
}

/**
 * A row `{ id: 7, name: '青浦' }` gains `value: 7` and `label: '7'` and keeps its other fields.
 */
const byId = (rows: { id: OptionValue }[]) => rows.map((row) => ({ ...row, value: row.id, label: String(row.id) }));

function useRemoteOptions(props: RemoteSearchProps) {
  const { action = '', actionPayload = { id: '' }, actionOption, formatSearch, formatOptions = byId } = props;
  const { run, data, loading } = useRequestAction<{ id: OptionValue }>(action, actionOption);
  const [options, setOptions] = useState<SelectOption[]>([]);

  const takeAnswer = useEvent((answer: typeof data) => {
    const rows = rowsOf(answer);
    // When `rowsOf` yields nothing the earlier options stay on show, whereas an empty list is
    // truthy and clears them.
    if (rows) setOptions(formatOptions(rows));
  });
  useEffect(() => takeAnswer(data), [data, takeAnswer]);

  const search = useEvent((text?: string) => {
    // Key order matters: with `{ siteName: '', page: 1 }`, typing 'qin' sends `{ siteName: 'qin',
    // page: 1 }`. On opening `text` is undefined and the payload goes out as it is, while a
    // cleared input passes '' and overwrites the first key.
    const [textKey] = Object.keys(actionPayload);
    const payload = text === undefined || !textKey ? actionPayload : { ...actionPayload, [textKey]: text };
    // With no path nothing is sent, which suits a field that has only fixed `options`.
    if (action) run(formatSearch ? formatSearch(payload, props.getFormData?.() ?? {}) : payload);
  });

  return { options, loading, search };
}

interface Props extends RemoteSearchProps {
  /** Applied to the typed text before it is searched for or handed back. */
  formatText?: (text: string) => string;
  onConfirm: (picks: Picks | undefined) => void;
  onCancel: () => void;
}

/** The search page of a field that asks the server itself. What it found and picked ends with it. */
export function RemoteSearchLayer({ formatText = (text) => text, onConfirm, onCancel, ...props }: Props) {
  const { action, labelInValue, multiMode, manual, searchItemComponent } = props;
  const { options, loading, search } = useRemoteOptions(props);
  // Read from `value` once, on mount; a change to it while the layer is open does not reach the
  // picks.
  const [picks, setPicks] = useState(() => asPickList(props.value));
  const announceFocus = useEvent(() => props.onFocus?.(''));

  // biome-ignore lint/correctness/useExhaustiveDependencies: another path is another search
  useEffect(() => {
    announceFocus();
    search();
  }, [action]);

  const select = (option: SelectOption) => {
    const pick = toPick(option, labelInValue);
    // The updater form works on the latest list, so two quick presses both count.
    if (multiMode) setPicks((held) => togglePick(held, pick));
    else onConfirm(pick);
  };

  // The option is turned into a pick before the lookup, so that it has the same form, labelled or
  // not, as those held.
  const renderOption = (option: SelectOption) =>
    searchItemComponent?.(option) ?? (
      <View style={styles.option}>
        <Text style={flexStyles.flex1}>{option.label}</Text>
        {multiMode && findPick(picks, toPick(option, labelInValue)) !== undefined ? (
          <Glyph name="check" size={18} color={color.theme} />
        ) : null}
      </View>
    );

  // Confirming with nothing picked hands back undefined, not an empty list.
  const summary = (
    <View style={styles.summary}>
      <Text style={flexStyles.flex1}>{picksText(picks)}</Text>
      <Button color={color.theme} style={styles.done} onPress={() => onConfirm(picks.length > 0 ? picks : undefined)}>
        完成
      </Button>
    </View>
  );

  // Options from the screen win even while searches run, since typing still calls `search` for any
  // `action`.
  return (
    <SearchLayer
      options={props.options?.length ? props.options : options}
      loading={props.loading || loading}
      placeholder={manual ? '完成输入请确定...' : undefined}
      header={multiMode ? summary : null}
      renderOption={renderOption}
      onFocus={announceFocus}
      onChangeText={(text) => {
        // The screen hears the raw text; the search and the manual confirmation get what
        // `formatText` makes of it.
        props.onChangeText?.(text);
        search(formatText(text));
      }}
      onSelect={select}
      onManualConfirm={manual ? (text) => onConfirm(formatText(text)) : undefined}
      onCancel={onCancel}
    />
  );
}

const styles = StyleSheet.create({
  option: { flexDirection: 'row', alignItems: 'center' },
  summary: {
    ...common.borderBottom,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: size.standardPaddingHorizontal,
    paddingBottom: 10,
  },
  done: { width: 72, height: 34 },
});
