/*
 * Checks the chip, divider and bitmap helpers as plain functions, and StarRate by rendering and
 * pressing it.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { type ChipSection, pressChip, selectedSections } from './chipSelection';
import { embeddedPng } from './embeddedPng';
import { gridDividers } from './gridDividers';
import { StarRate } from './StarRate';

it.each([
  { muilt: false, presses: [1, 1], selected: [['b']] },
  { muilt: undefined, presses: [1], selected: [['a', 'b']] },
  { muilt: true, presses: [0], selected: [] },
])('chips with muilt $muilt after presses $presses', ({ muilt, presses, selected }) => {
  // The chips are frozen, so pressChip would throw here if it wrote to them instead of copying.
  const items = [
    Object.freeze({ label: '甲', value: 'a', selected: true }),
    Object.freeze({ label: '乙', value: 'b' }),
  ];
  // The presses are applied in turn, each to the result of the one before. The empty second
  // section has no items and must be missing from the selection.
  const options = presses.reduce<ChipSection[]>((held, chip) => pressChip(held, 0, chip), [{ muilt, items }, {}]);
  expect(selectedSections(options).map((section) => section.items.map(({ value }) => value))).toEqual(selected);
});

it.each([
  [3, []],
  [6, [0, 1, 2, 3]],
  [8, [0, 1, 2, 3]],
])('a grid of %i tiles draws no line under its last row', (count, underlined) => {
  // Eight tiles fill two rows exactly: ceil(8 / 4) - 1 = 1 is the last row, so tiles 4 to 7 stay
  // without a line.
  expect([...Array(count).keys()].filter((index) => gridDividers(index, count).below)).toEqual(underlined);
});

it('finds the bitmap inside an icon document', () => {
  expect(embeddedPng('<svg><image href="data:image/png;base64,AA\n BB" width="1"/></svg>')).toBe(
    'data:image/png;base64,AABB',
  );
  expect(embeddedPng('<svg><path d="M0 0"/></svg>')).toBeUndefined();
});

it('stars fill by rating and by press, and report the position from 0', () => {
  const onPress = jest.fn();
  const filled = () => screen.getAllByRole('button', { selected: true }).length;
  render(<StarRate rating={2.5} onPress={onPress} />);
  // Star 3 is not reached, since 3 <= 2.5 is false.
  expect(filled()).toBe(2);
  fireEvent.press(screen.getByLabelText('4星'));
  // The new rating is 0, so the four stars filled by the press must survive it.
  screen.rerender(<StarRate rating={0} />);
  expect(filled()).toBe(4);
  expect(onPress).toHaveBeenCalledWith(3);
});
