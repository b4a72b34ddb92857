import { fireEvent, renderAsync, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { TextInput } from 'react-native';
import { InFrontContext } from '@/core/navigation/InFrontContext';
import { WindowLayer } from './WindowLayer';

function TypedName() {
  const [name, setName] = useState('');
  return <TextInput aria-label="姓名" value={name} onChangeText={setName} />;
}

test('a window steps aside for the page over its screen, and comes back with what was typed', async () => {
  const app = (inFront: boolean) => (
    <InFrontContext value={inFront}>
      <WindowLayer>
        <TypedName />
      </WindowLayer>
    </InFrontContext>
  );
  const { rerenderAsync } = await renderAsync(app(true));
  fireEvent.changeText(screen.getByLabelText('姓名'), '张建国');
  await rerenderAsync(app(false));
  expect(screen.toJSON()).toBeNull();
  await rerenderAsync(app(true));
  expect(screen.toJSON()).not.toBeNull();
  expect(screen.getByLabelText('姓名')).toHaveDisplayValue('张建国');
});
