/*
 * Runs the plate correction form against mocked APIs and a real model store, under fake timers.
 * Each test starts from task 7 with the drawer flag set and drives the two ways to a plate: the
 * photo result put into `globalModel`, and the search that opens once recognition is given up.
 * Both end by checking the exact request that was sent.
 */
import { act, screen } from '@testing-library/react-native';
import { selectCarTrailer } from '@/core/api/basicData';
import { globalModel } from '@/core/models/global';
import type { RecognitionEntry } from '@/core/recognition';
import { type } from '@/testing/formSteps';
import { pass, press, show } from '@/testing/uploadRig';
import { updateInventoryCarTrailer } from '../check/api';
import { checkCarTrailerInventory as check } from '../check/model';
import { ChangeCarId } from './ChangeCarId';

/**
 * Jest hoists `jest.mock` above this line; a factory may name an outer variable only when the name
 * starts with `mock`.
 */
const mockPush = jest.fn();

jest.mock('@/core/navigation/useAppNavigation', () => ({ useAppNavigation: () => ({ push: mockPush }) }));
jest.mock('@/core/api/basicData');
jest.mock('@/platform/toast');
jest.mock('../api');
jest.mock('../check/api');
jest.useFakeTimers();

/**
 * Stands in for the recognition screen, which hands its result over through `globalModel`.
 */
const recognise = (recognitionResult: RecognitionEntry) => act(async () => globalModel.update({ recognitionResult }));

async function confirm() {
  await pass(2500);
  await press('确定');
}

beforeEach(() => {
  jest.mocked(updateInventoryCarTrailer).mockResolvedValue({ code: 1 });
  check.update({ id: 7, changeCarIdDrawerVisible: true });
  show(<ChangeCarId />);
});

test('the plate comes from a photo, and is forgotten on closing', async () => {
  // With no plate yet, this press must send nothing; the exact call list further down would show a
  // second request.
  await confirm();
  expect(screen.getByText('请扫瞄车牌号')).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: '车牌号' })).toBeDisabled();

  await press('识别车牌');
  expect(mockPush).toHaveBeenCalledWith('ImageRecognition');
  await recognise({ carChangeAfter: '沪DA1286' });
  expect(screen.getByText('沪DA1286')).toBeOnTheScreen();
  expect(screen.queryByText('请扫瞄车牌号')).toBeNull();
  await confirm();
  expect(jest.mocked(updateInventoryCarTrailer).mock.calls).toEqual([[{ id: 7, carTrailerId: '沪DA1286' }]]);
  expect(check.getState().changeCarIdDrawerVisible).toBe(false);

  screen.unmount();
  expect(globalModel.getState().recognitionResult).toEqual({});
});

test('once recognition is given up, the plate is picked from a search', async () => {
  jest.mocked(selectCarTrailer).mockResolvedValue({ code: 1, data: ['沪K8216挂'] });
  await recognise({ isManyFailures: true });
  await confirm();
  expect(screen.getByRole('alert')).toHaveTextContent('请选择车牌号');

  await press('车牌号');
  await type('搜索', '8216');
  // The search is debounced, so the request is looked for only after time has passed.
  await pass(300);
  expect(selectCarTrailer).toHaveBeenLastCalledWith({ carTrailerId: '8216' });
  await press('沪K8216挂');
  await confirm();
  expect(jest.mocked(updateInventoryCarTrailer).mock.calls).toEqual([[{ id: 7, carTrailerId: '沪K8216挂' }]]);
});
