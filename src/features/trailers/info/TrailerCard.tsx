/*
 * Draws one trailer as a card: its number, fleet and zone at the top beside the move button, and
 * below them the lines that `cardLines` makes from the record. Whether the trailer is being moved
 * is read from the record on each render, so the card changes once the parent passes a newer one.
 * The card itself sends no request.
 */
import { StyleSheet, View } from 'react-native';
import { QelButton } from '@/components/QelButton';
import { Text } from '@/components/Text';
import { cardSurface, color, fontSize } from '@/components/theme';
import { LabelledText } from '../LabelledText';
import { cardLines } from './rules';
import type { TrailerInfoRecord } from './types';

interface Props {
  trailer: TrailerInfoRecord;
  /**
   * Gets the whole record, in both states of the button. The handler has to look at `moveTrailer`
   * itself if a trailer already on the move needs other treatment.
   */
  onMove: (trailer: TrailerInfoRecord) => void;
}

export function TrailerCard({ trailer, onMove }: Props) {
  // The loose comparison catches null and undefined, whether the move or only its id is missing.
  // An id of 0 would still count as a move.
  const isMoving = trailer.moveTrailer?.id != null;
  // Missing fleet or zone names turn into empty text, so the word "undefined" never shows.
  // `textStyle` is passed only during a move and is otherwise left out altogether. Each line takes
  // the label of its first pair as its key, so `cardLines` must give no empty line and no two
  // lines that begin with the same label.
  return (
    <View testID="trailer-card" style={styles.card}>
      <View style={styles.head}>
        <View style={styles.identity}>
          <Text style={styles.number}>{trailer.trailerId}</Text>
          <Text style={styles.owner}>{`${trailer.fleetName ?? ''}  ${trailer.zoneName ?? ''}`}</Text>
        </View>
        <QelButton
          type={isMoving ? 'cancel' : 'primary'}
          style={[styles.button, isMoving && styles.movingButton]}
          {...(isMoving && { textStyle: styles.movingText })}
          onPress={() => onMove(trailer)}
        >
          {isMoving ? '已挪挂' : '挪挂'}
        </QelButton>
      </View>
      {cardLines(trailer).map((pairs) => (
        <LabelledText key={pairs[0][0]} pairs={pairs} />
      ))}
    </View>
  );
}

/**
 * `movingButton` comes after `button` in the style list and changes only the border colour, so the
 * button keeps its size of 80 by 40 in both states.
 */
const styles = StyleSheet.create({
  card: { ...cardSurface, marginHorizontal: 12, padding: 12, gap: 8 },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingBottom: 10,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: color.border.split,
  },
  identity: { flex: 1, gap: 2 },
  number: { fontSize: fontSize.big, fontWeight: 'bold' },
  owner: { fontSize: fontSize.common, color: color.font.textTips },
  button: { width: 80, height: 40, paddingHorizontal: 0 },
  movingButton: { borderColor: color.font.textTips },
  movingText: { fontSize: fontSize.minor, color: color.font.textTips },
});
