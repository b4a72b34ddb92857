/*
 * Replaces a stored attachment under four outcomes and checks what the field reports, which toasts
 * appear and that the old name is still shown at the end. Picker, alert, toast and upload are
 * mocked, while the reading of the server's answer is real.
 */
import { act, render, screen } from '@testing-library/react-native';
import { uploadAttempt } from '@/media/upload/uploadAttempt';
import { readUploadAnswer, type UploadAnswer } from '@/media/upload/uploadOutcome';
import { alert } from '@/platform/alert';
import { pickDocument } from '@/platform/documentPicker';
import { toast } from '@/platform/toast';
import { press } from '@/testing/formSteps';
import { UploadAttachments } from './UploadAttachments';

jest.mock('@/media/upload/uploadAttempt');
jest.mock('@/platform/alert');
jest.mock('@/platform/documentPicker');
jest.mock('@/platform/toast');

jest.useFakeTimers();

const MB = 1024 * 1024;

// Each row gives the case, the file size, the server's answer, the attachments reported and the
// error toasts. A file of exactly 30 MB is already refused.
test.each<[string, number, UploadAnswer, unknown[], string[]]>([
  ['a stored file', MB, { code: 1, data: { id: 'f2', name: '新.mp3' } }, [{ id: 'f2', name: '新.mp3' }], []],
  ['a file at the limit', 30 * MB, { code: 1 }, [], ['上传文件不能超过30MB']],
  [
    'a lost connection',
    MB,
    { code: -1, message: '网络异常', transportFailure: 'connection' },
    [],
    ['上传失败，请稍后重试'],
  ],
  ['a refusal that the server explained', MB, { code: 500, message: '格式不支持' }, [], []],
])('replacing an attachment: %s', async (_case, size, answer, written, toasts) => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  jest.mocked(pickDocument).mockResolvedValue({ uri: 'file:///新.mp3', name: '新.mp3', type: 'audio/mpeg', size });
  jest.mocked(uploadAttempt).mockResolvedValue(readUploadAnswer(answer));
  const onChange = jest.fn();
  render(<UploadAttachments value={{ id: 'f1', fileName: '旧.mp3' }} onChange={onChange} />);

  await press('重新选择文件');
  // The mocked alert shows nothing, so the test calls its second button, the one that confirms.
  await act(async () => jest.mocked(alert).mock.lastCall?.[0].buttons[1]?.onPress?.());

  expect(onChange.mock.calls.flat()).toEqual(written);
  expect(jest.mocked(toast.error).mock.calls.flat()).toEqual(toasts);
  // A failed upload leaves the retry face up, and its delete control must bring the old attachment
  // back. After a stored file the old name stays because the test never passes a new `value`.
  if (answer.code !== 1) await press('删除');
  expect(screen.getByText('旧.mp3')).toBeOnTheScreen();
});
