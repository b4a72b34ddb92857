/*
 * Checks that forms and photo lists keep their state, and go on working, while their screen is
 * frozen. Each test shows its content through one helper and gets back a function that freezes the
 * tree, lets something happen and thaws it again. The assertions then look at the thawed screen or
 * at the form's store.
 */
import { act, renderAsync, renderHook, screen } from '@testing-library/react-native';
import { createRef, type ReactNode } from 'react';
import { Provider } from 'react-redux';
import { store } from '@/core/store/store';
import { MediaMultiUpload } from '@/media/items/MediaMultiUpload';
import { Frozen } from '@/testing/Frozen';
import { pass, press, stored, uploadRig } from '@/testing/uploadRig';
import { QuickForm, type QuickFormHandle } from './QuickForm';
import { TulvForm } from './schema/TulvForm';
import { useXForm } from './schema/useXForm';

jest.useFakeTimers();

/** Shows a form, and gives the function that lets something happen while other screens cover it. */
async function show(form: ReactNode) {
  const draw = (frozen: boolean) => (
    <Provider store={store}>
      <Frozen frozen={frozen}>{form}</Frozen>
    </Provider>
  );
  await renderAsync(draw(false));
  // The three steps are awaited in turn, so the action runs wholly between freezing and thawing.
  // Called without an argument, the function only freezes and thaws.
  return async (meanwhile?: () => unknown) => {
    await screen.rerenderAsync(draw(true));
    await act(async () => void (await meanwhile?.()));
    await screen.rerenderAsync(draw(false));
  };
}

test('a late look-up reaches a frozen form, which shows it on thawing', async () => {
  const form = createRef<QuickFormHandle>();
  const whileFrozen = await show(<QuickForm ref={form} data={[{ name: 'address', label: '地点' }]} />);
  await whileFrozen(() => form.current?.setValue('address', '青浦'));
  expect(screen.getByLabelText('地点')).toHaveDisplayValue('青浦');
  await screen.unmountAsync();
  // The handle has to outlast a freeze, but not the form itself: a real unmount clears the ref.
  expect(form.current).toBeNull();
});

test('a schema form does not take its defaults again on thawing, and finishes a submit while frozen', async () => {
  const form = renderHook(() => useXForm()).result.current;
  const onFinish = jest.fn();
  const schema = { type: 'object', properties: { site: { type: 'string', label: '网点', default: '上海' } } } as const;
  const whileFrozen = await show(<TulvForm form={form} schema={schema} onFinish={onFinish} />);
  // The default '上海' is cleared before the freeze. If thawing applied the defaults again, the last
  // assertion would find '上海' instead of undefined.
  await act(async () => void form.store.write({ site: undefined }));
  await whileFrozen(() => form.store.submit());
  expect(onFinish).toHaveBeenCalledTimes(1);
  expect(form.store.formData.site).toBeUndefined();
});

test('a photo that its holder does not hand back is still shown after thawing', async () => {
  const rig = uploadRig();
  // No value and no change handler are passed, so nothing outside the component remembers the
  // photo. It can be shown after thawing only if the component's own state has survived.
  const whileFrozen = await show(<MediaMultiUpload mediaType="image" cameraOnly />);
  await press('添加');
  await pass(20);
  await rig.answer(0, stored('A'));
  await whileFrozen();
  expect(screen.queryAllByLabelText('照片')).toHaveLength(1);
});
