/*
 * Holds the colours and base styles that the move task screens share, so their cards, badges and
 * dialogs look alike.
 */
import { StyleSheet } from 'react-native';
import { cardSurface, color, size } from '@/components/theme';

export const ORANGE = '#FC9E51';
export const SHADE = 'rgba(0,0,0,0.5)';

/** A badge's text colour and ground. */
export const TONES = {
  orange: { color: '#EE783B', backgroundColor: '#FDF8ED' },
  red: { color: '#F03D3D', backgroundColor: 'rgba(240,61,61,0.12)' },
  green: { color: '#1FA24A', backgroundColor: 'rgba(52,199,89,0.12)' },
  blue: { color: '#4A7CF4', backgroundColor: 'rgba(74,124,244,0.12)' },
} as const;

/**
 * Other style sheets spread these entries into their own, so a change to card also reaches the
 * counters, the steps and the notice dialogs.
 */
export const look = StyleSheet.create({
  card: { ...cardSurface, marginHorizontal: 12, padding: 14, gap: 10 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  heading: { fontWeight: size.midWeight },
  minor: { fontSize: size.minor, color: color.font.textTips },
});
