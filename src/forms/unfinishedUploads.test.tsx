/*
 * Checks that forms and screens refuse submission while an upload runs or has failed, and let go
 * once it is stored, given up or removed. Small hosts put each kind of form, or a bare control,
 * above the same submit button. `submit` presses that button and turns the outcome into one text
 * for the tests to compare. The rig, the `send` mock and the toast spies are shared by all tests
 * and made ready before each one.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { type ComponentType, type ReactNode, useRef } from 'react';
import { Button } from '@/components/kit/Button';
import { UploadBoundary, useUploadScope } from '@/core/send/UploadBoundary';
import { TulvDocumentPicker } from '@/media/documents/TulvDocumentPicker';
import { MediaUpload } from '@/media/items/MediaUpload';
import { MultiUpload } from '@/media/photo/MultiUpload';
import { Upload } from '@/media/photo/Upload';
import { UploadFile } from '@/media/photo/UploadFile';
import { VideoUpload } from '@/media/video/VideoUpload';
import { pickDocument } from '@/platform/documentPicker';
import { toast } from '@/platform/toast';
import { pass, press, show, stored, type UploadRig, uploadRig } from '@/testing/uploadRig';
import type { FormFieldItem } from './FormFieldItem';
import { LegacyForms } from './LegacyForms';
import { MForm } from './nested/MForm';
import { QuickForm, type QuickFormHandle } from './QuickForm';
import { TulvForm } from './schema/TulvForm';
import type { XFormSchema } from './schema/types';
import { useXForm } from './schema/useXForm';
import { useForm } from './useForm';
import { MultiSign } from './widgets/signature/MultiSign';
import { Sign } from './widgets/signature/Sign';
import { UploadAttachments } from './widgets/UploadAttachments';

// Jest lifts this call above the imports, so the controls get the mocked picker as well.
jest.mock('@/platform/documentPicker', () => ({ pickDocument: jest.fn() }));

/**
 * A failed answer. The tests expect the form's own wording at submission, not this message.
 */
const REFUSED = { code: 500, message: '文件服务繁忙' };
/**
 * Limits a tile to the camera, whose result the tests control through `rig.camera`.
 */
const CAMERA = { newOptions: { onlyCamera: true } };
const rules = { required: '照片不能为空' };
const PHOTO: FormFieldItem = { type: 'upload', name: 'photo', rules, ...CAMERA };
/**
 * The same required photo as `PHOTO`, written for the schema form.
 */
const SCHEMA: XFormSchema = {
  type: 'object',
  properties: { photo: { type: 'string', widgetName: 'upload', rules, props: CAMERA } },
};

/**
 * Takes the place of the request that follows a submission; its calls show what was let through.
 */
const send = jest.fn();
let rig: UploadRig;
let warning: jest.SpyInstance;

beforeEach(() => {
  rig = uploadRig();
  send.mockClear();
  warning = jest.spyOn(toast, 'warning').mockImplementation(() => {});
  jest.spyOn(toast, 'error').mockImplementation(() => {});
  jest.spyOn(console, 'info').mockImplementation(() => {});
});

/** Presses "提交", and gives the refusal or else "sent". */
async function submit(position = 0) {
  // Both mocks are emptied first, so the result speaks of this press alone. If neither a warning
  // nor a sending follows, it is the empty text.
  warning.mockClear();
  send.mockClear();
  await press('提交', position);
  // Each call of `send` adds one "sent", so a double submission would give "sent,sent" and fail
  // the comparison.
  return [...warning.mock.calls.flat(), ...send.mock.calls.map(() => 'sent')].join();
}

const Page = ({ onSubmit, children }: { onSubmit: () => unknown; children?: ReactNode }) => (
  <>
    {children}
    <Button onPress={onSubmit}>提交</Button>
  </>
);

/**
 * Has two ways out: submission goes through `getValues` and sends nothing when that gives no
 * values, while the autosave button takes the values without the check.
 */
function Quick({ data = [PHOTO] }: { data?: FormFieldItem[] }) {
  const form = useRef<QuickFormHandle>(null);
  const onSubmit = async () => {
    const values = await form.current?.getValues();
    if (values) send(values);
  };
  return (
    <Page onSubmit={onSubmit}>
      <QuickForm ref={form} data={data} />
      <Button onPress={async () => send(await form.current?.getValuesWithoutTrigger())}>自动保存</Button>
    </Page>
  );
}

