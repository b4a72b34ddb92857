/*
 * Drives the form as a screen does: fields are found by label or role and then pressed or typed
 * into, while values pass through the form's ref. `show` renders the descriptors and returns the
 * shared steps: `submit` validates and gives null on failure, `draft` reads without validating,
 * and `redraw` hands a new list to the same mounted form. Most behaviour is thus seen from two
 * sides that must agree, the screen and the form state.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { choose, press, type } from '@/testing/formSteps';
import type { FormFieldItem } from './FormFieldItem';
import { QuickForm, type QuickFormHandle, type QuickFormProps } from './QuickForm';
import { moneyReg } from './rules';

jest.mock('@/media/StoredImage');
// The radios animate.
jest.useFakeTimers();

type Values = Record<string, unknown>;

const yesNo = [
  { label: '是', value: 'YES' },
  { label: '否', value: 'NO' },
];

/**
 * `props` is spread last, so a test can override what is set here. `draw` reuses one ref and one
 * callback, which lets `redraw` change the descriptors while the form state lives on.
 */
function show(data: FormFieldItem[], props: QuickFormProps<Values, Values> = {}) {
  const ref = createRef<QuickFormHandle>();
  const onItemChange = jest.fn();
  const draw = (rows: FormFieldItem[]) => <QuickForm ref={ref} data={rows} onItemChange={onItemChange} {...props} />;
  render(draw(data));
  // The async `act` waits for the action's promise and applies the updates it causes, so an
  // expectation after it sees the settled screen. The result is undefined if the ref is empty.
  const use = <Result,>(action: (form: QuickFormHandle) => Result) =>
    act(async () => (ref.current ? action(ref.current) : undefined));
  return {
    use,
    onItemChange,
    submit: () => use((form) => form.getValues()),
    draft: () => use((form) => form.getValuesWithoutTrigger()),
    redraw: (rows: FormFieldItem[]) => screen.rerender(draw(rows)),
  };
}

