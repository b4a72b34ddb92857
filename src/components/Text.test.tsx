/*
 * Nests one Text in another and checks that the inner one is left without a style of its own,
 * which lets it inherit.
 */
import { render, screen } from '@testing-library/react-native';
import { Text } from './Text';

test('only the outermost text takes the default style, so an inner one inherits', () => {
  render(
    <Text style={{ fontSize: 12 }}>
      运费<Text>120</Text>
    </Text>,
  );
  expect(screen.getByText('运费120')).toHaveStyle({ fontSize: 12, color: '#333333' });
  expect(screen.getByText('120').props.style).toBeUndefined();
});
