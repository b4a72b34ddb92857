/*
 * Replaces the camera, album, permissions, location, alerts and upload calls with spies, so a test
 * can play an upload control through step by step. Each upload lands in a list of sends and stays
 * pending until the test answers it by position. Time is faked, so the helpers let pending
 * promises and due timers run before they return. Call uploadRig before the other helpers that
 * wait.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement, ReactNode } from 'react';
import { Provider } from 'react-redux';
import * as diagnosticLog from '@/core/api/diagnosticLog';
import * as fileApi from '@/core/api/files';
import type { Answer } from '@/core/http/envelope';
import { store } from '@/core/store/store';
import * as watermarkHook from '@/media/watermark/useWatermarkInfo';
import { createWatermarkCache, type Locate } from '@/media/watermark/watermarkCache';
import * as alerts from '@/platform/alert';
import { files } from '@/platform/files';
import * as formPart from '@/platform/formPart';
import { imagePicker } from '@/platform/imagePicker';
import * as permissions from '@/platform/permissions';
import type { PickedAsset } from '@/platform/pickers.types';

type UploadAnswer = Answer<fileApi.UploadedFile>;

interface Send {
  path: 'plain' | 'watermark';
  /** The file part is given by its name. */
  fields: [string, unknown][];
  signal?: AbortSignal;
  answer(answer: UploadAnswer): Promise<void>;
}

export const LOST_CONNECTION = {
  code: -1,
  message: '网络请求失败，请检查网络后重试',
  transportFailure: 'connection',
} as const;
export const stored = (id: string) => ({ code: 1, data: { id } });
export const photo = (name: string): PickedAsset => ({ uri: `file:///${name}.jpg`, fileSize: 9 });

/**
 * With zero it only lets settled promises and timers already due take effect, inside act so that
 * React renders the result.
 */
export const pass = (milliseconds = 0) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

export async function press(name: string, position = 0) {
  // The position counts from zero among buttons of the same name, such as one delete button per
  // photo.
  const button = screen.getAllByRole('button', { name })[position];
  if (!button) throw new Error(`There is no button ${name} at ${position}`);
  fireEvent.press(button);
  await pass();
}

const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
export const show = (control: ReactElement) => render(control, { wrapper });

/** Stands in for the phone and the file service under an upload control. Uploads wait until the test answers them. */
export function uploadRig() {
  // Must come before the new spies, so that they wrap the real functions and start without calls
  // from an earlier test.
  jest.restoreAllMocks();
  // Months count from zero, so 5 is June. The fixed hour is local time.
  jest.useFakeTimers({ now: new Date(2026, 5, 15, 10) });

  const sends: Send[] = [];
  const hold = (path: Send['path']) => (form: FormData, signal?: AbortSignal) =>
    new Promise<UploadAnswer>((resolve) => {
      // Waits after resolving, so the control has handled the answer when the test goes on.
      const answer = async (value: UploadAnswer) => {
        resolve(value);
        await pass();
      };
      // Runs as soon as the control calls the upload, so a send is listed while still unanswered.
      // The fields are copied at that moment.
      sends.push({ path, fields: [...form.entries()], signal, answer });
    });
  jest.spyOn(fileApi, 'uploadSingle').mockImplementation(hold('plain'));
  jest.spyOn(fileApi, 'uploadTextSingle').mockImplementation(hold('watermark'));
  // Adds the bare name instead of a file, which lets a test compare the fields as plain values.
  jest.spyOn(formPart, 'appendFile').mockImplementation(async (form, field, { name }) => form.append(field, name));
  jest.spyOn(files, 'size').mockResolvedValue(9);
  // Grants every permission asked for.
  jest.spyOn(permissions, 'requestPermissions').mockImplementation(async (kinds) => kinds);

  const locate = jest.fn<ReturnType<Locate>, []>().mockResolvedValue({ address: '青浦' });
  // Each rig has its own cache, so no watermark carries over. Refresh is taken out because the
  // hook's two methods below must call it with the rig's location search.
  const { refresh, ...cache } = createWatermarkCache();
  jest.spyOn(watermarkHook, 'useWatermarkInfo').mockReturnValue({
    ...cache,
    getWatermarkInfo: () => refresh(locate),
    updateWatermarkInfo: () => refresh(locate),
    getWatermarkSync: cache.getCurrentWatermark,
  });

  const alert = jest.spyOn(alerts, 'alert').mockImplementation(() => {});
  // Gives undefined as long as no alert has been shown.
  const lastAlert = () => alert.mock.lastCall?.[0];

  return {
    sends,
    locate,
    alert,
    lastAlert,
    camera: jest.spyOn(imagePicker, 'openCamera').mockResolvedValue([photo('shot')]),
    album: jest.spyOn(imagePicker, 'openAlbum').mockResolvedValue([]),
    updateLog: jest.spyOn(diagnosticLog, 'updateLog').mockResolvedValue(),
    lookUp: jest.spyOn(fileApi, 'getFileListByFileIds').mockResolvedValue({ code: 1, data: [] }),

    async answer(position: number, answer: UploadAnswer) {
      // Answered sends stay in the list, so positions keep the order of sending.
      const send = sends[position];
      if (!send) throw new Error(`Only ${sends.length} uploads were sent`);
      await send.answer(answer);
    },

    /** Keeps the location search running until the returned function is called. */
    holdLocation() {
      // The promise below replaces this at once, before the release function is returned. Later
      // searches get the same promise, so after the release they find the address immediately.
      let find = () => {};
      locate.mockReturnValue(
        new Promise((resolve) => {
          find = () => resolve({ address: '青浦' });
        }),
      );
      return () => {
        find();
        return pass();
      };
    },

    async chooseInAlert(text: string) {
      // Without an alert or a button of that text nothing is pressed and nothing throws, so a test
      // has to check the effect.
      lastAlert()
        ?.buttons.find((button) => button.text === text)
        ?.onPress?.();
      await pass();
    },
  };
}

export type UploadRig = ReturnType<typeof uploadRig>;
