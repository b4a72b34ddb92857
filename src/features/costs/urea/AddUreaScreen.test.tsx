/*
 * Checks that the mask's caption follows loadingStatus in the model, and that leaving the screen
 * sets it back to 0. A real navigator hosts the screen, because it relies on navigation and route
 * params, while the api module is mocked.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, screen } from '@testing-library/react-native';
import type { ParamList } from '@/core/navigation/types';
import { pass, show } from '@/testing/uploadRig';
import AddUreaScreen from './AddUreaScreen';
import { addUrea } from './model';

jest.mock('./api');
jest.useFakeTimers();

const Stack = createStackNavigator<ParamList>();

test('a mask names each phase of a refuelling, and the next scan starts without it', async () => {
  show(
    <NavigationContainer>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="AddUrea" component={AddUreaScreen} initialParams={{ deviceId: 'D1', firmName: 'hy' }} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await pass();
  const captions = ['加注确认中', '请加注', '加注进行中，将在3后返回'];
  // Gives all captions on display, so comparing with a single one also proves that the other two
  // are absent.
  const shown = () => captions.filter((caption) => screen.queryByText(caption));
  expect(shown()).toEqual([]);
  // The index counts from 0 and the phases from 1: index 0 sets phase 1, 加注确认中.
  for (const [index, caption] of captions.entries()) {
    act(() => addUrea.update({ loadingStatus: index + 1 }));
    expect(shown()).toEqual([caption]);
  }
  // Unmounting runs the effect's clean-up, which calls resetPage.
  screen.unmount();
  expect(addUrea.getState().loadingStatus).toBe(0);
});
