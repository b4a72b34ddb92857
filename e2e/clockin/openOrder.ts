import type { Phone } from '../support/Phone';

/** Makes it the order that the side tasks work on. */
export async function openOrder(phone: Phone, id: string) {
  await phone.open('TaskDetail', { id });
  await phone.settle();
  return phone;
}
