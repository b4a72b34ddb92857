/*
 * Holds the selectors and form actions that the hand-over tests share. Rows are found by their
 * test id through `row`, on which most of the actions build, and `path` completes the name of a
 * call to its address.
 */
import type { Phone } from '../support/Phone';

export const path = (name: string) => `/api/carHandover/${name}`;

/**
 * Hidden rows are left out, because another tab or screen may hold a field of the same name.
 */
export const row = (phone: Phone, name: string) => phone.page.getByTestId(`field-${name}`).filter({ visible: true });

export const radio = (phone: Phone, name: string, label: '是' | '否') =>
  row(phone, name).getByRole('radio', { name: label });

export async function answerAllYes(phone: Phone) {
  // `all` takes the groups present at that moment and does not wait, so the questions must be on
  // the page before the call.
  for (const group of await phone.page.getByRole('radiogroup', { name: /是否/ }).all())
    await group.getByRole('radio', { name: '是' }).click();
}

export async function chooseContent(phone: Phone, content: string) {
  await phone.tap(row(phone, 'handoverContent').getByRole('button'));
  // Without `exact`, 车挂 would also match 车头和车挂.
  await phone.tap(phone.page.getByRole('radio', { name: content, exact: true }));
  await phone.tap('确定');
}

export async function chooseVehicle(phone: Phone, name: 'carId' | 'trailerId', plate: string) {
  await phone.tap(row(phone, name).getByRole('button').first());
  await phone.settle();
  await phone.tap(plate);
}

export async function addPhoto(phone: Phone, name: string) {
  const tile = row(phone, name).getByLabel('添加照片');
  // The tile for the tank opens the picker directly, while the others first offer a choice.
  if (name === 'tankPhotos') await phone.pick(tile);
  else {
    await phone.tap(tile);
    await phone.pick('拍照');
  }
  // The delete button marks the photo as added, so later steps do not run ahead of it.
  await row(phone, name).getByLabel('删除').waitFor();
  await phone.settle();
}

export const tickPledge = (phone: Phone) => phone.tap(phone.page.getByRole('checkbox', { name: '同意交接承诺书' }));

export const tapOnCard = (phone: Phone, carHandoverId: string, action: string) =>
  phone.tap(phone.page.getByTestId(`handover-${carHandoverId}`).getByRole('button', { name: action }));
