/*
 * Wraps an entry's children in a view, with side padding for a map and without any for a list.
 */
import { StyleSheet, View } from 'react-native';
import type { XFormWidgetProps } from '../types';

export const MapFrame = ({ children }: XFormWidgetProps) => <View style={styles.inset}>{children}</View>;

export const ListFrame = ({ children }: XFormWidgetProps) => <View>{children}</View>;

const styles = StyleSheet.create({ inset: { paddingHorizontal: 10 } });
