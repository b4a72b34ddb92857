import { expect } from '@playwright/test';
import { ORDER } from '../../devserver/features/tasks/state';
import { fillTimeAndCost, photograph } from '../costs/reports/steps';
import { choose, search } from '../support/formSteps';
import type { Phone } from '../support/Phone';

export const orderId = ORDER.internal;
export const COST_REPORT = '/api/App/insertDriverCarCostApply';

/** Starts the first leg's navigation from the task detail. The leg has two routes. */
export async function startNavigation(phone: Phone, route = '标准路线') {
  await phone.open('TaskDetail', { id: orderId });
  await phone.tap(phone.page.getByTestId('leg-1').getByRole('button', { name: '导航' }));
  await phone.tap(route);
  await expect(phone.page.getByRole('button', { name: '在途服务' })).toBeEnabled();
}

export async function tapTile(phone: Phone, tile: string) {
  await phone.tap('在途服务');
  await phone.tap(phone.page.getByTestId('on-way-sheet').getByRole('button', { name: tile }));
}

export async function tapMenuEntry(phone: Phone, entry: string) {
  await phone.tap('更多');
  await phone.tap(phone.page.getByTestId('navi-page').getByRole('button', { name: entry }));
}

/** Fills in the open task's event report. */
export async function fillEvent(phone: Phone) {
  await phone.tap('事件上报');
  await choose(phone, '事件类型', '堵车');
  await phone.pick('添加照片');
  await phone.settle();
}

/** Ends with a question to the driver, or back on the navigation page. */
export async function askForPhotos(phone: Phone) {
  await tapMenuEntry(phone, '堵车取证');
  await phone.answerAlert('请确认需要堵车自动取证', '确认');
  const isOver = async () => (await phone.alert.isVisible()) || (await phone.route()) !== 'JamEvidenceOverlay';
  await expect.poll(isOver).toBe(true);
}

/** Nothing lies over the navigation page, and the task detail still lies beneath it. */
export async function expectNavigationPage(phone: Phone) {
  await expect(phone.page.getByRole('button', { name: '退出导航' })).toBeVisible();
  await phone.expectRoute('TaskDetail');
}

export const estimate = (phone: Phone, pathRetainTime: number) =>
  phone.control('naviEvent', 'onNaviInfoUpdate', {
    pathRetainTime,
    currentRoadName: '沪宁高速',
    notAvoidInfo: { coord2D: { latitude: 31.33, longitude: 120.95 } },
  });

export const expectSpoken = (phone: Phone, text: unknown) =>
  expect.poll(async () => (await phone.history('spoken')).at(-1)).toEqual(text);

export const expectVoicePaused = (phone: Phone, paused: boolean) =>
  expect.poll(async () => (await phone.control('naviState')).voicePaused).toBe(paused);

/** Reports a toll from the page's menu, and expects it to go out under the navigated order. */
export async function reportToll(phone: Phone) {
  await tapMenuEntry(phone, '费用上报');
  await search(phone, '费用项', '路桥费');
  await fillTimeAndCost(phone, '215');
  await photograph(phone, 'annex1Id');
  await phone.tap('费用上报');
  await phone.expectSent(COST_REPORT, expect.objectContaining({ orderId }));
}
