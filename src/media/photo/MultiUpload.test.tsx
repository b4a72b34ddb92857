/*
 * Drives the multi-photo control through its buttons, with the album, the location, the alerts and
 * the server's answers played by the rig. Uploads are answered by their index in `rig.sends`, in
 * whatever order a test wants, which shows that results stay with their tiles. What the control
 * reports is read from the shared `onChange` mock.
 */
import { screen } from '@testing-library/react-native';
import { LOST_CONNECTION, photo, press, show, stored, type UploadRig, uploadRig } from '@/testing/uploadRig';
import { MultiUpload, type MultiUploadProps } from './MultiUpload';

let rig: UploadRig;
beforeEach(() => {
  rig = uploadRig();
});

const onChange = jest.fn();
const reported = () => onChange.mock.lastCall?.[0];
const control = (props: MultiUploadProps = {}) => <MultiUpload onChange={onChange} {...props} />;
const count = (name: string) => screen.queryAllByRole('button', { name }).length;

async function pickFromAlbum(...names: string[]) {
  rig.album.mockResolvedValue(names.map(photo));
  await press('添加照片');
  await rig.chooseInAlert('图片库');
}

test('album photos land on their own tiles, whatever is deleted or refused meanwhile', async () => {
  const onSourceUrlChange = jest.fn();
  show(control({ value: ['old'], maximum: 5, onSourceUrlChange }));
  await pickFromAlbum('a', 'b', 'c', 'd');
  // One of the five places is taken by `old`.
  expect(rig.album.mock.lastCall?.[0].selectionLimit).toBe(4);
  expect(rig.sends[0]).toMatchObject({ path: 'watermark', fields: [['file', 'a.jpg']] });

  await press('删除');
  await rig.answer(3, stored('D'));
  // The choice of the album was an alert too; once cleared, the mock counts only those for
  // failures.
  rig.alert.mockClear();
  await rig.answer(1, LOST_CONNECTION);
  await rig.answer(2, { code: 500 });
  await rig.answer(0, stored('A'));
  expect(reported()).toEqual(['A', '', '', 'D']);
  // Four sends show that album photos are not sent again by themselves, and the two failures of
  // one batch give two logs but one alert.
  expect([rig.sends.length, rig.alert.mock.calls.length, rig.updateLog.mock.calls.length]).toEqual([4, 1, 2]);

  // The failed tiles are now b and c, so index 1 retries c.
  await press('重传', 1);
  await rig.answer(4, stored('C'));
  expect(onSourceUrlChange.mock.calls.slice(-4)).toEqual([
    ['A', 0],
    ['', 1],
    ['C', 2],
    ['D', 3],
  ]);
});

test('deleting a failed tile leaves no copy of the photo behind it in the last position', async () => {
  const positions: string[] = [];
  show(control({ onSourceUrlChange: (id, position) => positions.splice(position, 1, id) }));
  await pickFromAlbum('a', 'b');
  await rig.answer(0, { code: 500 });
  await rig.answer(1, stored('B'));
  await press('删除');
  // One tile remains, but position 1 held B before the deletion and has to be told that it is
  // empty.
  expect(positions).toEqual(['B', '']);
});

test('a camera photo is sent again at once after a lost connection, and reports its place', async () => {
  show(control({ onlyCamera: true }));
  await press('添加照片');
  expect(count('添加照片')).toBe(0);
  await rig.answer(0, LOST_CONNECTION);
  await rig.answer(1, stored('A'));
  expect(onChange).toHaveBeenLastCalledWith(['A'], { address: '青浦', time: '2026-06-15 10:00:00' });
});

test('a photo stopped before it has its watermark is never sent', async () => {
  const findPlace = rig.holdLocation();
  show(control({ onlyCamera: true }));
  await press('添加照片');
  await press('点击停止');
  await findPlace();
  // The stop dropped the request because no watermark text had arrived, so the retry has nothing
  // to send.
  await press('重传');
  expect(rig.lastAlert()?.title).toBe('无法重传');
  expect(rig.sends).toEqual([]);
});

test('echoes, even late ones, leave the tiles alone; any other value is taken over', async () => {
  show(control());
  await pickFromAlbum('a', 'b', 'c');
  await rig.answer(0, stored('A'));
  await rig.answer(1, stored('B'));
  onChange.mockClear();
  // This echo is late: the control has already reported A and B, while the value still holds A
  // alone.
  screen.rerender(control({ value: ['A', '', ''] }));
  screen.rerender(control({ value: ['A', 'B'] }));
  expect([count('查看'), count('点击停止')]).toEqual([2, 1]);
  expect(onChange).not.toHaveBeenCalled();

  screen.rerender(control({ value: ['X', 'Y'] }));
  // The third upload was aborted by the new value, so its answer must not change the list.
  await rig.answer(2, stored('C'));
  expect(reported()).toEqual(['X', 'Y']);
  expect(count('点击停止')).toBe(0);
});

test('photos beyond the limit are kept, unless the limit is lowered on an enabled control', () => {
  const value = ['A', 'B', 'C', 'D'];
  show(control({ value }));
  screen.rerender(control({ value, maximum: 2, disabled: true }));
  expect([count('查看'), count('添加照片')]).toEqual([4, 0]);
  expect(onChange.mock.calls).toEqual([[value, undefined]]);

  // Lowering the limit on an enabled control clears the whole list; it does not cut it down to one
  // photo.
  screen.rerender(control({ value, maximum: 1 }));
  expect(reported()).toEqual([]);
});

test('without upload control a failed photo makes way for another', async () => {
  show(control({ enableUploadControl: false }));
  await pickFromAlbum('a');
  await rig.answer(0, undefined);
  expect(rig.lastAlert()).toMatchObject({ title: '上传失败', message: '网络错误，请重试' });
  expect(count('添加照片')).toBe(1);
});
