import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render, renderHook } from '@testing-library/react-native';
import { emitNaviEvent } from '@/platform/navi/ownNavi';
import { QelAmapNavi } from './navi';
import { getAmapNaviListenersCount } from './naviSubscriptions';
import { useAmapNaviGlobalListeners, useAmapNaviListeners } from './useAmapNaviListeners';

jest.useFakeTimers();

test('of the owners only the newest hears, until it leaves; others always hear', () => {
  const heard: string[] = [];
  const listen = (name: string, ownerId?: string) =>
    renderHook(() => useAmapNaviGlobalListeners({ ownerId, onSelectedMpid: (mpid) => heard.push(name + mpid) }));
  listen('A', 'a');
  const newest = listen('B', 'b');
  listen('C');
  QelAmapNavi.selectRoute(['0', '1'], { overlayContext: { orderId: 7 } });
  expect(QelAmapNavi.getCurrentNavigationContext()).toEqual({ orderId: 7, mpid: '0' });

  emitNaviEvent('onSelectedMpid', '1');
  newest.unmount();
  emitNaviEvent('onSelectedMpid', '2');
  expect(heard).toEqual(['B1', 'C1', 'A2', 'C2']);
  expect(QelAmapNavi.getCurrentNavigationContext()).toEqual({ orderId: 7, mpid: '2' });
});

test('a handler that throws is logged and stays subscribed', () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  const onShowPopup = () => JSON.parse('{');
  renderHook(() => useAmapNaviGlobalListeners({ onShowPopup }));
  emitNaviEvent('showPopup', null);
  emitNaviEvent('showPopup', null);
  expect(warn).toHaveBeenCalledTimes(2);
});

const Cover = () => null;
function Listening() {
  useAmapNaviListeners({ onShowPopup: jest.fn() });
  useAmapNaviListeners({ onHidePopup: jest.fn(), keepAliveOnBlur: true });
  useAmapNaviListeners({ onDestroyNavi: jest.fn(), enabled: false });
  return null;
}

test('a covered screen listens only when kept alive', () => {
  const Stack = createStackNavigator();
  const navigation = createNavigationContainerRef<{ Cover: undefined }>();
  render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="Listening" component={Listening} />
        <Stack.Screen name="Cover" component={Cover} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  act(() => navigation.navigate('Cover'));
  expect(getAmapNaviListenersCount()).toMatchObject({ onShowPopup: 0, onHidePopup: 1, onDestroyNavi: 0 });
  act(() => navigation.goBack());
  expect(getAmapNaviListenersCount()).toMatchObject({ onShowPopup: 1, onHidePopup: 1 });
});
