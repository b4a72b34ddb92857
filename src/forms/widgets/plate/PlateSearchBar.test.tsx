/*
 * Tests `PlateSearchBar` through its rendered controls, with the request, the alert and the camera
 * mocked but the store and global model real. `Field` plays the form: it holds the value in state
 * and passes `onChange` through a mock, so a test can check both what was written and what then
 * shows. Time is faked, so nothing moves on until `wait` or `tap` advances it. Server answers are
 * queued in the order in which the calls are expected.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type ComponentProps, useState } from 'react';
import { Provider } from 'react-redux';
import { request } from '@/core/http/request';
import { globalModel } from '@/core/models/global';
import { store } from '@/core/store/store';
import { QrScanner } from '@/media/camera/QrScanner';
import { alert } from '@/platform/alert';
import type { Picks } from '../search/picks';
import { PlateSearchBar } from './PlateSearchBar';

jest.mock('@/core/http/request');
jest.mock('@/platform/alert');
// Draws only the footer, where the scanner's buttons and result panel are; the recorded props give
// `showCode` its way in.
jest.mock('@/media/camera/QrScanner', () => ({ QrScanner: jest.fn(({ footer }) => footer) }));

const server = jest.mocked(request);
const onChange = jest.fn();

function Field(props: Partial<ComponentProps<typeof PlateSearchBar>>) {
  const [value, setValue] = useState<Picks | null>();
  onChange.mockImplementation(setValue);
  return (
    <Provider store={store}>
      <PlateSearchBar accessibilityLabel="车辆" action="/search" value={value} onChange={onChange} {...props} />
    </Provider>
  );
}

const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const type = (text: string) => fireEvent.changeText(screen.getByLabelText('搜索'), text);
/**
 * Takes the props of the latest render, so the code reaches the current handler.
 */
const showCode = (data: string) => jest.mocked(QrScanner).mock.lastCall?.[0].onScanResult({ data, type: 'QR_CODE' });

async function tap(name: string) {
  await wait(0);
  // Longer than the `freezeTime` of 1000 that `VehicleScanner` gives its result buttons.
  await wait(1100);
  fireEvent.press(screen.getByRole('button', { name }));
  await wait(0);
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'log').mockImplementation(() => {});
});

test('a burst of typing sends one search, and an older answer never replaces a newer one', async () => {
  let answerFirst = (_answer: object) => {};
  // Keeps the first search unanswered until the test calls `answerFirst`, after the second has
  // been answered.
  server.mockReturnValueOnce(new Promise((resolve) => (answerFirst = resolve)));
  server.mockResolvedValueOnce({ code: 1, data: [{ id: 7, name: '青浦' }] });
  render(<Field labelInValue actionPayload={{ siteName: '', page: 1 }} actionOption={{ bodyType: 'body' }} />);

  await tap('车辆');
  await wait(300);
  // The texts come 100 ms apart, and only the last, 'qin', may reach the server.
  for (const text of ['q', 'qi', 'qin']) {
    type(text);
    await wait(100);
  }
  await wait(200);
  // The late answer holds only row 1; had it replaced the newer list, there would be no button '7'
  // to press.
  answerFirst({ code: 1, data: [{ id: 1 }] });
  await tap('7');

  // The search on opening sends the payload as given; the typed one replaces its first key,
  // `siteName`, and leaves `page` alone.
  expect(server.mock.calls).toEqual([
    ['/search', { body: { siteName: '', page: 1 } }],
    ['/search', { body: { siteName: 'qin', page: 1 } }],
  ]);
  expect(onChange.mock.calls).toEqual([[{ id: 7, name: '青浦', key: 7, value: 7, label: '7' }]]);
});

test('several picks are written only when confirmed, and read as their values', async () => {
  const options = ['张伟', '李娜'].map((value) => ({ value, label: `${value}-01` }));
  render(<Field multiMode labelInValue action="" options={options} />);

  for (const name of ['车辆', '张伟-01', '李娜-01', '完成']) await tap(name);
  // Takes one name out and cancels, so the field must still show both, as values without the "-01"
  // of the labels.
  for (const name of ['车辆', '张伟-01', '取消']) await tap(name);
  expect(screen.getByText('张伟,李娜')).toBeTruthy();

  // Pressing both held picks removes them, and confirming an empty list writes undefined.
  for (const name of ['车辆', '张伟-01', '李娜-01', '完成']) await tap(name);
  expect(onChange).toHaveBeenCalledTimes(2);
  expect(onChange).toHaveBeenLastCalledWith(undefined);
});

test('a scanned field opens to searching only after a failed scan, and closes after a confirmed one', async () => {
  server.mockResolvedValueOnce({ code: 0 }).mockResolvedValueOnce({ code: 1, data: { carTrailerId: '沪K8216挂' } });
  render(<Field scanCarId recognitionKey="trailer" carType="HANGING" />);
  const field = () => screen.getByRole('button', { name: '车辆' });
  expect(field()).toBeDisabled();

  await tap('扫码');
  showCode('smudged');
  // A repeat of the same code must send nothing; the count of two requests below covers 'smudged'
  // and 'clear' once each.
  showCode('smudged');
  await tap('手工填写');
  expect(alert).toHaveBeenCalledWith(expect.objectContaining({ title: '业务处理失败(code:0)' }));
  expect(field()).toBeEnabled();

  await tap('扫码');
  showCode('clear');
  await tap('确定');
  expect(server).toHaveBeenCalledTimes(2);
  expect(server.mock.lastCall?.[1]).toEqual({ formdataBody: { carTrailerId: 'clear', carType: 'HANGING' } });
  // The number written is the one the server returned, not the scanned text.
  expect(onChange.mock.calls).toEqual([['沪K8216挂']]);
  expect(field()).toBeDisabled();
});

test('plate recognition fills the field of its key, or opens it after giving up', () => {
  render(<Field scanCarId recognitionKey="car" />);
  // This entry belongs to another key, so the field must ignore it.
  act(() => globalModel.update({ recognitionResult: { trailer: { carChangeAfter: '沪K8216挂' } } }));
  act(() => globalModel.update({ recognitionResult: { car: { carChangeAfter: '沪DA1286' } } }));
  expect(onChange.mock.calls).toEqual([['沪DA1286']]);

  act(() => globalModel.update({ recognitionResult: { car: { isManyFailures: true } } }));
  expect(screen.getByRole('button', { name: '车辆' })).toBeEnabled();
});
