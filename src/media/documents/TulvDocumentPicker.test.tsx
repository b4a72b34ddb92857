/*
 * Runs the document field through a failed picker, a file that is too large and two uploads, once
 * for each variant. The picker is mocked, and the rig answers the upload requests by their index.
 */
import { screen } from '@testing-library/react-native';
import { pickDocument } from '@/platform/documentPicker';
import { toast } from '@/platform/toast';
import { press, show, uploadRig } from '@/testing/uploadRig';
import { TulvDocumentPicker } from './TulvDocumentPicker';

jest.mock('@/platform/documentPicker', () => ({ pickDocument: jest.fn() }));

test.each([
  ['anyMedia', 20, ['image', 'video', 'audio']],
  ['recording', 30, ['video', 'audio']],
] as const)('%s takes a file below %i MB, and reports only a stored one', async (variant, limit, kinds) => {
  const rig = uploadRig();
  const toastError = jest.spyOn(toast, 'error').mockImplementation(() => {});
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  jest.spyOn(console, 'info').mockImplementation(() => {});
  // Exactly at the limit, so it must be refused; the later picks are one byte smaller and must
  // pass.
  const file = { uri: 'file:///a.mp3', name: 'a.mp3', type: 'audio/mpeg', size: limit * 1024 * 1024 };
  jest
    .mocked(pickDocument)
    .mockRejectedValueOnce(new Error('no file manager'))
    .mockResolvedValueOnce(file)
    .mockResolvedValue({ ...file, size: file.size - 1 });
  const onChange = jest.fn();
  show(<TulvDocumentPicker variant={variant} onChange={onChange} />);

  // The first press meets the rejection and the second the large file, which accounts for the
  // single toast. The third and fourth start uploads.
  for (let pick = 0; pick < 4; pick++) await press(`选择文件（${limit}M以内）`);
  expect(pickDocument).toHaveBeenCalledWith(kinds);
  expect(toastError.mock.calls).toEqual([[`上传文件不能超过${limit}M`]]);
  // An answer whose id is `error` counts as a failure despite `code: 1`, so only `A` may reach
  // `onChange`.
  await rig.answer(0, { code: 1, data: { id: 'error', name: 'b.mp3' } });
  await rig.answer(1, { code: 1, data: { id: 'A', name: 'a.mp3' } });
  expect(onChange.mock.calls).toEqual([['A']]);
  expect(screen.getByText('a.mp3')).toBeOnTheScreen();
});
