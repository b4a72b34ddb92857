/*
 * Holds the steps the attendance tests share: paths, the records list, tabs, the day picker and
 * the camera. The page has to be open before the others are used.
 */
import { lastButton } from '../support/formSteps';
import type { Phone } from '../support/Phone';
import { expect } from '../support/test';

export const api = (name: string) => `/api/driverAppAttendance/${name}`;

export const records = (phone: Phone) => phone.page.getByTestId('attendance-records');

export async function chooseTab(phone: Phone, name: string) {
  await phone.tap(phone.page.getByRole('tab', { name, exact: true }));
  await phone.settle();
}

export async function openAttendance(phone: Phone, tab = '出勤') {
  // Opens the page anew on each call and ends on the wanted tab.
  await phone.open('DriverAttendance');
  await chooseTab(phone, tab);
}

/** `rows` are wheel rows such as "7月" and "3日". */
export async function chooseDay(phone: Phone, field: string, ...rows: string[]) {
  // The first button opens the picker; a make-up field can also hold a delete button. Wheels not
  // named in rows keep their position.
  await phone.tap(phone.page.getByTestId(`field-${field}`).getByRole('button').first());
  for (const name of rows) await phone.tap(phone.page.getByRole('radio', { name, exact: true }));
  await phone.tap('确认');
}

/** Through the camera that a clock-in opens. */
export async function takePhoto(phone: Phone) {
  // A video element's videoWidth is 0 until it has a picture size, so waiting here keeps the
  // shutter from being pressed too early.
  await expect(phone.page.getByTestId('camera-preview')).not.toHaveJSProperty('videoWidth', 0);
  await phone.tap('拍 照');
  await phone.tap(lastButton(phone, '打卡'));
}
