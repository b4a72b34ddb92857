/*
 * Follows one photo through the certificate upload of a task: a failed upload, the retry, the
 * preview, deletion and the final submission.
 */
import { expect, test } from '../support/test';

const UPLOAD = '/api/fileSystem/upload/fileText/single';

test('a watermarked photo survives two lost connections, is viewed, and once deleted is not sent', async ({
  signIn,
  backend,
}) => {
  const phone = await signIn('driver');
  await phone.open('Task');
  await phone.tap('去上传证件');

  const reconnect = backend.faults.drop(UPLOAD);
  await phone.tap('添加照片');
  await phone.pick('拍照');
  await phone.answerAlert('网络请求失败，请检查网络后重试');
  reconnect();
  // Sends the photo already taken; the camera is not used again.
  await phone.tap('重传');
  await phone.tap('查看');
  await expect(phone.page.getByAltText('大图')).toBeVisible();
  await phone.expectSent(UPLOAD, {
    size: '30',
    alpha: '0.5',
    color: 'green',
    text: expect.stringMatching(/^上海.+ 2026-06-15 10:0\d:\d\d$/),
  });

  await phone.tap('关闭预览');
  await phone.settle();
  // The middle, where the two buttons meet.
  await phone.page.getByAltText('照片').click({ force: true });
  // Succeeds only if the click in the middle opened the preview rather than deleting the photo.
  await phone.tap('关闭预览');
  await phone.tap('删除');
  await phone.tap('确认上传');
  // The complaint shows that the uploaded photo was forgotten along with its tile.
  await phone.expectText('照片不能为空');
});
