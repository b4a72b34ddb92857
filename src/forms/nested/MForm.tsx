/*
 * Draws a list of field entries inside a react-hook-form context. `MForm` puts the form's methods
 * into the context, and each visible entry's `type` picks a component from `FIELDS`, which
 * receives the entry itself as props. Nested lists are walked recursively, so the result keeps
 * their order. After the entries come `children` and then `extraComponent`, all in one scroll
 * view.
 */
import { type ComponentType, Fragment, isValidElement, memo, type ReactElement } from 'react';
import { type FieldValues, FormProvider, type UseFormReturn } from 'react-hook-form';
import { type ScrollViewProps, StyleSheet } from 'react-native';
import { ScrollView } from '@/components/ScrollView';
import { color } from '@/components/theme';
import { UploadBoundary } from '@/core/send/UploadBoundary';
import { uploadsOf } from '../useForm';
import { Button } from './fields/Button';
import { ButtonDrawer } from './fields/ButtonDrawer';
import { Checkbox, Radio } from './fields/Choices';
import { Dropdown } from './fields/Dropdown';
import { SearchBar } from './fields/SearchBar';
import { Select } from './fields/Select';
import { Input, Remark } from './fields/TextFields';
import { Template, Title } from './fields/Title';
import { Upload } from './fields/Upload';
import { renderSlot } from './renderSlot';
import type { FieldKind, FieldPropsByKind, MFormEntries, MFormItem, Slot } from './types';

/**
 * The memoized kinds skip a render caused by the parent while every member of their entry keeps
 * its identity, so an entry rebuilt with a new `rules` or `options` object renders again. The
 * mapped type demands a component for every `FieldKind`.
 */
const FIELDS: { [Kind in FieldKind]: ComponentType<FieldPropsByKind[Kind]> } = {
  radio: memo(Radio),
  checkbox: memo(Checkbox),
  input: memo(Input),
  remark: memo(Remark),
  searchBar: memo(SearchBar),
  select: memo(Select),
  upload: memo(Upload),
  buttonDrawer: memo(ButtonDrawer),
  dropdown: memo(Dropdown),
  title: Title,
  template: Template,
  button: Button,
};

const isGroup = (element: unknown): element is MFormEntries => Array.isArray(element);

function renderEntry<Kind extends FieldKind>(entry: MFormItem<Kind>, position: number) {
  // A hidden entry still takes up its position, so showing or hiding it leaves the keys of its
  // neighbours unchanged: the third entry keeps the suffix `-2` either way.
  if (entry.hide) return null;
  const Field: ComponentType<FieldPropsByKind[Kind]> | undefined = FIELDS[entry.type];
  // A `type` outside the table finds no component and draws nothing instead of throwing.
  return Field ? <Field key={`${entry.name}-${position}`} {...entry} /> : null;
}

function renderGroup(group: MFormEntries) {
  return group.map((element, position): ReactElement | null =>
    // biome-ignore lint/suspicious/noArrayIndexKey: a group has no identity but its position
    isGroup(element) ? <Fragment key={position}>{renderGroup(element)}</Fragment> : renderEntry(element, position),
  );
}

export interface MFormProps<Values extends FieldValues> extends ScrollViewProps {
  formDatas?: MFormEntries | null;
  /** The screen's own `useForm({ mode: 'all' })`, through which it validates and reads the values. */
  formMethods: UseFormReturn<Values>;
  /** Replaces members of `formMethods` for the fields. */
  formOptions?: Partial<UseFormReturn<Values>>;
  /**
   * Only a single element is drawn; a string or an array fails `isValidElement` and is dropped.
   */
  children?: ReactElement | null;
  extraComponent?: Slot;
}

/** Draws nested lists of field entries over a form that the screen keeps. */
export function MForm<Values extends FieldValues>({
  formDatas,
  formMethods,
  formOptions,
  children,
  extraComponent,
  style,
  ...props
}: MFormProps<Values>) {
  return (
    <FormProvider {...formMethods} {...formOptions}>
      <UploadBoundary scope={uploadsOf(formMethods.control)}>
        <ScrollView style={[styles.form, style]} {...props}>
          {isGroup(formDatas) ? renderGroup(formDatas) : null}
          {isValidElement(children) ? children : null}
          {renderSlot(extraComponent)}
        </ScrollView>
      </UploadBoundary>
    </FormProvider>
  );
}

const styles = StyleSheet.create({ form: { margin: 10, backgroundColor: color.background.blockBg } });
