/*
 * Starts an app whose one screen is a controlled text field. Each key goes through the form's
 * state and back into `value`, as the least a form keystroke costs.
 */
import { useController, useForm } from 'react-hook-form';
import { TextInput } from 'react-native';
import { startWithScreen } from './startWithScreen';

function OneFieldForm() {
  const { control } = useForm({ defaultValues: { remark: '' } });
  const { field } = useController({ control, name: 'remark' });
  return <TextInput aria-label="备注" value={field.value} onChangeText={field.onChange} />;
}

export const start = () => startWithScreen(OneFieldForm);
