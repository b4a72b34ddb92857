import type { Ref } from 'react';
import { ScrollView as NativeScrollView, type ScrollViewProps, StyleSheet } from 'react-native';

/** The scrolling container of form pages: taps reach its controls while the keyboard is open. */
export function ScrollView(props: ScrollViewProps & { ref?: Ref<NativeScrollView> }) {
  return <NativeScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content} {...props} />;
}

const styles = StyleSheet.create({ content: { paddingBottom: 15 } });
