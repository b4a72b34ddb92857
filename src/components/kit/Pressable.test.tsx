/*
 * Checks how far the touch area is extended around controls of various sizes.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Pressable } from './Pressable';

// A width of 26 lacks 14 of the 40 points, hence 7 on each side; a given `hitSlop` replaces only
// the sides it names.
test.each([
  ['small', { width: 26, height: 16 }, undefined, { left: 7, right: 7, top: 12, bottom: 12 }],
  ['wide', { width: 120, height: 28 }, undefined, { left: 0, right: 0, top: 6, bottom: 6 }],
  ['with a neighbour at its right', { width: 26, height: 48 }, { right: 3 }, { left: 7, right: 3, top: 0, bottom: 0 }],
])('a %s control is reached within 40 points', (_, layout, hitSlop, reach) => {
  render(<Pressable role="button" hitSlop={hitSlop} />);
  fireEvent(screen.getByRole('button'), 'layout', { nativeEvent: { layout } });
  expect(screen.getByRole('button').props.hitSlop).toEqual(reach);
});
