/*
 * Takes a single upload field through a form: a file is added, the form is locked and unlocked,
 * and the file is deleted. The order matters, as the upload must have been sent before the rig can
 * answer it.
 */
import { renderHook, screen } from '@testing-library/react-native';
import { pass, press, show, stored, uploadRig } from '@/testing/uploadRig';
import { TulvForm } from '../TulvForm';
import type { XFormProperties } from '../types';
import { useXForm } from '../useXForm';

const properties: XFormProperties = {
  proof: { widgetName: 'mediaUpload', props: { mediaType: 'image', cameraOnly: true } },
};

test('a "mediaUpload" field holds one id, is locked in a read-only form, and is emptied by a delete', async () => {
  const rig = uploadRig();
  const form = renderHook(() => useXForm()).result.current;
  // Both states use the same `form`, so the id outlasts the switch.
  const draw = (readOnly: boolean) => (
    <TulvForm form={form} schema={{ type: 'object', properties }} readOnly={readOnly} />
  );
  show(draw(false));
  await pass();
  await press('添加');
  await pass(20);
  await rig.answer(0, stored('f1'));
  expect(form.getValues()).toEqual({ proof: 'f1' });
  expect(screen.queryByRole('button', { name: '添加' })).toBeNull();

  screen.rerender(draw(true));
  expect(screen.queryByRole('button', { name: '删除' })).toBeNull();
  screen.rerender(draw(false));
  await press('删除');
  // Deleting leaves the empty text under the key, not a missing key.
  expect(form.getValues()).toEqual({ proof: '' });
});
