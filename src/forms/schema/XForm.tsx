import { useMemo, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { ScrollView } from '@/components/ScrollView';
import { useLastingLayoutEffect } from '@/core/hooks/lasting';
import { useEvent } from '@/core/hooks/useEvent';
import { UploadBoundary } from '@/core/send/UploadBoundary';
import { useRefusal } from '../FieldMessage';
import { Ctx, Store2Ctx, StoreCtx, type Tools } from './contexts';
import { mapping as defaultMapping, type WidgetMapping } from './getWidgetName';
import { Core } from './render/Core';
import { ROOT } from './state/paths';
import { useStableByText } from './state/useStableByText';
import type { XFormErrors, XFormSchema, XFormWatch, XFormWidgets } from './types';
import type { XFormHandle } from './useXForm';
import { Watcher } from './Watcher';

export interface XFormProps<Values extends object> extends Pick<Tools, 'onValuesChange'> {
  form: XFormHandle<Values>;
  /** Taken in when its JSON text changes, so the functions in it stay those of that display. */
  schema?: XFormSchema;
  /** Read at first display only, like `mapping` and `onValuesChange`. */
  widgets?: XFormWidgets;
  mapping?: WidgetMapping;
  watch?: XFormWatch;
  /** Called after every submission, valid or not, unless an unfinished upload has refused it. */
  onFinish?(data: Values, errors: XFormErrors): unknown;
  /** Called after `onFinish` when no rule failed. */
  onValidateSubmit?(data: Values, errors: XFormErrors): unknown;
  /** When given, true or false, it wins over the entries' own. */
  readOnly?: boolean;
  readOnlyVerticalLayout?: boolean;
  removeHiddenData?: boolean;
  /** Further values for expressions to read. */
  extendParseData?: object;
  globalProps?: object;
  style?: StyleProp<ViewStyle>;
}

/** The schema form without widgets of its own; screens use `TulvForm`. */
export function XForm<Values extends object>(props: XFormProps<Values>) {
  const { readOnly, readOnlyVerticalLayout = false, removeHiddenData = true, watch = {} } = props;
  const { store } = props.form;
  const refuse = useRefusal();
  const schema = useStableByText(props.schema);
  const extendParseData = useStableByText(props.extendParseData ?? {});
  const globalProps = useStableByText(props.globalProps ?? {});

  const onSubmitted = useEvent((submitData: object, errors: XFormErrors) => {
    // That the schema's fields and rules make up `Values` is the screen's promise.
    const data = submitData as Values;
    props.onFinish?.(data, errors);
    if (Object.keys(errors).length === 0) props.onValidateSubmit?.(data, errors);
    else refuse({ form: store, errors });
  });

  // Layout effects, so that the fields are there before the first paint and before the screen's own effects.
  useLastingLayoutEffect(() => store.attach({ removeHiddenData, onSubmitted }), [store, removeHiddenData, onSubmitted]);
  useLastingLayoutEffect(() => store.syncExtendParseData(extendParseData), [store, extendParseData]);
  useLastingLayoutEffect(() => {
    if (schema?.type) store.syncStuff(schema);
  }, [store, schema]);

  const shared = useMemo(() => ({ store, globalProps }), [store, globalProps]);
  const flags = useMemo(() => ({ readOnly, readOnlyVerticalLayout }), [readOnly, readOnlyVerticalLayout]);
  const [tools] = useState<Tools>({
    widgets: props.widgets ?? {},
    mapping: { ...defaultMapping, ...props.mapping },
    onValuesChange: props.onValuesChange,
  });

  return (
    <StoreCtx value={shared}>
      <Store2Ctx value={flags}>
        <Ctx value={tools}>
          <ScrollView style={props.style}>
            {Object.entries(watch).map(([key, watcher]) => (
              <Watcher key={key} store={store} watchKey={key} watcher={watcher} />
            ))}
            <UploadBoundary scope={store.uploads}>
              <Core dataPath={ROOT} />
            </UploadBoundary>
          </ScrollView>
        </Ctx>
      </Store2Ctx>
    </StoreCtx>
  );
}
