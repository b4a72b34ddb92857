/*
 * Tests that what a screen shows is read again when the user returns to it after a send that got
 * no answer, and that a record filling a form is left alone. `open` mounts a sample component in a
 * `ScreenHost` and gives back a function that covers the screen, runs a step, uncovers it and
 * counts the requests made from then on. The samples all read from one fake server, which the
 * tests change between visits. The clock is faked, so time passes only where a test advances it.
 */
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { useQuery } from '@tanstack/react-query';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type ComponentType, useEffect, useState } from 'react';
import { ActivityIndicator, Text } from 'react-native';
import { TulvFlatList } from '@/components/paging/TulvFlatList';
import { TabPages } from '@/components/tabs/TabPages';
import { useLookUp } from '@/core/hooks/useLookUp';
import { apiQuery } from '@/core/http/apiQuery';
import { postJson } from '@/core/http/endpoints';
import { dataOf, type Page } from '@/core/http/envelope';
import type { ScreenProps } from '@/core/navigation/types';
import { noteUnansweredSend } from '@/core/send/unansweredSends';
import { useReadAgain } from '@/core/send/useReadAgain';
import { defineModel } from '@/core/store/defineModel';
import { useLoading, useModel } from '@/core/store/hooks';
import { toast } from '@/platform/toast';
import { fakeFetch } from '@/testing/fakeFetch';
import { Providers } from '../Providers';
import { ScreenHost } from './ScreenHost';

jest.useFakeTimers();

const selectPage = postJson<object, Page<string>>('/api/test/page');
const selectOne = postJson<object, string>('/api/test/one');

/**
 * Read anew at each request, so a test changes the next answer by assigning to it.
 */
const server = { record: '', isReached: true };
const sent = fakeFetch(({ url }) => {
  if (!server.isReached) throw new Error('offline');
  const { record } = server;
  // One handler serves both endpoints: a URL ending in "page" gets a page of one row, the other
  // gets the bare record.
  return { body: { code: 1, data: url.endsWith('page') ? { rows: [record], total: 1 } : record } };
});

const Paged = () => (
  <TulvFlatList<string>
    uncontrolled
    onFetch={selectPage}
    keyExtractor={(row) => row}
    renderItem={({ item }) => <Text>{item}</Text>}
  />
);
const LookedUp = () => <Text>{useLookUp(selectOne, {}).data}</Text>;
const FormRecord = () => <Text>{useLookUp(selectOne, {}, { fillsForm: true }).data}</Text>;
/**
 * Without retries a failed read stays a single request, which the count of 1 below relies on.
 */
const Cached = () => <Text>{useQuery({ ...apiQuery('one', selectOne, {}), retry: false }).data}</Text>;
const model = defineModel('kept', {
  state: { record: '' },
  effects: ({ update }) => ({
    async read(query: object) {
      const record = dataOf(await selectOne(query));
      if (record) update({ record });
    },
  }),
});
function KeptByModel() {
  const record = useModel(model, (state) => state.record);
  const read = useReadAgain(model.read);
  useEffect(() => void read({}), [read]);
  // A spinner takes the place of the text here, so a reread that still showed as loading 100 ms
  // after the return would fail the check in `leaveAndReturn`.
  return useLoading(model, 'read') ? <ActivityIndicator /> : <Text>{record}</Text>;
}

function InTabs() {
  const [index, setIndex] = useState(0);
  const routes = [{ key: 'shown' }, { key: 'other' }];
  return (
    <>
      {routes.map(({ key }, tab) => (
        <Text key={key} onPress={() => setIndex(tab)}>
          {key}
        </Text>
      ))}
      <TabPages
        routes={routes}
        index={index}
        renderTabBar={() => null}
        renderScene={({ route }) => (route.key === 'shown' ? <Paged /> : null)}
      />
    </>
  );
}

const settle = () => act(() => jest.advanceTimersByTimeAsync(1000));

/** Shows it on a screen, and gives the function that covers and uncovers that, and tells how often it was read for it. */
async function open(Shown: ComponentType) {
  // The server object is shared by the tests, so each one starts by undoing what the last one
  // changed.
  Object.assign(server, { record: 'before', isReached: true });
  const Stack = createStackNavigator();
  const navigation = createNavigationContainerRef<{ Cover: undefined }>();
  const hosted = (props: object) => (
    <ScreenHost {...(props as ScreenProps)}>
      <Shown />
    </ScreenHost>
  );
  render(
    <Providers>
      <NavigationContainer ref={navigation}>
        <Stack.Navigator>
          <Stack.Screen name="Shown">{hosted}</Stack.Screen>
          <Stack.Screen name="Cover">{() => null}</Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>
    </Providers>,
  );
  await settle();
  expect(screen.getByText('before')).toBeOnTheScreen();
  return async function leaveAndReturn(meanwhile: () => void = () => {}) {
    act(() => navigation.navigate('Cover'));
    await settle();
    meanwhile();
    // Emptied after the step and just before the return, so that only the requests caused by the
    // return are counted.
    sent.length = 0;
    act(() => navigation.goBack());
    // Looks early, before the screen has settled: some record, old or new, has to be there. Hidden
    // elements count too, as the screen may still be hidden in the middle of its transition.
    await act(() => jest.advanceTimersByTimeAsync(100));
    expect(screen.getByText(/before|after/, { includeHiddenElements: true })).toBeOnTheScreen();
    await settle();
    return sent.length;
  };
}

test.each<[string, ComponentType]>([
  ['a paged list', Paged],
  ['a look-up', LookedUp],
  ['a query', Cached],
  ["a model's record", KeptByModel],
])('%s is read again on the return after an unanswered send, unnoticed, until that succeeds', async (_, Shown) => {
  const warn = jest.spyOn(toast, 'warning');
  const leaveAndReturn = await open(Shown);
  expect(await leaveAndReturn()).toBe(0);

  // The record has changed on the server, but the app cannot reach it, so the first reread fails.
  const loseSend = () => {
    Object.assign(server, { record: 'after', isReached: false });
    noteUnansweredSend();
  };
  expect(await leaveAndReturn(loseSend)).toBe(1);
  expect(screen.getByText('before')).toBeOnTheScreen();
  // The failed reread has not used up the need for one: with the server back, the next return
  // reads once more and shows "after".
  expect(await leaveAndReturn(() => Object.assign(server, { isReached: true }))).toBe(1);
  expect(screen.getByText('after')).toBeOnTheScreen();
  expect(warn).not.toHaveBeenCalled();
});

test('a record that fills a form is not', async () => {
  const leaveAndReturn = await open(FormRecord);
  expect(await leaveAndReturn(noteUnansweredSend)).toBe(0);
});

test('what a tab shows is read again when he comes back to the tab', async () => {
  const leaveAndReturn = await open(InTabs);
  const choose = (tab: string) => fireEvent.press(screen.getByText(tab));
  choose('other');
  // The list is on the tab out of view, so the return to the screen reads nothing. The reread
  // waits until its tab is chosen.
  expect(await leaveAndReturn(noteUnansweredSend)).toBe(0);
  server.record = 'after';
  choose('shown');
  await settle();
  expect(screen.getByText('after')).toBeOnTheScreen();
});
