/*
 * Describes two submissions of the attendance page for tests that run the same checks over many
 * forms. Each entry names the path, prepares the page, presses the button and counts what the
 * backend has stored. Comparing that count before and after shows whether a submission took
 * effect, whatever the phone displays.
 */
import { applyTypes, sheetOf } from '../../devserver/features/attendance/state';
import { accounts } from '../../devserver/fleet/people';
import type { Backend } from '../../devserver/framework/Backend';
import { lastButton } from '../support/formSteps';
import { defineSends } from '../support/sends';
import { api, chooseDay, chooseTab, openAttendance, takePhoto } from './steps';

const recordsOf = (backend: Backend) => backend.use(sheetOf)(backend.use(accounts).driver.loginName).records;
/**
 * Returns a function, so the records are counted afresh at each call. The filter by type keeps
 * other kinds of application out of the count.
 */
const countOf = (type: keyof typeof applyTypes) => (backend: Backend) =>
  recordsOf(backend).filter(({ applyType }) => applyType === applyTypes[type]).length;

export const sends = defineSends({
  // One for the same day has been refused before.
  'a make-up clock-in': {
    path: api('insertClockAfter'),
    stored: countOf('ADD_ATTENDANCE'),
    async fill(phone) {
      await openAttendance(phone);
      await chooseTab(phone, '补打卡');
      await chooseDay(phone, 'addCardDate0', '3日');
      await phone.fill('补卡原因', '忘记打卡');
    },
    press: (phone) => phone.tap('提交'),
  },

  'a clock-in': {
    path: api('insertAttendance'),
    stored: countOf('ATTENDANCE'),
    fill: (phone) => openAttendance(phone),
    async press(phone) {
      await phone.tap(lastButton(phone, '出勤打卡'));
      await takePhoto(phone);
    },
    // What could not be read is read again at a press.
    async isOffered(phone) {
      // The reload button shows only after a failed reading. It is pressed first, since the
      // clock-in button's state can be relied on only after a successful one.
      if (await phone.button('重新加载').isVisible()) await phone.tap('重新加载');
      await phone.settle();
      return lastButton(phone, '出勤打卡').isEnabled();
    },
  },
});
