/*
 * Tests the two binding dialogs without a camera or an upload. The scan view and the upload are
 * replaced by empty components, and the tests fire those components' events themselves to stand
 * for a scan or a finished photo.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { VehicleScanView } from '@/features/capture/shared/VehicleScanView';
import { Upload } from '@/media/photo/Upload';
import { type ChassisNumRecognitionHandle, ChassisNumRecognitionModal } from './ChassisNumRecognitionModal';
import { TrailerBindModal } from './TrailerBindModal';

jest.mock('@/media/photo/Upload', () => ({ Upload: () => null }));
jest.mock('@/features/capture/shared/VehicleScanView', () => ({ VehicleScanView: () => null }));
jest.useFakeTimers();

/**
 * Moves the fake clock on by a second first, so that successive presses don't count as one quick
 * double press.
 */
function press(name: string) {
  act(() => jest.advanceTimersByTime(1000));
  fireEvent.press(screen.getByRole('button', { name }));
}

// The scanned 乙挂 equals the station's own number but not the dock's 甲挂, so it must count as
// different. The first press has no photo and only raises the hint, the second hands on f1, and
// the third finds the photo used up. Hence exactly one call and a visible hint at the end.
test("a trailer other than the dock's is handed on only with a photo, which counts once", () => {
  const onBind = jest.fn();
  render(
    <TrailerBindModal
      visible
      isBindStep
      scanResult={{ carChangeAfter: '乙挂' }}
      costInfo={{ actualSchedule: '上海-苏州-南京' }}
      currentItem={{ trailerNoValue: '乙挂', trailerNoField: { field: 'ORDER_TRAILER_SECOND', value: '第二车挂号' } }}
      pdaBindInfo={{ trailerNoSecond: '甲挂' }}
      bindBtnOnPress={onBind}
    />,
  );
  expect(screen.getByText('上海→苏州-南京')).toBeOnTheScreen();
  expect(screen.getByText('第二车挂号 甲挂')).toBeOnTheScreen();
  press('绑定');
  fireEvent(screen.UNSAFE_getByType(Upload), 'change', 'f1');
  expect(screen.queryByText('*请拍照留证')).toBeNull();
  press('绑定');
  press('绑定');
  expect(screen.getByText('*请拍照留证')).toBeOnTheScreen();
  expect(onBind.mock.calls).toEqual([[{ carChangeAfter: '乙挂', photo: 'f1' }]]);
});

// A tractor was asked for and a trailer scanned: the result must say HANGING, following the number
// and not the request. The flag comes back as given, and one result closes the scanner once.
test('a recognised number tells its own kind, and closes the scanner', () => {
  const scanRef = createRef<ChassisNumRecognitionHandle>();
  const [onResult, onDismiss] = [jest.fn(), jest.fn()];
  render(<ChassisNumRecognitionModal scanRef={scanRef} onRecognitionResult={onResult} onDismiss={onDismiss} />);
  act(() => scanRef.current?.show({ carType: 'HEAD', flag: 2 }));
  fireEvent(screen.UNSAFE_getByType(VehicleScanView), 'result', { data: '甲挂', type: 'MODIFY_QR_CODE' });
  expect(onResult).toHaveBeenCalledWith({
    success: true,
    carChangeAfter: '甲挂',
    type: 'MODIFY_QR_CODE',
    flag: 2,
    carType: 'HANGING',
  });
  expect(onDismiss).toHaveBeenCalledTimes(1);
  expect(screen.UNSAFE_queryByType(VehicleScanView)).toBeNull();
});
