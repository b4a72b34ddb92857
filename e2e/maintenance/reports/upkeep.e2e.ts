/*
 * Follows an upkeep task from receipt to its end, and checks that a failed load leaves no trace of
 * the task opened before. The tests move between the task record and the proof screen, and compare
 * the requests under TASKS with the photos taken.
 */
import { TASK } from '../../../devserver/features/maintenance/taskState';
import { expect, test } from '../../support/test';
import { takeProof } from './steps';

const TASKS = '/api/carMaintainMonitor';

test('an upkeep task is received, proved with four photos and ended', async ({ signIn, backend }) => {
  const phone = await signIn('service');
  await phone.firstRoute();
  await phone.control('navigate', 'UpKeep', { id: TASK.waiting });
  await phone.expectRoute('UpKeepRecord');
  await expect(phone.field('车牌号')).toHaveValue('沪DB5072');
  await phone.screenshot('upkeep-record');
  await phone.tap('保养参考标准');
  await phone.expectRoute('ReferencePhoto');
  await phone.screenshot('upkeep-reference');
  await phone.tap('关闭');

  await phone.tap('领取任务');
  await phone.tap('+上传证明材料');
  await phone.expectRoute('UploadPhotos');
  await phone.tap('上传');
  // Nothing has been photographed yet, so each of the four tiles reports its own missing picture.
  await expect(phone.page.getByRole('alert').filter({ hasText: /照片|结算单/ })).toHaveCount(4);
  await phone.screenshot('upkeep-proof');
  await takeProof(phone);
  await phone.expectText('+修改证明材料');
  // While the end of the task is unanswered, the proof must not be changed, as the change would
  // miss the request already sent.
  const answer = backend.faults.hang(`${TASKS}/updateEnd`);
  await phone.tap('结束保养任务');
  await expect(phone.button('+修改证明材料')).toBeDisabled();
  answer();
  const id = expect.any(String);
  // The two scene tiles are joined in one list, while configAttach holds a photo that takeProof
  // does not take.
  await phone.expectSent(`${TASKS}/updateEnd`, {
    carMaintainId: TASK.waiting,
    attachInfo: { configAttach: [id], carAttach: [id], sceneAttach: [id, id], settlementAttach: [id] },
  });
});

test('a task that fails to load neither shows nor acts on the one opened before', async ({ signIn, backend }) => {
  const phone = await signIn('service');
  await phone.open('UpKeep');
  const details = phone.page.getByRole('button', { name: '查看详情' });
  await phone.tap(details.nth(1));
  await phone.tap('退回任务');
  await phone.answerAlert('确定退回任务吗？');
  await phone.expectSent(`${TASKS}/updateReturn`, { carMaintainId: String(TASK.waiting) });
  await phone.back();
  await phone.screenshot('upkeep-list');

  // A refusal gives a toast and an empty record, whereas the dropped connection below offers
  // "重新加载".
  const mend = backend.faults.refuse(`${TASKS}/selectId`, '系统繁忙');
  await phone.tap(details.nth(2));
  await phone.expectToast('系统繁忙');
  await expect(phone.field('车牌号')).toHaveValue('');
  await expect(phone.page.getByRole('button', { name: /^(领取|退回)任务$/ })).toHaveCount(0);

  mend();
  await phone.back();
  const restore = backend.faults.drop(`${TASKS}/selectId`);
  await phone.tap(details.nth(2));
  await phone.expectText('重新加载');
  restore();
  await phone.tap('重新加载');
  await expect(phone.field('车牌号')).not.toHaveValue('');
});
