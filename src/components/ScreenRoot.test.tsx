/*
 * Checks who answers the header's back icon and who answers the phone's back key. The platform key
 * module is replaced by a set of handlers that pressBackKey runs by hand, and smartGoBack is
 * mocked so that going back can be counted. Pages are shown inside a real stack navigator because
 * the frame uses navigation.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { smartGoBack } from '@/core/navigation/goBack';
import { useHardwareBackPress } from './hooks/useHardwareBackPress';
import { ScreenRoot } from './ScreenRoot';

/**
 * Jest lets a mock factory use outer variables whose names start with "mock", so the prefix has to
 * stay.
 */
const mockBackHandlers = new Set<() => boolean>();

jest.mock('@/core/navigation/goBack');
jest.mock('@/platform/backKey', () => ({
  onBackKey(handler: () => boolean) {
    mockBackHandlers.add(handler);
    return { remove: () => mockBackHandlers.delete(handler) };
  },
}));

const Stack = createStackNavigator();
/**
 * Asks the newest handler first and stops at the first that returns true, so the order of
 * registration decides who gets the key.
 */
const pressBackKey = () => [...mockBackHandlers].reverse().some((handler) => handler());

function show(Screen: () => React.ReactNode) {
  render(
    <NavigationContainer>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="Page" component={Screen} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
}

test('the header icon runs backFun; the back key never does', () => {
  const backFun = jest.fn();
  // A null headerLeft keeps the back icon, which the next line finds by its label.
  show(() => <ScreenRoot headerLeft={null} backFun={backFun} />);
  fireEvent.press(screen.getByRole('button', { name: '返回' }));
  expect(smartGoBack).not.toHaveBeenCalled();
  pressBackKey();
  expect(smartGoBack).toHaveBeenCalledTimes(1);
  // Still one call, from the icon, after the key press went to smartGoBack.
  expect(backFun).toHaveBeenCalledTimes(1);
});

const onBack = jest.fn();

function PageWithOwnBack() {
  useHardwareBackPress('hardwareBackPress', onBack);
  return <ScreenRoot />;
}

test("a screen's own back handler is asked before the frame's", () => {
  show(PageWithOwnBack);
  pressBackKey();
  expect(onBack).toHaveBeenCalledTimes(1);
  expect(smartGoBack).not.toHaveBeenCalled();
});
