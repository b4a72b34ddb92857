/*
 * Checks what one press of the hardware back key closes when panels are open in a real stack
 * navigator. Each test shows its content on a Form screen above Home, opens panels by their
 * buttons, sends the key event and compares the front route and the panels still visible. Fake
 * timers stand behind every step, so actions go through `settleAfter`, which lets movements finish
 * before anything is checked.
 */
import { createNavigationContainerRef, NavigationContainer, StackActions } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type ComponentType, type PropsWithChildren, type ReactNode, useState } from 'react';
import { DeviceEventEmitter } from 'react-native';
import { Button } from '../kit/Button';
import { ModalBox } from '../ModalBox';
import { NewDrawer } from '../NewDrawer';
import { ScreenRoot } from '../ScreenRoot';
import { Text } from '../Text';
import { TulvModal } from '../TulvModal';
import { TabPages } from '../tabs/TabPages';
import { useHardwareBackPress } from './useHardwareBackPress';

type PanelProps = { visible: boolean; onDismiss: () => void; maskClosable?: boolean; children: ReactNode };

const Stack = createStackNavigator();
const tree = createNavigationContainerRef<Record<string, undefined>>();

beforeEach(() => jest.useFakeTimers());

function settleAfter(action: () => unknown) {
  // `void` drops the action's result, so act stays synchronous whatever the action returns. The
  // clock moves in a second act, after the renders and effects of the first have started their
  // timers.
  act(() => void action());
  act(() => jest.advanceTimersByTime(3000));
}

const press = (name: string) => settleAfter(() => fireEvent.press(screen.getByText(name)));
/**
 * Emits the event by which React Native announces the key on Android, so the real subscriptions
 * answer it.
 */
const pressBackKey = () => settleAfter(() => DeviceEventEmitter.emit('hardwareBackPress'));
const push = (route: string) => settleAfter(() => tree.dispatch(StackActions.push(route)));

/** The route in front, and the open panels. */
const shown = () => [tree.getCurrentRoute()?.name, ...['外层', '内层'].filter((text) => screen.queryByText(text))];

/**
 * `closeDrawer` is the dismissal, so `visible` falls only when the drawer reports the end of its
 * closing.
 */
const Drawer = ({ visible, onDismiss, ...props }: PanelProps) => (
  <NewDrawer isOpen={visible} closeDrawer={onDismiss} {...props} />
);

function Opener({
  name,
  panel: Panel = Drawer,
  children,
}: {
  name: string;
  panel?: typeof Drawer;
  children?: ReactNode;
}) {
  // Each opener holds its own state, so one nested in another's panel opens and closes
  // independently.
  const [visible, setVisible] = useState(false);
  return (
    <>
      <Button onPress={() => setVisible(true)}>{`打开${name}`}</Button>
      <Panel visible={visible} onDismiss={() => setVisible(false)}>
        <Text>{name}</Text>
        {children}
      </Panel>
    </>
  );
}

/** Opens a screen with this content over another. */
function show(content: ReactNode, Frame: ComponentType<PropsWithChildren> = ScreenRoot) {
  render(
    <NavigationContainer ref={tree}>
      <Stack.Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
        <Stack.Screen name="Home" component={ScreenRoot} />
        <Stack.Screen name="Form">{() => <Frame>{content}</Frame>}</Stack.Screen>
        <Stack.Screen name="Above" component={ScreenRoot} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // Home stays beneath, so a key press that no panel takes shows up as a return to Home.
  push('Form');
}

test('nested drawers close one by one before the screen is left, and wait while another screen covers them', () => {
  show(
    <Opener name="外层">
      <Opener name="内层" />
    </Opener>,
  );
  press('打开外层');
  press('打开内层');
  // Covers Form while both drawers are open.
  push('Above');
  // One row for each press: the first removes only the covering screen, the next two close the
  // inner and then the outer drawer, and the fourth leaves Form.
  for (const left of [['Form', '外层', '内层'], ['Form', '外层'], ['Form'], ['Home']]) {
    pressBackKey();
    expect(shown()).toEqual(left);
  }
});

// The last column is what remains after one press. Form alone means that the panel closed; with
// the panel's name beside it, the key was used up although nothing closed.
test.each<[string, typeof Drawer, string[]]>([
  ['a filter panel', TulvModal, ['Form']],
  ['a dialog in the screen', (props) => <ModalBox useView {...props} />, ['Form']],
  ['a drawer that its mask does not close', (props) => <Drawer {...props} maskClosable={false} />, ['Form', '外层']],
])('%s keeps its screen', (_, panel, left) => {
  show(<Opener name="外层" panel={panel} />);
  press('打开外层');
  pressBackKey();
  expect(shown()).toEqual(left);
});

test('a drawer in a hidden tab page does not take the key', () => {
  const routes = ['甲', '乙'].map((title) => ({ key: title, title }));
  // Only the first page has a drawer. It is still open when the second tab is pressed, so a hidden
  // drawer that took the key would keep Form in front.
  show(<TabPages routes={routes} renderScene={({ route }) => (route.key === '甲' ? <Opener name="外层" /> : null)} />);
  press('打开外层');
  settleAfter(() => fireEvent.press(screen.getByRole('tab', { name: '乙' })));
  pressBackKey();
  expect(shown()).toEqual(['Home']);
});

const onBack = jest.fn();

/**
 * Registers its handler in the component around ScreenRoot, as a screen with its own back handling
 * does.
 */
function FrameWithOwnHandler(props: PropsWithChildren) {
  useHardwareBackPress('hardwareBackPress', onBack);
  return <ScreenRoot {...props} />;
}

test("a screen's own handler is asked before its drawers", () => {
  show(<Opener name="外层" />, FrameWithOwnHandler);
  press('打开外层');
  pressBackKey();
  // The mock returns undefined, yet the key must count as handled: the drawer stays open and Form
  // stays in front.
  expect(onBack).toHaveBeenCalledTimes(1);
  expect(shown()).toEqual(['Form', '外层']);
});
