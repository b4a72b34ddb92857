import { useState } from 'react';
import type { TextInputProps } from 'react-native';

/** Makes a text input as high as its text: the props to give it, and its height once that has been measured. */
export function useGrowingHeight() {
  const [height, setHeight] = useState<number>();
  const onContentSizeChange: TextInputProps['onContentSizeChange'] = ({ nativeEvent }) =>
    setHeight(nativeEvent.contentSize.height);
  // A browser's text area starts two rows high unless told otherwise; Android has no use for `rows`.
  return { growing: { rows: 1, multiline: true, onContentSizeChange }, height };
}
