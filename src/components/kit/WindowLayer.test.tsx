import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { TextInput } from 'react-native';
import { InFrontContext } from '@/core/navigation/InFrontContext';
import { WindowLayer } from './WindowLayer';

function TypedName() {
  const [name, setName] = useState('');
  return <TextInput aria-label="姓名" value={name} onChangeText={setName} />;
}

test('a window steps aside for the page over its screen, and comes back with what was typed', () => {
  const app = (inFront: boolean) => (
    <InFrontContext value={inFront}>
      <WindowLayer>
        <TypedName />
      </WindowLayer>
    </InFrontContext>
  );
  const { rerender } = render(app(true));
  fireEvent.changeText(screen.getByLabelText('姓名'), '张建国');
  rerender(app(false));
  expect(screen.queryByLabelText('姓名')).toBeNull();
  rerender(app(true));
  expect(screen.getByLabelText('姓名')).toHaveDisplayValue('张建国');
});
