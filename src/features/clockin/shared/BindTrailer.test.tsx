/*
 * Renders the drawer on the real store, with the API modules and the phone's location mocked, and
 * checks the request that a press of its button sends. Each case sets the models first, lets the
 * form fill itself from them and from the location fix, and then presses the button by its title.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { selectLocationListByNameLike } from '@/core/api/basicData';
import { store } from '@/core/store/store';
import { mineTask } from '@/features/tasks/model';
import { insert } from '@/features/trailers/binding/api';
import { trailer } from '@/features/trailers/binding/model';
import { BindTrailer } from './BindTrailer';

jest.useFakeTimers();
jest.mock('@/core/api/basicData');
jest.mock('@/core/navigation/useAppNavigation');
jest.mock('@/features/trailers/binding/api');
jest.mock('@/core/location/useMap', () => ({
  useMap: () => ({
    getCurrentLocation: (receive: (fix: object) => void) => receive({ city: '上海市', address: '华徐公路3029号' }),
  }),
}));

/**
 * Moves the fake clock on in `act`, well past the 500 ms of the search delay, and lets pending
 * promises run. The form fills in asynchronously, so a press without this wait could find the site
 * still empty.
 */
const pass = () => act(() => jest.advanceTimersByTimeAsync(2500));

test.each([
  ['bind', '解绑车挂', 'OPERATE_UNBUNDLING'],
  ['', '绑定车挂', 'OPERATE_BIND'],
] as const)(
  'with the status "%s" the filled-in drawer reads %s and sends %s',
  async (bindStatus, name, operateType) => {
    const site = { id: 1, code: '200001', name: '上海分拨中心' };
    jest.mocked(selectLocationListByNameLike).mockResolvedValue({ code: 1, data: [site] });
    jest.mocked(insert).mockResolvedValue({ code: 1 });
    mineTask.update({ costInfo: { id: 'A', carId: '沪A1' } });
    trailer.update({ bindStatus, drawVisible: true, trailerScanData: '沪B2挂' });
    render(
      <Provider store={store}>
        <BindTrailer />
      </Provider>,
    );
    await pass();
    fireEvent.press(screen.getByRole('button', { name }));
    await pass();

    // The fix names the city 上海市, and the search goes out without the 市. The one site it returns
    // supplies the name and code of the request below.
    expect(selectLocationListByNameLike).toHaveBeenLastCalledWith({ locationName: '上海' });
    expect(insert).toHaveBeenLastCalledWith({
      ...{ orderId: 'A', carId: '沪A1', trailerId: '沪B2挂', operateType, remark: '' },
      ...{ operateAddress: '华徐公路3029号', locationName: site.name, locationCode: site.code },
    });
  },
);
