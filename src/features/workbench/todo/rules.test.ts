/*
 * Pins the wording of the to-do cards: the countdown by itself, then the cards of several kinds of
 * item.
 */
import { WHETHER_NO, WHETHER_YES } from '@/core/enums';
import { countdownLine, reminderTexts } from './rules';
import type { ReminderRecord } from './types';

test.each([
  ['2024-05-10', '2024-05-09T10:00', '距离截止日期还剩1天'],
  ['2024-05-10', '2024-05-10T00:00', '距离截止日期已超过0天'],
  ['2024-05-10', '2024-05-10T10:00', '距离截止日期已超过1天'],
  ['2024-05-10 18:00:00', '2024-05-10T10:00', '距离截止日期还剩1天'],
  ['长期', '2024-05-10T10:00', ''],
])('the deadline %s, seen at %s', (deadline, now, line) => {
  // The times carry no offset and are read as local, like the deadlines, so the results do not
  // hang on the machine's zone.
  expect(countdownLine(deadline, new Date(now))).toBe(line);
});

test.each<[number, Partial<ReminderRecord>, object]>([
  [
    48304,
    { isHandled: WHETHER_NO },
    {
      status: '待处理',
      contents: ['请尽快上传驾驶证信息'],
      description: ['准备好驾驶证，点击', '去上传证件', '去上传驾驶证正反面照片，并通知车队长审核'],
    },
  ],
  [
    48301,
    { expiryDate: '2024-06-20' },
    { status: '已处理', description: ['请于 2024-06-20 前处理从业证到期更新证件信息'] },
  ],
  [48302, { isHavedReject: WHETHER_YES, rejectReason: '模糊' }, { contents: [], description: ['驳回原因： 模糊'] }],
  [48305, { isHandled: WHETHER_NO }, { title: '6月事项', status: '待盘点' }],
  [48308, { isHandled: WHETHER_YES }, { title: '事项', status: '已盘点' }],
  [48399, {}, { title: '事项', status: undefined, contents: [], description: undefined }],
])('the card of kind %i', (key, fields, texts) => {
  const item = { id: 1, title: '事项', todoType: { key, name: '', value: '' }, ...fields };
  // Month 5 is June, hence the 6月 in a title. toMatchObject compares just the listed fields, so a
  // text that must be absent is written as undefined.
  expect(reminderTexts(item, new Date(2024, 5, 15))).toMatchObject(texts);
});