function Legacy() {
  const { control, formState, trigger, handleSubmit } = useForm();
  return (
    <Page onSubmit={handleSubmit((values) => send(values))}>
      <LegacyForms datas={[PHOTO]} control={control} errors={formState.errors} trigger={trigger} />
    </Page>
  );
}

/**
 * `trigger` is called without names on purpose, since only a check of the whole form asks about
 * unfinished uploads; a check of named fields goes ahead regardless.
 */
function Nested() {
  const form = useForm();
  return (
    <Page onSubmit={async () => (await form.trigger()) && send(form.getValues())}>
      <MForm formMethods={form} formDatas={[{ type: 'upload', name: 'photo', rules, options: CAMERA }]} />
    </Page>
  );
}

function Schema() {
  const form = useXForm();
  return (
    <Page onSubmit={form.submit}>
      <TulvForm form={form} schema={SCHEMA} onValidateSubmit={(values) => send(values)} />
    </Page>
  );
}

/**
 * A screen with no form of its own. It asks the upload scope directly and sends only if that does
 * not refuse.
 */
function HandMade({ children }: { children?: ReactNode }) {
  const uploads = useUploadScope();
  return <Page onSubmit={() => uploads.refuses() || send()}>{children}</Page>;
}

/**
 * The boundary has to lie above `HandMade`, whose hook looks for the scope around it.
 */
const onScreen = (control: ReactNode) => (
  <UploadBoundary>
    <HandMade>{control}</HandMade>
  </UploadBoundary>
);

// The nested form holds its photo as a list and the others as a bare id, hence ['A'] in one row
// only.
test.each<[string, ComponentType, unknown]>([
  ['quick', Quick, 'A'],
  ['legacy', Legacy, 'A'],
  ['nested', Nested, ['A']],
  ['schema', Schema, 'A'],
])('the %s form waits for its photo, and does not call it missing', async (_host, Form, photo) => {
  show(<Form />);
  await press('添加照片');
  expect(await submit()).toBe('照片上传中，请稍后再试');
  await rig.answer(0, REFUSED);
  expect(await submit()).toBe('有照片上传失败，请重传或删除');
  expect(screen.queryByText(rules.required)).toBeNull();

  // The retry is a new upload, so it is answered as number 1.
  await press('重传');
  await rig.answer(1, stored('A'));
  await submit();
  // `submit` has just emptied the mock, so exactly one call, with the stored id, must be there.
  expect(send.mock.calls).toEqual([[{ photo }]]);
});

/** Keeps what was taken or chosen from arriving, as while the phone copies it. Gives the function that hands it over. */
function holdPicked(type: 'image/jpeg' | 'video/mp4') {
  // One file serves both sources: the camera hands it over in a list, the document picker by
  // itself.
  const file = { uri: 'file:///a', name: 'a', type, size: 9, fileSize: 9 };
  let handOver = () => {};
  // A promise runs its function at once, so `handOver` is the real `resolve` before anything can
  // call it.
  const copied = new Promise<void>((resolve) => {
    handOver = resolve;
  });
  // A later call sets new mocks, but a press made earlier still waits for its own promise. Two
  // picks can thus be handed over in either order.
  rig.camera.mockImplementation(() => copied.then(() => [file]));
  jest.mocked(pickDocument).mockImplementation(() => copied.then(() => file));
  return () => {
    handOver();
    return pass(500);
  };
}

/** The upload under way fails, and so does its retry; then it is removed. */
async function failAndRemove(noun: string) {
  // Needs an upload that is already sent and unanswered. It must be the first of the test, because
  // the answers go to numbers 0 and 1.
  expect(await submit()).toBe(`${noun}上传中，请稍后再试`);
  await rig.answer(0, { code: 1 });
  expect(await submit()).toBe(`有${noun}上传失败，请重传或删除`);
  await press('重传');
  expect(await submit()).toBe(`${noun}上传中，请稍后再试`);
  await rig.answer(1, { code: 1 });
  await press('删除');
  expect(await submit()).toBe('sent');
}