describe('validation', () => {
  const cost: FormFieldItem = {
    name: 'cost',
    label: '金额',
    rules: { required: '请输入金额', pattern: { value: moneyReg, message: '金额有误' } },
  };

  // Walks one field through its stages: 1.234 raises nothing while typed and fails the pattern on
  // blur. From then on each change is checked at once, so emptying the field swaps the message for
  // the required one without another blur.
  test('a text is checked when it is left or submitted, and while it is typed once it shows a message', async () => {
    const form = show([cost]);
    expect(await form.draft()).toEqual({ cost: '' });
    await type('金额', '1.234');
    expect(screen.queryByRole('alert')).toBeNull();
    await act(async () => fireEvent(screen.getByLabelText('金额'), 'blur'));
    expect(screen.getByRole('alert')).toHaveTextContent('金额有误');

    await type('金额', '');
    expect(screen.getByRole('alert')).toHaveTextContent('请输入金额');
    expect(await form.submit()).toBeNull();

    await type('金额', '1.23');
    expect(await form.submit()).toEqual({ cost: '1.23' });
    expect(screen.queryByRole('alert')).toBeNull();
  });

  // Each row fills the same required field in a different way after a failed submit. The last row
  // writes through the handle without any config, so the message has to go without the caller
  // asking for validation.
  const state = { name: 'state', label: '状态', rules: { required: '请填写状态' } };
  test.each<[string, FormFieldItem, (form: ReturnType<typeof show>) => unknown]>([
    ['a long text', { ...state, type: 'textarea' }, () => type('状态', '良好')],
    ['a pick', { ...state, type: 'select', options: yesNo }, () => choose('状态', '是')],
    ['a tick', { ...state, type: 'checkbox', options: yesNo }, () => press('是', 'checkbox')],
    ['a value that the screen fills in', state, (form) => form.use((handle) => handle.setValue('state', '良好'))],
  ])('%s takes the message away', async (_, item, fill) => {
    const form = show([item]);
    await form.submit();
    expect(screen.getByRole('alert')).toHaveTextContent('请填写状态');
    await fill(form);
    expect(screen.queryByRole('alert')).toBeNull();
  });

  // The required field is empty, so a validating submit would give null. With the check off, the
  // empty value reaches the converter and comes back wrapped.
  test('the options skip the check and convert the values', async () => {
    const form = show([cost], { options: { submitErrorCheck: false, processValuesFunc: (body) => ({ body }) } });
    expect(await form.submit()).toEqual({ body: { cost: '' } });
  });

  test('the errors are current as soon as a validation has ended', async () => {
    const form = show([cost]);
    // The errors are read in the same promise chain, before `act` has finished, so they cannot
    // depend on a later render. `getErrors` is passed detached and must work without its object.
    const errors = await form.use((handle) => handle.trigger().then(handle.getErrors));
    expect(errors).toMatchObject({ cost: { type: 'required', message: '请输入金额' } });
  });

  // An undefined value means that the field keeps its initial one. Zero counts as an answer,
  // whereas null, an empty list and a list holding just the empty text do not; one real id beside
  // an empty text is enough.
  test.each<[FormFieldItem, unknown, boolean]>([
    [{ name: 'a', type: 'number', initValue: 0 }, undefined, true],
    [{ name: 'a', type: 'number', initValue: null }, undefined, false],
    [{ name: 'a', type: 'muilityUpload' }, [''], false],
    [{ name: 'a', type: 'muilityUpload' }, ['', 'f1'], true],
    [{ name: 'a', type: 'checkbox', options: yesNo }, [], false],
  ])('required: %j holding %j passes: %p', async (item, value, passes) => {
    const form = show([{ ...item, rules: { required: '必填' } }]);
    const isValid = await form.use((handle) => {
      if (value !== undefined) handle.setValue('a', value);
      return handle.trigger();
    });
    expect(isValid).toBe(passes);
  });

  // The first submit proves that the rule was in force, so the second can only pass because the
  // redraw removed it.
  test('a rule that a later list drops no longer holds', async () => {
    const form = show([cost]);
    expect(await form.submit()).toBeNull();
    form.redraw([{ ...cost, rules: undefined }]);
    expect(await form.submit()).toEqual({ cost: '' });
  });
});

test('a hidden field has no value and no error, and comes back afresh', async () => {
  const remark = { name: 'remark', label: '说明', initValue: '原文', rules: { required: '请填写说明' } };
  const form = show([remark]);
  await type('说明', '');
  expect(await form.submit()).toBeNull();

  // The handle ignores a write to a name the form does not hold, so this neither adds a key now
  // nor shows up when the field returns.
  form.redraw([{ ...remark, hide: true }]);
  await form.use((handle) => handle.setValue('remark', '迟到的值'));
  expect(await form.submit()).toEqual({});

  // The field restarts from the `initValue` of the current list: neither the emptied text nor the
  // old 原文 comes back, and the earlier error does not block the submit.
  form.redraw([{ ...remark, initValue: '新文' }]);
  expect(await form.submit()).toEqual({ remark: '新文' });
  expect(screen.getByLabelText('说明')).toHaveDisplayValue('新文');
});

// The first reset names `b` alone, so `a` returns to its initial 1 while `b` takes 3.
test('reset gives each field its given or initial value and keeps the rules', async () => {
  const form = show([
    { name: 'a', label: '甲', initValue: '1' },
    { name: 'b', label: '乙', rules: { required: '必填' } },
  ]);
  await type('甲', '2');
  await form.use((handle) => handle.reset({ b: '3' }));
  expect(await form.submit()).toEqual({ a: '1', b: '3' });
  expect(screen.getByLabelText('甲')).toHaveDisplayValue('1');

  // Both calls run in one step, with no render between them. `b` is empty again, and null comes
  // back only if its required rule outlived the reset, which is what `keepFieldsRef` is for.
  const afterReset = await form.use((handle) => {
    handle.reset();
    return handle.getValues();
  });
  expect(afterReset).toBeNull();
});

