/*
 * Holds the actions on the trailer screens that the sends are put together from: picking a number
 * in a search dialog, taking photos for one form field, and accepting a task. control looks inside
 * a single field, because fields share the same button labels. fillException needs the detail
 * screen that openTask leaves open.
 */
import { field } from '../support/formSteps';
import type { Phone } from '../support/Phone';
import { expect } from '../support/test';

export const control = (phone: Phone, name: string, label: string) =>
  field(phone, name).getByRole('button', { name: label, exact: true });

export async function searchNumber(phone: Phone, label: string, number: string) {
  await phone.tap(phone.page.getByRole('button', { name: label }));
  await phone.settle();
  await phone.tap(phone.page.getByRole('dialog').getByRole('button', { name: number }));
}

export async function photograph(phone: Phone, name: string, count: number) {
  for (let taken = 0; taken < count; taken += 1) {
    // Waits for one more 查看 button after each photo, so the next is not begun while the last is
    // still being added: from 0 to 1, then 2, then 3.
    const before = await control(phone, name, '查看').count();
    await phone.pick(control(phone, name, '添加照片'));
    await expect(control(phone, name, '查看')).toHaveCount(before + 1);
  }
}

/**
 * Bound to the id of one task in the dev server's data.
 */
export const taskCard = (phone: Phone) => phone.page.getByTestId('move-task-7001');

export async function openTask(phone: Phone) {
  await phone.open('MoveTrailerTask');
  await phone.tap(taskCard(phone).getByRole('button', { name: '接受任务' }));
  await phone.expectRoute('MoveTrailerTaskDetail');
}

/** In the open task. */
export async function fillException(phone: Phone) {
  await phone.tap('反馈异常');
  await phone.tap('月台占用');
  await phone.pick('添加照片');
}
