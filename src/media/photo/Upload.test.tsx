/*
 * Checks the single-photo controls, moving time on with `pass` and answering each send by its
 * index. The tests separate failures that are sent again by themselves from those that wait for
 * the retry button, and check that a failure reports no id. The expected `onChange` calls of
 * `Upload` begin with the value that it reports when it opens.
 */
import { screen } from '@testing-library/react-native';
import { LOST_CONNECTION, pass, press, show, stored, type UploadRig, uploadRig } from '@/testing/uploadRig';
import { Upload } from './Upload';
import { UploadFile } from './UploadFile';

let rig: UploadRig;
beforeEach(() => {
  rig = uploadRig();
});

const onChange = jest.fn();
const camera = { onChange, newOptions: { onlyCamera: true } };
/**
 * The form fields of a marked photo in order; the text is the address and the time joined by a
 * space.
 */
const WATERMARKED = [
  ['file', 'shot.jpg'],
  ['size', '30'],
  ['alpha', '0.5'],
  ['color', 'green'],
  ['text', '青浦 2026-06-15 10:00:00'],
];

test('a watermarked photo survives two lost connections, and can be viewed and deleted', async () => {
  const onSourceUrlChange = jest.fn();
  show(<Upload {...camera} idx="front" onSourceUrlChange={onSourceUrlChange} />);
  await press('添加照片');
  await rig.answer(0, LOST_CONNECTION);
  // The second send is due 500 ms after the lost connection: none at 499, one at 500.
  await pass(499);
  expect(rig.sends).toHaveLength(1);
  await pass(1);
  await rig.answer(1, LOST_CONNECTION);
  expect(rig.lastAlert()?.title).toBe(LOST_CONNECTION.message);
  expect(rig.updateLog).toHaveBeenCalledTimes(1);

  await pass(5000);
  await press('重传');
  expect(rig.sends[2]).toMatchObject({ path: 'watermark', fields: WATERMARKED });
  await rig.answer(2, stored('A'));
  await press('查看');
  expect(screen.getByLabelText('关闭预览')).toBeOnTheScreen();
  await press('删除');
  expect(onChange.mock.calls).toEqual([[undefined], ['A', expect.objectContaining({ address: '青浦' })], ['']]);
  expect(onSourceUrlChange.mock.calls).toEqual([
    ['A', 'front'],
    ['', 'front'],
  ]);
});

test.each([
  [stored('error-1'), '上传图片出错，请删除后重新上传', '重传'],
  [{ code: 1 }, '上传图片出错，请删除后重新上传', '重传'],
  [{ code: 500 }, '上传失败，请稍后重试', '重传'],
  [undefined, '上传失败', '重传'],
])('the answer %j reports no id and is not sent again', async (answer, title, face) => {
  show(<Upload {...camera} value="old" />);
  await press('更换照片');
  await rig.answer(0, answer);
  // Longer than the pause of 500 ms before a resend, so an automatic one would have shown up.
  await pass(1000);
  expect(rig.sends).toHaveLength(1);
  expect(rig.lastAlert()?.title).toBe(title);
  expect(screen.getByRole('button', { name: face })).toBeOnTheScreen();
  expect(onChange.mock.calls).toEqual([['old']]);
});

test('an attempt stopped during the location search stays stopped beside its retry', async () => {
  const findPlace = rig.holdLocation();
  show(<Upload {...camera} />);
  await press('添加照片');
  await press('点击停止');
  await press('重传');
  // The search ends only after the retry, when the stopped attempt could go on; a single send
  // shows that it did not.
  await findPlace();
  expect(rig.sends).toMatchObject([{ fields: WATERMARKED }]);

  screen.unmount();
  expect(rig.sends[0]?.signal?.aborted).toBe(true);
  // An answer after unmounting must not reach the host, so the opening report remains the only
  // call.
  await rig.answer(0, stored('late'));
  expect(onChange.mock.calls).toEqual([[undefined]]);
});

test('a disabled tile can only be viewed', () => {
  show(<Upload value="A" disabled />);
  expect(screen.getAllByRole('button')).toEqual([screen.getByRole('button', { name: '查看' })]);
});

test('the older tile sends even a refused photo again, and does not pass the former one off for it', async () => {
  show(<UploadFile {...camera} value="old" uploadNeedMark={false} />);
  await press('更换照片');
  await pass(350);
  await rig.answer(0, { code: 500, message: 'busy' });
  // Here a refused photo is sent again after a pause, where the table above expects `Upload` to
  // send it once.
  await pass(300);
  await rig.answer(1, { code: 500, message: 'busy' });
  expect(rig.sends[1]).toMatchObject({ path: 'plain', fields: [['file', 'shot.jpg']] });
  expect(rig.lastAlert()?.title).toBe('busy');
  expect(screen.getByRole('button', { name: '重传' })).toBeOnTheScreen();
  expect(onChange).not.toHaveBeenCalled();
});