test('radios and check boxes write and report their choices', async () => {
  const form = show([
    { name: 'cab', type: 'radio', options: yesNo, handoverType: 'HEAD' },
    { name: 'faults', type: 'checkbox', options: yesNo },
  ]);
  await press('否', 'radio');
  // The presses add 否, add 是, then remove 否. The reported lists follow the order of pressing, not
  // that of the options, and a check box reports its whole list.
  for (const name of ['否', '是', '否']) await press(name, 'checkbox');
  expect(await form.submit()).toEqual({ cab: 'NO', faults: ['YES'] });
  // Only the radio has a `handoverType`, so only its call carries a third argument.
  expect(form.onItemChange.mock.calls).toEqual([
    ['cab', 'NO', 'HEAD'],
    ['faults', ['NO']],
    ['faults', ['NO', 'YES']],
    ['faults', ['YES']],
  ]);
});

describe('a select', () => {
  const select = { name: 'kind', label: '类型', type: 'select', placeholder: '请选择类型', options: yesNo } as const;

  test('holds a list of its choice, and shows only what the form holds', async () => {
    const onOk = jest.fn();
    const form = show([{ ...select, onOk }]);
    await choose('类型', '否');
    expect(await form.draft()).toEqual({ kind: ['NO'] });
    expect(onOk).toHaveBeenCalledWith(['NO']);

    // None of these values matches an option. Writing YES before each one puts a label on screen
    // first, so the placeholder can only come from the value under test.
    for (const value of [null, [], ['GONE']]) {
      await form.use((handle) => handle.setValue('kind', 'YES'));
      expect(screen.getByText('是')).toBeOnTheScreen();
      await form.use((handle) => handle.setValue('kind', value));
      expect(screen.getByText('请选择类型')).toBeOnTheScreen();
    }
  });

  test('takes its default option before any options exist, and once only', async () => {
    // Builds a new object at each call, as a screen that writes its descriptors inline does. An
    // equal default under a new identity must not overwrite the later choice of 否.
    const withDefault = () => ({ ...select, defaultOption: { label: '是', value: 'YES' } });
    const form = show([{ ...withDefault(), options: [] }]);
    expect(await form.draft()).toEqual({ kind: ['YES'] });
    expect(screen.getByText('是')).toBeOnTheScreen();

    form.redraw([withDefault()]);
    await choose('类型', '否');
    form.redraw([withDefault()]);
    expect(await form.draft()).toEqual({ kind: ['NO'] });
  });

  test('keeps the label of an option that it loaded on opening', async () => {
    // The descriptor's own options stay empty in every draw, so after the redraw the label can
    // only come from the list loaded on opening.
    const lazy = () => ({ ...select, options: [], onBeforeOpen: async () => yesNo });
    const form = show([lazy()]);
    // The press-in starts the asynchronous load, so the next step has to wait for the radio to
    // appear.
    await act(async () => fireEvent(screen.getByRole('button', { name: '类型' }), 'pressIn'));
    await screen.findByRole('radio', { name: '否' });
    await press('否', 'radio');
    await press('确定');
    form.redraw([lazy()]);
    expect(screen.getByText('否')).toBeOnTheScreen();
  });

  test('shows its label as plain text in view mode', () => {
    show([{ ...select, initValue: ['NO'] }], { isView: true });
    expect(screen.getByText('否')).toBeOnTheScreen();
    expect(screen.queryByRole('button')).toBeNull();
  });
});

