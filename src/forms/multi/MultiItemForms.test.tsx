/*
 * Drives several item forms through one ref handle, first with two forms, then with one removed,
 * and at last with the screen frozen. The steps of the single test build on each other: what is
 * set in one step is what a later read expects.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { Frozen } from '@/testing/Frozen';
import { MultiItemForms, type MultiItemFormsHandle } from './MultiItemForms';

/**
 * The forms share the field name `part`, and the key shows only in the label, so a test can
 * address one form on screen.
 */
const fields = (formKey: number) => [{ name: 'part', label: `配件${formKey}`, rules: { required: '请填写配件' } }];

it('validates, reads and sets the forms that are on screen', async () => {
  const handle = createRef<MultiItemFormsHandle>();
  const onItemChange = jest.fn();
  const forms = (keys: number[], frozen = false) => (
    <Frozen frozen={frozen}>
      <MultiItemForms ref={handle} formsNum={keys} formDatas={keys.map(() => fields)} onItemChange={onItemChange} />
    </Frozen>
  );
  // The check has to come first, because `checkFormsErrors` only looks up the errors that are
  // there. It gives true when at least one form has one.
  const validate = async () => {
    let failed: boolean | undefined;
    await act(async () => {
      await handle.current?.checkFormsValidate();
      failed = await handle.current?.checkFormsErrors();
    });
    return failed;
  };

  // The keys 2 and 10 guard the numeric order: sorted as text, 10 would come first and the two
  // values read below would be swapped.
  render(forms([2, 10]));
  await act(async () => fireEvent.changeText(screen.getByLabelText('配件2'), '滤芯'));
  expect(onItemChange).toHaveBeenCalledWith(2, 'part', '滤芯');
  expect(await validate()).toBe(true);
  expect(await handle.current?.getFormsValues()).toEqual([{ part: '滤芯' }, { part: '' }]);

  // Form 10, whose field was still empty, leaves the registry with this render, so the next check
  // passes.
  screen.rerender(forms([2]));
  expect(await validate()).toBe(false);
  await act(async () => handle.current?.setFormValue('part', '机油'));
  expect(await handle.current?.getFormsValues()).toEqual([{ part: '机油' }]);

  // An autosave may get its turn only when the screen has been covered.
  await act(async () => screen.rerender(forms([2], true)));
  expect(await handle.current?.getFormsValues()).toEqual([{ part: '机油' }]);
});
