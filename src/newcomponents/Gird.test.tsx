/*
 * Renders two tiles and counts the red views inside each: the one with `showTip` must have one,
 * the one with `tipNum: 12` none.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet, View } from 'react-native';
import { BADGE_RED } from '@/components/cards/Badge';
import { Gird } from './Gird';

/**
 * A style prop may be an array or nested, so it is flattened before its `backgroundColor` is read.
 */
const redMarks = (tile: string) =>
  screen
    .getByLabelText(tile)
    .findAllByType(View)
    .filter(({ props }) => StyleSheet.flatten(props.style)?.backgroundColor === BADGE_RED);

test('a tile is marked with a dot, never with a count, and a press hands back its record', () => {
  const onPress = jest.fn();
  const training = { text: '培训', showTip: true, url: 'Training' };
  render(<Gird data={[training, { text: '考勤', tipNum: 12 }]} onPress={onPress} />);
  expect(redMarks('培训')).toHaveLength(1);
  expect(redMarks('考勤')).toHaveLength(0);
  fireEvent.press(screen.getByLabelText('培训'));
  expect(onPress).toHaveBeenCalledWith(training);
});
