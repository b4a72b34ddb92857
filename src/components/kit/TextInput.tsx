import type { ComponentRef, Ref } from 'react';
import { TextInput as NativeTextInput, type TextInputProps } from 'react-native';
import { useIsBeingSent } from '@/core/send/SendBoundary';

type Props = TextInputProps & { ref?: Ref<ComponentRef<typeof NativeTextInput>> };

/** The app's text input. What is typed while its form is being sent would be lost, so it then takes nothing. */
export function TextInput({ editable = true, ...props }: Props) {
  const sending = useIsBeingSent();
  return <NativeTextInput {...props} editable={editable && !sending} />;
}