// Each row gives the noun expected in the warning, the control, and the button that opens its
// camera or picker. Videos and documents share the noun for files.
test.each<[string, string, () => ReactNode, string]>([
  ['a replaced photo', '照片', () => <Upload value="old" {...CAMERA} />, '更换照片'],
  ['a photo of the older tile', '照片', () => <UploadFile {...CAMERA} />, '添加照片'],
  ['a photo of a list', '照片', () => <MultiUpload onlyCamera />, '添加照片'],
  ['a media photo', '照片', () => <MediaUpload mediaType="image" cameraOnly />, '添加'],
  ['a media video', '文件', () => <MediaUpload mediaType="video" cameraOnly />, '添加'],
  ['a video', '文件', () => <VideoUpload allowAlbum={false} />, '上传视频'],
  ['an attachment', '文件', () => <UploadAttachments />, '选择文件'],
  ['a document', '文件', () => <TulvDocumentPicker />, '选择文件（20M以内）'],
])('%s holds its screen back from the press on, until it is given up or removed', async (_, noun, control, opener) => {
  const type = noun === '照片' ? 'image/jpeg' : 'video/mp4';
  show(onScreen(control()));
  // This first pick is stopped before its file arrives, which must free the screen at once.
  const handOverLate = holdPicked(type);
  await press(opener);
  expect(await submit()).toBe(`${noun}上传中，请稍后再试`);
  await press('点击停止');
  expect(await submit()).toBe('sent');

  const handOver = holdPicked(type);
  await press(opener);
  // The abandoned file arrives while the second pick is waiting. Nothing may be sent for it, or it
  // would take the second one's place.
  await handOverLate();
  expect(rig.sends).toEqual([]);
  await handOver();
  await failAndRemove(noun);
});

test('a signature holds its screen back until it is removed', async () => {
  show(onScreen(<MultiSign signers={[{ key: '李娜' }]} onChange={() => {}} />));
  // Fires the pad's event by hand with an image as a data URL, in place of drawing a signature.
  fireEvent(screen.UNSAFE_getByType(Sign), 'signChange', 'data:image/png;base64,AA');
  await pass();
  await failAndRemove('照片');
});

// A closed camera gives an empty list and no alert, hence undefined; a forbidden one rejects, and
// its message must be shown.
test.each([
  ['is closed', undefined, async () => []],
  ['may not be used', '没有相机权限', () => Promise.reject(new Error('没有相机权限'))],
])('a camera that %s lets the form go', async (_end, message, open) => {
  rig.camera.mockImplementation(open);
  show(onScreen(<MultiUpload onlyCamera />));
  await press('添加照片');
  expect(await submit()).toBe('sent');
  expect(rig.lastAlert()?.message).toBe(message);
});

// Each function draws the tile before and after the change. Such a tile offers no way to delete
// the failed photo, so a refusal would leave the user stuck.
test.each<[string, (isLater: boolean) => ReactNode]>([
  ['that has become read-only', (isLater) => <MultiUpload disabled={isLater} onlyCamera />],
  ['that has gone', (isLater) => (isLater ? null : <Upload {...CAMERA} />)],
])('a failed tile %s cannot be removed, and so holds nothing back', async (_tile, control) => {
  show(onScreen(control(false)));
  await press('添加照片');
  await pass(350);
  expect(await submit()).toBe('照片上传中，请稍后再试');
  await rig.answer(0, stored('error'));
  screen.rerender(onScreen(control(true)));
  expect(await submit()).toBe('sent');
});

test('an upload holds back its own form and screen, but no other and no autosave', async () => {
  const photos: FormFieldItem = { type: 'muilityUpload', name: 'photos', initValue: ['A'], onlyCamera: true };
  show(
    <>
      {onScreen(
        <>
          <Quick data={[photos]} />
          <Quick data={[]} />
        </>,
      )}
      {onScreen(null)}
    </>,
  );
  await press('添加照片');
  const running = '照片上传中，请稍后再试';
  // Buttons count in drawing order: 0 is the form with the upload, 1 its neighbour, 2 the screen
  // around both, and 3 a separate screen.
  expect([await submit(0), await submit(1), await submit(2), await submit(3)]).toEqual([
    running,
    'sent',
    running,
    'sent',
  ]);
  await press('自动保存');
  // Only the photo stored beforehand is saved; the one still uploading is not among the values.
  expect(send).toHaveBeenLastCalledWith({ photos: ['A'] });
});
