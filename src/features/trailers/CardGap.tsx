/*
 * Draws the empty strip, 10 high, that separates cards in a list.
 */
import { StyleSheet, View } from 'react-native';

export const CardGap = () => <View style={styles.gap} />;

const styles = StyleSheet.create({ gap: { height: 10 } });
