/*
 * Lets a signed-in user change their password and then sends them back to sign in. Each entry of
 * PASSWORD_FIELDS becomes one controlled TextBox, so texts, order and single-field rules come from
 * the rules module. A press on the button runs those rules first through handleSubmit; only a form
 * that passes them reaches submit, which compares the fields with one another before sending.
 */
import { Controller } from 'react-hook-form';
import { StyleSheet } from 'react-native';
import { QelButton } from '@/components/QelButton';
import { ScreenRoot } from '@/components/ScreenRoot';
import { ScrollView } from '@/components/ScrollView';
import { showAlert } from '@/core/alerts';
import { users } from '@/core/models/users';
import { resetTo } from '@/core/navigation/root';
import { useSend } from '@/core/send/useSend';
import { FieldMessage } from '@/forms/FieldMessage';
import { useForm } from '@/forms/useForm';
import { ERROR_COLOR, TextBox } from '../TextBox';
import { PASSWORD_FIELDS, type PasswordForm, passwordConflict } from './rules';

/**
 * Logging out is awaited before the stack is reset, so the sign-in screen does not open while the
 * old session is still being closed.
 */
async function signInAnew() {
  await users.logout();
  resetTo('SignIn');
}

export default function EditPassWordScreen() {
  const { control, handleSubmit } = useForm<PasswordForm>({
    defaultValues: { passWord: '', newPassWord: '', confirmPassWord: '' },
  });
  // The whole form, confirmation included, is what change hands to users.updatePassWord.
  const [change, sending] = useSend(users.updatePassWord, {
    tell: '修改成功请重新登录',
    onArrived: signInAnew,
  });

  // Runs after every field is valid on its own. A conflict, such as a new password equal to the
  // old one, is shown as an alert and nothing is sent.
  function submit(form: PasswordForm) {
    const conflict = passwordConflict(form);
    if (conflict) showAlert(conflict);
    else void change(form);
  }

  return (
    <ScreenRoot noHeader>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.form}>
        {PASSWORD_FIELDS.map(({ name, label, rules }) => (
          <Controller
            key={name}
            name={name}
            control={control}
            rules={rules}
            render={({ field, fieldState }) => (
              <TextBox
                label={label}
                placeholder={`请输入${label}`}
                secureTextEntry
                autoComplete="password"
                value={field.value}
                onChangeText={field.onChange}
                error={
                  fieldState.error ? (
                    <FieldMessage form={control} style={styles.message}>
                      {fieldState.error.message}
                    </FieldMessage>
                  ) : null
                }
              />
            )}
          />
        ))}
        <QelButton loading={sending} style={styles.submit} onPress={handleSubmit(submit)}>
          提交
        </QelButton>
      </ScrollView>
    </ScreenRoot>
  );
}

const styles = StyleSheet.create({
  form: { gap: 16, padding: 16 },
  submit: { marginTop: 12 },
  message: { color: ERROR_COLOR },
});
