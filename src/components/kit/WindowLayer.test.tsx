/*
 * Checks over three renders that a window layer draws nothing while it starts behind a page, opens
 * once it is in front, and then stays open and keeps redrawing when it is behind again.
 */
import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { InFrontContext } from '@/core/navigation/InFrontContext';
import { WindowLayer } from './WindowLayer';

test('an open window stays and draws on beneath a page, but none opens there', () => {
  const app = (inFront: boolean, text: string) => (
    <InFrontContext value={inFront}>
      <WindowLayer>
        <Text>{text}</Text>
      </WindowLayer>
    </InFrontContext>
  );
  render(app(false, '9日'));
  expect(screen.toJSON()).toBeNull();
  screen.rerender(app(true, '9日'));
  screen.rerender(app(false, '10日'));
  expect(screen.getByText('10日')).toBeVisible();
});
