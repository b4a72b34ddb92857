import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { Scroller } from './kit/Scroller';

/** The scrolling container of form pages: taps reach its controls while the keyboard is open. */
export function ScrollView(props: ComponentProps<typeof Scroller>) {
  return <Scroller keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content} {...props} />;
}

const styles = StyleSheet.create({ content: { paddingBottom: 15 } });
