/*
 * Turns the ids of the order form's fields into steps that a browser test can await. Everything
 * from `formSteps` is bound to one phone: a field is located first, the two picker steps open it
 * and choose in it, and the time and place steps are built on those. `copyBranchOrder` runs them
 * on a copied order and hands the same steps back for further changes. The steps have to be
 * awaited in turn, since they work on one page and one picker sheet.
 */
import type { Locator } from '@playwright/test';
import type { Phone } from '../support/Phone';

/** A button of the order history's cards. */
export const cardButton = (phone: Phone, name: string, card = 0) => phone.page.getByRole('button', { name }).nth(card);

/** Works the order form's fields by their ids. `row` picks among the rows of a list. */
export function formSteps(phone: Phone) {
  const { page } = phone;
  // Hidden matches are dropped before `nth` counts, so `row` is an index among the visible fields
  // of that id.
  const field = (id: string, row = 0) => page.getByTestId(`field-${id}`).filter({ visible: true }).nth(row);
  const open = (target: Locator) => target.getByRole('button').first().click();
  const radio = (within: Locator, name: string) => within.getByRole('radio', { name, exact: true }).click();
  const sheet = page.getByTestId('picker-sheet');

  async function search(id: string, option: string | RegExp, row?: number) {
    await open(field(id, row));
    await phone.settle();
    // The name may match several buttons; the last one in the page is pressed.
    await page.getByRole('button', { name: option }).last().click();
  }

  async function wheel(id: string, option: string, row?: number) {
    await open(field(id, row));
    await phone.jump(1000);
    await radio(sheet, option);
    // Both spellings, 确定 and 确认, are accepted, but only as the button's whole name.
    await phone.tap(sheet.getByRole('button', { name: /^确[定认]$/ }));
  }

  return {
    field,
    search,
    select: wheel,
    input: (id: string, row?: number) => field(id, row).getByRole('textbox'),

    async times(prefix: string, startHour: string, arrivalHour: string, row?: number) {
      await wheel(`${prefix}plannedStartTime`, `${startHour}时`, row);
      await wheel(`${prefix}planArriveTime`, `${arrivalHour}时`, row);
    },

    async place(prefix: string, name: string, row?: number) {
      // The ending of the name picks the mode: '昆山花桥网点' goes to `config_2`, '苏州分拨中心' to
      // `config_1`.
      const isSite = name.endsWith('网点');
      await radio(field(`${prefix}locationStatus`, row), isSite ? '选择网点地址' : '选择分拨地址');
      const holder = page.getByTestId(`field-${prefix}locationName_config_${isSite ? 2 : 1}`);
      await search(
        `${prefix}locationName_config_${isSite ? 2 : 1}`,
        name,
        Math.min(row ?? 0, (await holder.count()) - 1),
      );
    },

    async manualPlace(prefix: string, levels: string[], address: string) {
      await radio(field(`${prefix}locationStatus`), '手动输入地址');
      await open(field(`${prefix}locationName_config_3`));
      for (const level of levels) await phone.tap(page.getByTestId('drawer').getByRole('button', { name: level }));
      await phone.jump(1000);
      await open(field(`${prefix}locationAddress_3`));
      await phone.fill('搜索', address);
      await phone.settle();
      await phone.tap('完成输入');
    },
  };
}

/** The copy of the newest branch order, filled in as far as its button. */
export async function copyBranchOrder(phone: Phone) {
  const form = formSteps(phone);
  await phone.open('OrderHistory');
  await phone.tap(cardButton(phone, '复制新增订单《网点业务》'));
  await form.times('', '11', '15');
  await form.times('emptyBusiness_', '16', '19');
  await phone.settle();
  return form;
}
