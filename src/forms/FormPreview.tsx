import { View } from 'react-native';
import type { FormFieldItem } from './FormFieldItem';

/** Draws an empty box, whatever it is given. */
export function FormPreview(_props: { datas?: readonly FormFieldItem[] }) {
  return <View />;
}
