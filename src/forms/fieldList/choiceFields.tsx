/*
 * Turns the descriptors of choice fields into widgets, each wired to the form state through its
 * `FieldBinding`. The handlers differ in whether they validate and in the order of writing and
 * reporting, so they do not share `commit`. `isLegacy` selects the first library's widget or its
 * way of reporting.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { common } from '@/components/theme';
import type { CheckboxField, RadioField, SearchBarField, SelectField } from '../FormFieldItem';
import { CheckBoxGroup, RadioGroup } from '../widgets/ChoiceGroups';
import { findOption } from '../widgets/options';
import { Suffix } from '../widgets/Suffix';
import { SearchBar } from '../widgets/search/SearchBar';
import { LegacySelect } from '../widgets/select/LegacySelect';
import { Select } from '../widgets/select/Select';
import type { FieldBinding } from './FieldBinding';

/**
 * `LegacySelect` gets only the props gathered here. `Select` gets the whole descriptor too, spread
 * first, so that the bound value and handlers win over anything of the same name in it.
 */
export function renderSelect(item: SelectField, field: FieldBinding, isLegacy = false) {
  const props = {
    value: field.value,
    accessibilityLabel: field.accessibilityLabel,
    options: item.options,
    defaultOption: item.defaultOption,
    defaultSelections: item.defaultSelections,
    separate: item.separate,
    placeholder: item.placeholder,
    disabled: item.disabled,
    onValueChange: item.onValueChange,
    onOk: item.onOk,
    // The screen hears of the pick before it is written: an `onItemChange` that reads the form
    // still finds the former value, and one that sets this field is overwritten by the write.
    onChange: (value: unknown) => {
      field.report(value);
      field.write(value);
    },
  };
  return isLegacy ? <LegacySelect {...props} /> : <Select {...item} {...props} isView={field.isView} />;
}

/**
 * `attributes` are spread before the item, and the bound props after both, so the last one wins.
 * For `disabled` it is the other way round: a value in `attributes`, even false, beats the item's
 * own.
 */
export function renderSearchBar(item: SearchBarField, field: FieldBinding, isLegacy = false) {
  return (
    <SearchBar
      isView={field.isView}
      {...item.attributes}
      {...item}
      value={field.value}
      disabled={item.attributes?.disabled ?? item.disabled}
      initValue={isLegacy ? undefined : item.initValue}
      accessibilityLabel={field.accessibilityLabel}
      extra={field.isView ? <View /> : item.extra}
      onFocus={() => item.onFocus?.(item.name, field.value)}
      onChangeText={(text) => {
        // Typing is only reported. The form state keeps its value until `onChange` delivers a
        // pick.
        item.onChangeText?.(text);
        field.report(text);
      }}
      onChange={(value) => {
        // The value is written first, so the rules and the screen's two callbacks find it in
        // place; `onSelected` comes last.
        field.write(value);
        field.report(value);
        field.validate();
        item.onSelected?.(value);
      }}
    />
  );
}

export function renderRadio(item: RadioField, field: FieldBinding, isLegacy = false) {
  const extra = isLegacy ? null : <Suffix>{item.extra}</Suffix>;
  // A viewed radio shows just the label of the chosen option, and an empty text when no option
  // matches the value.
  if (field.isView) {
    return (
      <View style={styles.answer}>
        <Text style={common.formContent}>{findOption(item.options, field.value)?.label}</Text>
        {extra}
      </View>
    );
  }
  return (
    <RadioGroup
      options={item.options}
      value={field.value}
      accessibilityLabel={field.accessibilityLabel}
      direction={item.direction}
      disabled={item.disabled}
      itemStyle={item.innerStyle}
      onChange={(value) => {
        field.write(value);
        field.validate();
        // The first library's form reports no third argument at all; the other always sends one,
        // an empty string when the descriptor has no `handoverType`.
        if (isLegacy) field.report(value);
        else field.report(value, item.handoverType ?? '');
      }}
    >
      {extra}
    </RadioGroup>
  );
}

export function renderCheckbox(item: CheckboxField, field: FieldBinding, isLegacy = false) {
  return (
    <CheckBoxGroup
      options={item.options}
      value={field.value}
      accessibilityLabel={field.accessibilityLabel}
      direction={item.direction}
      disabled={item.disabled}
      onChange={(checked, pressed) => {
        // The form state gets `checked` in both forms. Only the report differs: the first
        // library's screens are told `pressed` instead.
        field.write(checked);
        field.report(isLegacy ? pressed : checked);
      }}
    />
  );
}

const styles = StyleSheet.create({ answer: { flexDirection: 'row', alignItems: 'center', gap: 10 } });
