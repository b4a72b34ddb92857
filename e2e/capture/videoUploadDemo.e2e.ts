/*
 * Drives the demo page of the media upload with real files, from picking through stopping,
 * resending and viewing to deleting. The page prints its current values in elements with test ids,
 * and the tests read these, the backend's recorded requests and its stored files. Uploads are held
 * or refused by backend faults, which are set before the pick and ended before the retry.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Phone } from '../support/Phone';
import { expect, test } from '../support/test';

const PHOTO = join(__dirname, '../support/photo.jpg');
const VIDEO = join(__dirname, '../../devserver/pictures/road.mp4');
const LONG_VIDEO = join(__dirname, 'overOneMinute.mp4');
const UPLOAD = '/api/fileSystem/upload/single';

/**
 * Limits the search to one example, as the page shows several with the same buttons. The exact
 * match keeps a label from also finding longer ones that contain it.
 */
function card(phone: Phone, name: string) {
  const group = phone.page.getByRole('group', { name });
  return { group, button: (label: string) => group.getByRole('button', { name: label, exact: true }) };
}

/**
 * Reads the printed JSON once, as it stands at that moment. Callers poll it where an upload has
 * yet to change the value.
 */
const printed = async (phone: Phone, label: string) => JSON.parse(await phone.page.getByTestId(label).innerText());

test('a photo and a video are picked; the stopped one is sent again', async ({ signIn, backend }) => {
  const phone = await signIn();
  await phone.open('VideoUploadDemo');
  const grid = card(phone, '混合多选示例');

  const release = backend.faults.hang(UPLOAD);
  await phone.tap(grid.button('添加'));
  await phone.pick('从相册选择', [PHOTO, VIDEO]);
  // Both uploads must be under way before one is stopped. The last stop button is then the
  // video's, and after the release the photo alone yields an id.
  await expect.poll(() => backend.sent(UPLOAD)).toHaveLength(2);
  await phone.tap(grid.button('点击停止').last());
  await expect(grid.group).toContainText('上传已停止，可重传');
  release();
  await expect.poll(() => printed(phone, 'mixedValue(ids)')).toHaveLength(1);

  await phone.tap(grid.button('重传'));
  await expect.poll(() => printed(phone, 'mixedValue(ids)')).toHaveLength(2);
  const ids: string[] = await printed(phone, 'mixedValue(ids)');
  // The ids must follow the order of picking, and the stored bytes must equal the files. An id
  // without a stored file gives an empty buffer and fails the comparison.
  expect(ids.map((id) => Buffer.from(backend.files.get(id)?.read() ?? ''))).toEqual(
    [PHOTO, VIDEO].map((path) => readFileSync(path)),
  );
  await expect(grid.group.getByText('00:06', { exact: true })).toBeVisible();
  await expect(grid.group.getByAltText('视频封面')).toBeVisible();

  await phone.tap(grid.button('查看').last());
  await expect(phone.page.locator('video[controls]')).toHaveJSProperty('duration', 6);
  await phone.tap('关闭预览');
  await phone.tap(grid.button('删除').first());
  // Deleting the first tile takes away the photo's id and leaves the video's.
  await expect.poll(() => printed(phone, 'mixedValue(ids)')).toEqual(ids.slice(1));
});

test('a camera photo carries the watermark, and can be viewed and saved', async ({ signIn }) => {
  const phone = await signIn();
  await phone.open('VideoUploadDemo');
  const single = card(phone, 'MediaUpload 单选示例');

  // The example starts out filled, and its single place has to be emptied before the add button
  // can be used.
  await phone.tap(single.button('删除'));
  await phone.tap(single.button('添加'));
  await phone.pick('拍照');
  await phone.expectSent('/api/fileSystem/upload/fileText/single', {
    size: '30',
    alpha: '0.5',
    color: 'green',
    text: expect.stringMatching(/^上海.+ 2026-06-15 10:0\d:\d\d$/),
  });

  await phone.tap(single.button('查看'));
  await expect(phone.page.getByAltText('大图')).toBeVisible();
  await phone.tap('更多');
  // The wait is set up together with the tap; begun afterwards, it could miss a quick download.
  const [download] = await Promise.all([phone.page.waitForEvent('download'), phone.tap('保存图片')]);
  expect(download.suggestedFilename()).toMatch(/^qel-image-\d+\.jpg$/);
  // The watermark travels as form fields beside the picture, so the saved file is still byte for
  // byte the picked one.
  expect(readFileSync(await download.path())).toEqual(readFileSync(PHOTO));
  await phone.answerAlert('已保存到系统相册');
  await phone.tap('关闭预览');
  await expect(phone.page.getByAltText('大图')).toBeHidden();
});

test('an over-long video is refused, and a failed one is sent again', async ({ signIn, backend }) => {
  const phone = await signIn();
  await phone.open('VideoUploadDemo');

  await phone.pick('视频', LONG_VIDEO);
  await phone.answerAlert(/视频上传失败视频时长不能超过60秒\s最大支持上传50MB视频/);
  await phone.tap('上传视频');
  await phone.pick('从相册选择', LONG_VIDEO);
  await expect(phone.page.getByTestId('最近错误')).toHaveText('视频时长不能超过60秒');
  // Both ways of picking must turn the long video away before anything is uploaded.
  expect(backend.sent(UPLOAD)).toEqual([]);

  const mend = backend.faults.refuse(UPLOAD, '存储空间不足');
  const example = card(phone, '默认示例');
  await phone.tap(example.button('重传'));
  await phone.pick('拍摄视频', VIDEO);
  await expect(example.group).toContainText('存储空间不足');
  mend();
  await phone.tap(example.button('重传'));
  await expect
    .poll(() => printed(phone, 'meta'))
    .toMatchObject({ name: 'road.mp4', duration: 6, fileId: expect.any(String) });
  // The first 重传 led to picking a new video, the second sent that video again after the refusal,
  // and both count.
  await expect(phone.page.getByTestId('重传次数')).toHaveText('2');
});
