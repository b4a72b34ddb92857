/*
 * Exercises the trailer information screen, where a trailer is found by scanning, by searching or
 * through the site it stands at. The first test follows a move and its cancelling, the second a
 * code of the wrong vehicle kind, the third the paged list of a site. Expected values come from
 * the dev server's own fleet and sites, and requests are checked next to what the screen shows.
 */
import { vehicleCode } from '../../devserver/features/basicData/vehicleCodes';
import { centres } from '../../devserver/fleet/sites';
import { tractors, trailers } from '../../devserver/fleet/vehicles';
import { pickVehicle, scanVehicle } from '../capture/steps';
import { expect, test } from '../support/test';

const API = '/api/driverApp/carTrailer';
const { name: siteName, latitude, longitude, city, province } = centres.shanghai;

test('a scanned trailer is moved, and the move is cancelled', async ({ signIn }) => {
  const trailerId = trailers[0].id;
  const phone = await signIn();
  await phone.open('TrailerInfo');
  await phone.tap('请扫描或输入挂号');
  await scanVehicle(phone, trailerId);
  await phone.expectText('南京-上海01{干线}');

  await phone.tap('挪挂');
  // The test sets no position itself and expects the phone to report the Shanghai centre's, with
  // the city and province that belong to it. The wording of the address is left open.
  await phone.expectSent(`${API}/moveTrailer`, {
    trailerId,
    lat: latitude,
    lng: longitude,
    addr: expect.any(String),
    city,
    province,
  });
  await phone.expectText('已挪挂');
  await phone.screenshot('trailers/info-card');
  await phone.tap('已挪挂');
  await phone.answerAlert('确认取消挪挂吗？');
  // The cancel carries a record's id and not the trailer id that the move was sent with.
  await phone.expectSent(`${API}/cancelMove`, { id: 501 });
  await expect(phone.button('挪挂')).toBeVisible();

  await phone.tap('按所在分拨查询');
  await phone.tap('按车挂号查询');
  // Going to the site search and back drops the scanned trailer, so no card may be left from
  // before.
  await expect(phone.page.getByTestId('trailer-card')).toHaveCount(0);
});

test("a tractor's code is refused, and the search finds the trailer", async ({ signIn }) => {
  const phone = await signIn();
  await phone.open('TrailerInfo');
  await phone.tap('请扫描或输入挂号');
  await phone.control('showQrCode', vehicleCode(tractors[0].id));
  await expect(phone.alert).toBeVisible();
  // The code is taken out of the camera's view before the alert is answered, as the scanner could
  // otherwise read it again at once.
  await phone.control('showNothing');
  await phone.settle();
  await phone.answerAlert('请扫车挂二维码');
  await pickVehicle(phone, trailers[0].id);
  await phone.expectRoute('TrailerInfo');
  await phone.expectText('南京-上海01{干线}');
});

test("a site's trailers are paged by size", async ({ signIn }) => {
  const phone = await signIn();
  const expectPage = (page: number, carTrailerSize: string, locationName = siteName) =>
    phone.expectSent(`${API}/selectPage`, { page, pageSize: 10, queryData: { locationName, carTrailerSize } });
  await phone.open('TrailerInfo');
  await phone.settle();
  await phone.tap('按所在分拨查询');
  await phone.expectSent('/api/tyreReport/selectDistance', { name: '', num: 6, latitude, longitude });
  await phone.screenshot('trailers/info-sites');
  await phone.tap(siteName);
  // BIG is asked for although no size has been tapped yet, so it is the size the list starts with.
  await expectPage(1, 'BIG');

  await phone.tap('13.7');
  // With 12 trailers and 10 to a page, 2 are left for a second page, which is what makes the
  // scroll below ask for page 2.
  await phone.expectText('12辆');
  await phone.screenshot('trailers/info-list');
  await phone.jump(2000);
  await phone.page
    .getByTestId('trailer-card')
    .last()
    .evaluate((card) => card.scrollIntoView());
  await expectPage(2, 'MIDDLE');

  await phone.tap('请输入分拨名称');
  await phone.tap(centres.suzhou.name);
  await phone.expectSent('/api/tyreReport/selectDistance', { name: '', num: 20, latitude, longitude });
  // Another site starts again at page 1 but keeps the size chosen before.
  await expectPage(1, 'MIDDLE', centres.suzhou.name);
});
