/*
 * Offers a button that opens a drawer with its own small form, and stores the confirmed result as
 * one object in the outer form. `ButtonDrawer` is bound to the outer field and owns the open
 * state; `MyDrawer` edits a separate form inside a second `FormProvider`, so `content` and
 * `photos` are paths in that inner form. Nothing reaches the outer value until the confirm button
 * passes the inner validation and calls `onChange`.
 */
import { useState } from 'react';
import { FormProvider } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { windowHeight } from '@/components/dimensions';
import { ScrollView } from '@/components/ScrollView';
import { color } from '@/components/theme';
import { UploadBoundary } from '@/core/send/UploadBoundary';
import { NewDrawer } from '@/newcomponents/NewDrawer';
import { uploadsOf, useForm } from '../../useForm';
import type { ButtonDrawerProps, InputProps, Rectification } from '../types';
import { useBoundField } from '../useBoundField';
import { hasContent } from '../values';
import { Button } from './Button';
import { blockStyles } from './blockStyles';
import { FieldError } from './FieldError';
import { Input } from './TextFields';
import { Upload } from './Upload';

const CAPTION = '现场整改';

/** The on-the-spot rectification: a button whose drawer takes a text and up to two photos. */
export function ButtonDrawer(props: ButtonDrawerProps) {
  // The rest is spread onto the button before the field's own props, so an `onPress` given in
  // `buttonProps` gives way to the one that opens the drawer.
  const { title, subtitle, style, ...button } = props.buttonProps ?? {};
  const { value, onChange, message } = useBoundField(props);
  const [visible, setVisible] = useState(false);
  // An empty value never reaches the validator. Once filled, the button shows `subtitle`, or
  // `CAPTION` when there is none, while the drawer keeps `title`.
  const filled = value ? (props.options?.dataValidation ?? hasContent)(value) : false;

  return (
    <View style={blockStyles.frame}>
      <Button
        {...button}
        title={(filled ? subtitle : title) || CAPTION}
        style={[style, filled && styles.filled]}
        onPress={() => setVisible(true)}
      />
      <FieldError message={message} errorComponent={props.errorComponent} indent={10} />
      <MyDrawer visible={visible} setVisible={setVisible} title={title || CAPTION} value={value} onChange={onChange} />
    </View>
  );
}

interface MyDrawerProps {
  visible: boolean;
  setVisible: (visible: boolean) => void;
  title: string;
  value: Rectification | null | undefined;
  onChange: (value: Rectification) => void;
}

/** Its form outlives the drawer's content, so what was entered shows again at the next opening. */
function MyDrawer({ visible, setVisible, title, value, onChange }: MyDrawerProps) {
  const form = useForm({ defaultValues: { content: value?.content ?? '', photos: value?.photos ?? [] } });
  // Closing by itself leaves the outer value as it was.
  const close = () => setVisible(false);
  const confirm = form.handleSubmit(({ content, photos }) => {
    onChange({ content, photos });
    close();
  });
  return (
    <NewDrawer inWindow isOpen={visible} drawerTitle={title} drawerHeight={windowHeight / 2} closeDrawer={close}>
      <FormProvider {...form}>
        <ScrollView style={styles.form}>
          <Input name="content" options={CONTENT_OPTIONS} />
          <UploadBoundary scope={uploadsOf(form.control)}>
            <Upload name="photos" options={{ limit: 2 }} />
          </UploadBoundary>
        </ScrollView>
        <Button title="确定" onPress={confirm} />
      </FormProvider>
    </NewDrawer>
  );
}

const styles = StyleSheet.create({
  filled: { backgroundColor: 'rgba(0,0,0,0.5)' },
  form: { marginHorizontal: 12, paddingTop: 1 },
  content: {
    minHeight: 100,
    paddingVertical: 10,
    fontSize: 15,
    lineHeight: 20,
    backgroundColor: color.upload.background,
  },
});

/**
 * Stands below `styles` because it reads `styles.content` while the module loads, and a `const`
 * can't be read before its declaration has run.
 */
const CONTENT_OPTIONS: InputProps['options'] = {
  placeholder: '处理说明：',
  numberOfLines: 4,
  maxLength: 120,
  textAlignVertical: 'top',
  style: styles.content,
};
