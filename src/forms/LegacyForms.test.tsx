/*
 * Checks `LegacyForms` on a form state that the screen owns, without the `QuickForm` handle.
 * `show` creates that state outside the component, so a test can read and drive it directly while
 * `Screen` subscribes to it and hands its parts down. The same control survives `redraw`, so a
 * test can change the descriptors, as when options load late, and see what becomes of the values
 * already held.
 */
import { act, render, screen } from '@testing-library/react-native';
import { createFormControl, type FieldValues, useForm } from 'react-hook-form';
import { press, type } from '@/testing/formSteps';
import type { FormFieldItem } from './FormFieldItem';
import { LegacyForms } from './LegacyForms';

const options = [
  { label: '病假', value: 'SICK' },
  { label: '工伤', value: 'INJURY' },
];

function Screen({
  datas,
  form,
  onItemChange,
}: {
  datas: FormFieldItem[];
  form: ReturnType<typeof createFormControl<FieldValues>>;
  onItemChange: () => void;
}) {
  // Subscribes the component to the outside control, so that new errors redraw the list.
  const { control, formState, trigger, setValue } = useForm({ formControl: form.formControl });
  return <LegacyForms {...{ datas, control, trigger, setValue, onItemChange }} errors={formState.errors} />;
}

async function show(items: FormFieldItem[]) {
  const form = createFormControl();
  const onItemChange = jest.fn();
  render(<Screen form={form} onItemChange={onItemChange} datas={items} />);
  await act(async () => {});
  const redraw = (datas: FormFieldItem[]) =>
    act(async () => screen.rerender(<Screen form={form} onItemChange={onItemChange} datas={datas} />));
  return { ...form, onItemChange, redraw };
}

test('a select keeps a value that comes before its options, then writes it as a list', async () => {
  const form = await show([{ name: 'kind', type: 'select', initValue: 'INJURY' }]);
  expect(form.getValues()).toEqual({ kind: 'INJURY' });
  await form.redraw([{ name: 'kind', type: 'select', initValue: 'INJURY', options }]);
  expect(form.getValues()).toEqual({ kind: ['INJURY'] });
  expect(screen.getByText('工伤')).toBeOnTheScreen();
});

test("a select's default option wins over its empty start", async () => {
  const form = await show([{ name: 'kind', type: 'select', options, defaultOption: options[0] }]);
  expect(form.getValues()).toEqual({ kind: ['SICK'] });
});

// The callback gets the pressed option alone, while the form stores a list. The `number`
// descriptor falls back to a text input, so typing 3 leaves the text '3' and not a number.
test('a check box reports the pressed option, and a kind that the form lacks is a text input', async () => {
  const form = await show([
    { name: 'kinds', type: 'checkbox', options },
    { name: 'days', label: '天数', type: 'number' },
  ]);
  await press('工伤', 'checkbox');
  expect(form.onItemChange).toHaveBeenLastCalledWith('kinds', 'INJURY');
  await type('天数', '3');
  expect(form.getValues()).toEqual({ kinds: ['INJURY'], days: '3' });
});

test('a required photo section asks for its photo only when the form is checked', async () => {
  const form = await show([
    { name: 'annex', type: 'upload', mode: 'multi', limit: 5, uploadedAmount: 0, rules: { required: '请补充' } },
  ]);
  expect(screen.queryByRole('alert')).toBeNull();
  await act(() => form.trigger());
  expect(screen.getByRole('alert')).toHaveTextContent('请补充');
});

// The owner's plain `reset` does not pass `keepFieldsRef` as the `QuickForm` handle does. An
// emptied input alone would prove little; the failing `trigger` shows that the required rule is
// still registered.
test("the fields keep their rules through the owner's reset", async () => {
  const form = await show([{ name: 'reason', label: '事由', rules: { required: '请填写' } }]);
  await type('事由', '发烧');
  await act(async () => form.reset());
  expect(screen.getByLabelText('事由')).toHaveDisplayValue('');
  expect(await act(() => form.trigger())).toBe(false);
});
