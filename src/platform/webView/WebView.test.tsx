/*
 * Renders the native `WebView` over a mocked `react-native-webview` that passes its props on, so
 * that the tests can fire events at them. `mockCreated` counts the mounts, which tells a new view
 * from one that was merely rendered again.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { AppState, type AppStateStatus } from 'react-native';
import type { WebViewHandle } from './types';
import { WebView } from './WebView';

const mockPostMessage = jest.fn();
const mockCreated = jest.fn();
jest.mock('react-native-webview', () => ({
  WebView({ ref, ...props }: { ref: unknown }) {
    // A factory that Jest lifts above the imports cannot use the imported React, so it requires
    // its own.
    const { createElement, useEffect, useImperativeHandle } = require('react');
    useImperativeHandle(ref, () => ({ postMessage: mockPostMessage }));
    // The empty list makes this run once per mount, and `void` keeps the effect from returning
    // something React would take for a cleanup.
    useEffect(() => void mockCreated(), []);
    return createElement('WebView', props);
  },
}));

/**
 * The component subscribes to app states only while its page is gone, so the last registered
 * handler is the one that waits for the return.
 */
const returnToApp = (state: AppStateStatus) => jest.mocked(AppState.addEventListener).mock.lastCall?.[1](state);

const view = () => screen.getByTestId('web-view');

test('the page and the app hear each other, and a reload gives the page a new view', () => {
  const ref = createRef<WebViewHandle>();
  const heard: unknown[] = [];
  render(
    <WebView
      ref={ref}
      source={{ html: '<p>地图</p>' }}
      onLoadStart={() => heard.push('start')}
      onMessage={(text) => heard.push(text)}
      onError={(error) => heard.push(error)}
      onLoadEnd={() => heard.push('end')}
    />,
  );
  fireEvent(view(), 'loadStart', { nativeEvent: {} });
  fireEvent(view(), 'message', { nativeEvent: { data: 'ready' } });
  fireEvent(view(), 'error', { nativeEvent: { description: 'net::ERR_TIMED_OUT' } });
  fireEvent(view(), 'loadEnd', { nativeEvent: {} });
  expect(heard).toEqual(['start', 'ready', new Error('net::ERR_TIMED_OUT'), 'end']);

  // The reload changes the view's `key`, which mounts a second view; the message sent afterwards
  // has to reach that one through the renewed ref.
  act(() => ref.current?.reload());
  expect(mockCreated).toHaveBeenCalledTimes(2);
  ref.current?.postMessage('route');
  expect(mockPostMessage).toHaveBeenCalledWith('route');
});

test('a page that nobody listens to gets no channel into the app', () => {
  render(<WebView source={{ uri: 'https://partner.example' }} />);
  // A wrapper around a missing handler would still be a function and open the channel, so the prop
  // itself must be undefined.
  expect(view().props.onMessage).toBeUndefined();
  expect(view().props.originWhitelist).toBeUndefined();
});

test('a page that Android has ended comes back on the return to the app, and at a press', () => {
  const onError = jest.fn();
  render(<WebView source={{ uri: 'https://partner.example' }} onError={onError} />);
  fireEvent(view(), 'renderProcessGone', { nativeEvent: { didCrash: false } });
  expect(onError).toHaveBeenCalledTimes(1);
  expect(screen.queryByTestId('web-view')).toBeNull();
  act(() => returnToApp('active'));
  expect(view()).toBeTruthy();

  fireEvent(view(), 'renderProcessGone', { nativeEvent: { didCrash: true } });
  fireEvent.press(screen.getByRole('button'));
  expect(view()).toBeTruthy();
  // One view at the first render, one after the return to the app and one after the press.
  expect(mockCreated).toHaveBeenCalledTimes(3);
});
