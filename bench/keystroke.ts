/*
 * Measures what one keystroke costs in two of the app's forms, against a form with a single field.
 * Each form is opened on a device of its own, and `typist` turns it into a function that presses
 * one key and returns the milliseconds of work. `interleave` then calls the three functions in
 * turn, so one key is timed at a time.
 */
import type { Browser, Locator } from '@playwright/test';
import { HANDOVER } from '../devserver/features/handover/state';
import { formSteps } from '../e2e/orders/formSteps';
import { BUILDS } from './builds';
import { Device } from './Device';
import { basis, type Figure, interleave, ratio } from './figures';

/**
 * An odd number, so the median is one of the measured values: the 21st of the 41 when sorted.
 */
const KEYSTROKES = 41;
/** A quick typist's pause, in which the frame is drawn and whatever the key set off has run. */
const PAUSE_MS = 100;

/**
 * This build has no sign-in, so the form is there as soon as the page is.
 */
async function oneField({ page, phone }: Device) {
  await page.goto('/');
  return phone.field('备注');
}

async function handover(device: Device) {
  await device.startInRealTime('leader');
  await device.phone.open('DimissionHandoverTurnoverDetail', {
    carHandoverId: HANDOVER.leadersTask,
    mode: 'updateInfo',
  });
  return device.page.getByTestId('field-transferorRemark').getByRole('textbox');
}

/**
 * The business type is picked first, and the back end has to fall quiet before the choice is
 * confirmed.
 */
async function branchOrder(device: Device) {
  await device.startInRealTime('leader');
  await device.phone.open('AddOrder');
  const form = formSteps(device.phone);
  await form.field('businessType').getByRole('button').first().click();
  const sheet = device.page.getByTestId('picker-sheet');
  await sheet.getByRole('radio', { name: '网点业务' }).click();
  await device.rest();
  await sheet.getByRole('button', { name: /^确[定认]$/ }).click();
  return form.input('businessPerson');
}

/** Gives the measure of one keystroke: all the work of the page's main thread, from scripts to painting. */
async function typist(device: Device, openForm: (device: Device) => Promise<Locator>) {
  const input = await openForm(device);
  // Also puts the focus in the field, which the key presses rely on. The text then goes from "A"
  // to "Ab" and back.
  await input.fill('A');
  // Lets the work of opening and filling the form end at full speed, outside the first reading.
  await device.rest();
  await device.slowDown();
  let typed = 0;
  return async () => {
    const text = await input.inputValue();
    // A running total in seconds: from 2.500 to 2.512 makes a keystroke of 12 ms. The pause itself
    // adds nothing, as idle time is no task.
    const before = await device.metric('TaskDuration');
    // Typing and deleting in turn keeps the text within any field's length.
    await device.page.keyboard.press(typed++ % 2 ? 'Backspace' : 'b');
    await device.page.waitForTimeout(PAUSE_MS);
    const seconds = (await device.metric('TaskDuration')) - before;
    // Read after the second metric, so that the check is not part of the figure. Without it, a
    // field that lost the focus would look fast.
    if ((await input.inputValue()) === text) throw new Error('The field did not take the key.');
    return seconds * 1000;
  };
}

export async function keystroke(browser: Browser): Promise<Figure[]> {
  // The order matters: the indexes below pair each device with the form that its build contains.
  const devices = await Promise.all([
    Device.create(browser, BUILDS.oneField),
    Device.create(browser, BUILDS.app),
    Device.create(browser, BUILDS.app),
  ]);
  const times = await interleave(KEYSTROKES, {
    oneField: await typist(devices[0], oneField),
    handover: await typist(devices[1], handover),
    order: await typist(devices[2], branchOrder),
  });
  await Promise.all(devices.map((device) => device.close()));
  return [
    basis('keystroke in a one-field form', times.oneField),
    ratio('keystroke in the hand-over form', times.handover, times.oneField, 3),
    ratio('keystroke in the branch order form', times.order, times.oneField, 3),
  ];
}
