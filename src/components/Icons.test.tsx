/*
 * Checks which prop of `Icons` wins when several are given, and that an unknown name renders null.
 */
import { render, screen } from '@testing-library/react-native';
import { Path } from 'react-native-svg';
import { keyboardDel } from '@/icons/fields';
import { Icons } from './Icons';

test('a document wins over a name, keeps its colours and fills 26 x 26', () => {
  render(<Icons xml={keyboardDel} name="close" color="#123456" testID="icon" />);
  // 26 is the default size, while 24 x 18 comes from the document's own view box.
  expect(screen.root.props).toMatchObject({ bbWidth: 26, bbHeight: 26, vbWidth: 24, vbHeight: 18 });
  expect(screen.root.props.color).toBeUndefined();
});

test('paths take the fill before the colour', () => {
  const { rerender } = render(<Icons paths={['M0 0h9v9z']} color="#ccc" />);
  expect(screen.UNSAFE_getByType(Path).props.fill).toBe('#ccc');
  // With `color` alone the fill was #ccc; `fill` now overrides it.
  rerender(<Icons paths={['M0 0h9v9z']} color="#ccc" fill="red" />);
  expect(screen.UNSAFE_getByType(Path).props.fill).toBe('red');
});

test('an unknown glyph draws nothing', () => {
  expect(render(<Icons name="no-such-glyph" />).toJSON()).toBeNull();
});
