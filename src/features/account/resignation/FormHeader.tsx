/*
 * Draws the resignation form from a schema, with its two buttons and the heading of the list
 * below. The form handle belongs to the caller: the buttons call its resetFields and submit, and
 * FR receives onApply as the handler for validated input.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { QelButton } from '@/components/QelButton';
import { Text } from '@/components/Text';
import { cardSurface, size } from '@/components/theme';
import { FR } from '@/forms/schema/TulvForm';
import type { XFormHandle } from '@/forms/schema/useXForm';
import { ResignReasonTextarea } from './ResignReasonTextarea';
import { resignationSchema } from './schema';
import type { ResignApplication } from './types';

/**
 * Gives the schema's "textarea" fields the version with the privacy notice. Kept outside the
 * component so that the object is the same on each render.
 */
const WIDGETS = { textarea: ResignReasonTextarea };

interface Props {
  form: XFormHandle<ResignApplication>;
  busy: boolean;
  onApply(application: ResignApplication): unknown;
}

/** The application form, and the title of the records under it. */
export function FormHeader({ form, busy, onApply }: Props) {
  // The initializer runs on the first render only, so the schema object stays the same while the
  // user types. The earliest date is therefore counted from when the form was mounted.
  const [schema] = useState(() => resignationSchema(Date.now()));

  return (
    <>
      <View style={styles.card}>
        <FR form={form} schema={schema} widgets={WIDGETS} onValidateSubmit={onApply} />
        <View style={styles.buttons}>
          <QelButton type="cancel" style={styles.button} onPress={form.resetFields}>
            取消
          </QelButton>
          <QelButton disabled={busy} style={styles.button} onPress={form.submit}>
            确定
          </QelButton>
        </View>
      </View>
      <Text role="heading" style={styles.title}>
        申请记录
      </Text>
    </>
  );
}

const styles = StyleSheet.create({
  card: { ...cardSurface, margin: 12, padding: 12 },
  buttons: { flexDirection: 'row', gap: 12, marginTop: 12 },
  button: { flex: 1 },
  title: { marginHorizontal: 16, marginTop: 4, marginBottom: 12, fontWeight: size.midWeight },
});
