import { act, render, screen } from '@testing-library/react-native';
import { DeviceEventEmitter, View } from 'react-native';
import { KeyboardSpace } from './KeyboardSpace';

test('it gives the keyboard its room under a header too', () => {
  // The header above it is no part of its holder, so only its place in the window shows the 96 points.
  jest.spyOn(View.prototype, 'measure').mockImplementation((report) => report(0, 0, 390, 700, 0, 96));
  render(<KeyboardSpace />);
  act(() => DeviceEventEmitter.emit('keyboardDidShow', { endCoordinates: { screenY: 500 } }));
  expect(screen.getByTestId('keyboard-space')).toHaveStyle({ paddingBottom: 296 });
  act(() => DeviceEventEmitter.emit('keyboardDidHide', {}));
  expect(screen.getByTestId('keyboard-space')).toHaveStyle({ paddingBottom: 0 });
});
