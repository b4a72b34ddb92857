/*
 * Connects a field of the store to the widget that draws it. `RenderField` supplies the value,
 * error and read-only state, together with a handler that writes changes back. `ExtendedWidget`
 * then finds the widget by name and merges in the entry's own settings; if the name has no widget,
 * the schema is printed instead.
 */
import { type ComponentType, type ReactNode, useEffect, useRef, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { color } from '@/components/theme';
import { useEvent } from '@/core/hooks/useEvent';
import { useStore, useStore2, useTools } from '../contexts';
import { getWidgetName } from '../getWidgetName';
import type { Field } from '../state/resolveFields';
import { toText } from '../state/toText';
import type { ResolvedEntry, XFormWidgetProps } from '../types';

/** Binds one field to the form and draws its widget. */
export function RenderField({ field, children }: { field: Field; children?: ReactNode }) {
  const { store } = useStore();
  // `readOnly` gets no default here, because undefined lets the entry's own flag decide below. A
  // form-level false overrides an entry's true.
  const { readOnly, readOnlyVerticalLayout = false } = useStore2();
  // Errors are kept by registered name, such as 'legs/0//price', whereas values are written by
  // data path, such as 'legs[0].price'.
  const error = useSyncExternalStore(store.subscribe, () => store.validator.errors[field.name]);
  const onChange = useFieldChange(field.path);

  return (
    <ExtendedWidget
      schema={field.entry}
      value={field.value}
      heldValue={field.value}
      onChange={onChange}
      readOnly={readOnly ?? field.entry.readOnly}
      readOnlyVerticalLayout={readOnlyVerticalLayout}
      error={error}
      getFormData={() => store.formData}
    >
      {children}
    </ExtendedWidget>
  );
}

/** A late result, such as an upload's, follows its row when that moves up and is dropped when the row is gone. */
function useFieldChange(dataPath: string) {
  const { store } = useStore();
  const { onValuesChange } = useTools();
  const isGone = useRef(false);
  useEffect(() => {
    // Set again on every mount, because React's Strict Mode runs the cleanup once on a component
    // that stays. Otherwise the field would ignore its changes from then on.
    isGone.current = false;
    return () => {
      isGone.current = true;
    };
  }, []);

  return useEvent((value: unknown) => {
    if (isGone.current) return;
    // Must be read before `write`, which replaces the form data. An equal value makes `write`
    // return false, and the screen is not told.
    const formerData = store.formData;
    const changed = { [dataPath]: value };
    if (store.write(changed)) onValuesChange?.(changed, formerData);
  });
}

const NO_PROMPT = { placeholder: '' };

export function transformProps(props: XFormWidgetProps): XFormWidgetProps {
  const { defaultValue, ...settings } = props.schema.props ?? {};
  // The entry's settings come last and win over the bound props, so a `readOnly` among them also
  // decides whether the placeholder is blanked.
  const widgetProps = { ...props, ...settings };
  return widgetProps.readOnly ? { ...widgetProps, ...NO_PROMPT } : widgetProps;
}

function ExtendedWidget(props: XFormWidgetProps) {
  const { widgets, mapping } = useTools();
  const name = getWidgetName(props.schema, mapping) ?? '';
  // Only own keys count, so a name like 'constructor' does not find an inherited member.
  if (!Object.hasOwn(widgets, name)) return <ErrorSchema schema={props.schema} />;
  // The entry's type has already tied its `props` to the widget's name.
  const Widget = widgets[name] as ComponentType<XFormWidgetProps>;
  return <Widget {...transformProps(props)} />;
}

function ErrorSchema({ schema }: { schema: ResolvedEntry }) {
  return (
    <View>
      <Text style={styles.complaint}>schema未匹配到展示组件：</Text>
      <Text>{toText({ schema })}</Text>
    </View>
  );
}

const styles = StyleSheet.create({ complaint: { color: color.label.tips } });