describe('a search field', () => {
  const search = { name: 'car', label: '车牌', type: 'searchBar', options: yesNo } as const;

  // Typed text goes to `onItemChange` while the form still holds the empty text; only the pick is
  // written. `labelInValue` arrives through `attributes` here and makes the pick a key with its
  // label.
  test('reports typing without writing, and writes a pick', async () => {
    const [onFocus, onSelected] = [jest.fn(), jest.fn()];
    const form = show([{ ...search, attributes: { labelInValue: true }, onFocus, onSelected }]);
    await press('车牌');
    await type('搜索', '沪');
    expect(onFocus.mock.calls).toEqual([['car', '']]);
    expect(form.onItemChange).toHaveBeenLastCalledWith('car', '沪');
    expect(await form.draft()).toEqual({ car: '' });

    await press('否');
    expect(onSelected).toHaveBeenCalledWith({ key: 'NO', label: '否' });
    expect(await form.draft()).toEqual({ car: { key: 'NO', label: '否' } });
  });

  test('forgets a text that was cancelled', async () => {
    const form = show([{ ...search, manual: true }]);
    await press('车牌');
    await type('搜索', '沪A');
    // Cancels, reopens and confirms without typing. Had 沪A survived the cancel, this confirmation
    // could write it.
    for (const name of ['取消', '车牌', '完成输入']) await press(name);
    expect(await form.draft()).toEqual({ car: '' });
  });

  // The first redraw brings an initial value to a field that is still empty, and it is taken.
  // After the clear the form holds null, and an equal but newly built initial value must not fill
  // it again.
  test('takes an initial value that arrives late, but stays cleared', async () => {
    const loaded = () => ({ ...search, labelInValue: true, showClear: true, initValue: { key: 1, label: '沪A' } });
    const form = show([search]);
    form.redraw([loaded()]);
    expect(await form.draft()).toEqual({ car: { key: 1, label: '沪A' } });
    await press('清除');
    form.redraw([loaded()]);
    expect(await form.draft()).toEqual({ car: null });
  });
});

describe('a switch radio', () => {
  const question: FormFieldItem = {
    name: 'tyre',
    type: 'switchRadio',
    options: yesNo,
    showRadio: 'YES',
    rules: { required: '请选择' },
    children: [
      { type: 'muilityUpload', name: 'photos' },
      { type: 'textarea', name: 'remark' },
    ],
  };

  // The answer and its sub-fields share one object under the field's name. Choosing 否 removes
  // `remark` from that object as well as from the screen.
  test('reveals its sub-fields and drops them again', async () => {
    const form = show([question]);
    await press('是', 'radio');
    await type('备注', '漏气');
    expect(await form.draft()).toEqual({ tyre: { value: 'YES', remark: '漏气' } });
    await press('否', 'radio');
    expect(await form.draft()).toEqual({ tyre: { value: 'NO' } });
    expect(screen.queryByLabelText('备注')).toBeNull();
  });

  // Showing the photo sub-field must not write anything that the required rule would take for an
  // answer.
  test('is not answered by merely showing its photos', async () => {
    expect(await show([{ ...question, needUploadPhoto: true }]).submit()).toBeNull();
  });

  // Going from 2 to 1 leaves two photos for a count of one. The list is emptied, not cut down to
  // its first photo.
  test('as a count, drops photos that exceed a lowered count', async () => {
    const options = ['0', '1', '2'].map((value) => ({ label: `${value}个`, value }));
    const initValue = { value: '2', photos: ['f1', 'f2'] };
    const form = show([{ ...question, options, initValue, showRadio: '1', showRadio2: '2', needUploadPhoto: true }]);
    await press('1个', 'radio');
    expect(await form.draft()).toEqual({ tyre: { value: '1', photos: [] } });
  });
});

test('a photo list that never had a photo stays a list', async () => {
  const { draft } = show([{ type: 'muilityUpload', name: 'photos', initValue: [] }]);
  expect(await draft()).toEqual({ photos: [] });
});

// Whether the form is only read depends on the whole list. Once the receipt is enabled, the remark
// shows its placeholder again although it is still disabled itself.
test('a form that is only read neither prompts nor offers a photo', async () => {
  const remark = { name: 'remark', label: '备注', placeholder: '请输入备注', disabled: true };
  const receipt = { type: 'upload', name: 'receipt', label: '票据', disabled: true } as const;
  const { redraw, draft } = show([remark, receipt]);
  // Lets pending updates settle, so that the absences below are not just those of an unfinished
  // first draw.
  await draft();
  expect(screen.queryByPlaceholderText('请输入备注')).toBeNull();
  expect(screen.queryByLabelText('添加照片')).toBeNull();

  redraw([remark, { ...receipt, disabled: false }]);
  expect(screen.getByPlaceholderText('请输入备注')).toBeTruthy();
});
