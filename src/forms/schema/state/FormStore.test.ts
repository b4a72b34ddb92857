/*
 * Exercises the form store without React: a schema goes in, values are written, and the shown
 * fields, messages and submitted data are compared. `open` sets up a store with a host that
 * records submissions. Validation started by a write is not awaited by the store, so tests wait
 * for `verdicts` before reading messages, whereas `submit` waits for its own validation.
 */
import type { XFormErrors, XFormProperties, XFormSchema } from '../types';
import { FormStore } from './FormStore';

const object = (properties: XFormProperties): XFormSchema => ({ type: 'object', properties });

function open(properties: XFormProperties, removeHiddenData = true) {
  const store = new FormStore();
  let outcome: { data: object; errors: XFormErrors } | undefined;
  // The result of a submission arrives only through the host, so it must be attached before
  // `submit` is called. Each submission overwrites the former outcome.
  store.attach({ removeHiddenData, onSubmitted: (data, errors) => (outcome = { data, errors }) });
  store.syncStuff(object(properties));
  const submit = async () => {
    await store.submit();
    return outcome;
  };
  return { store, submit };
}

/**
 * Promise callbacks already queued run before a timer does, so the errors have been published when
 * this resolves.
 */
const verdicts = () => new Promise((resolve) => setTimeout(resolve));
const messages = ({ validator }: FormStore) =>
  Object.fromEntries(Object.entries(validator.errors).map(([name, { message }]) => [name, message]));

/**
 * `rootValue` is the nearest row: `price` reads the province of its leg, and `site` the mode of
 * its own stop. With an `initDisplayCount` of 0, a leg without stops shows no stop rows.
 */
const legs: XFormProperties = {
  emptyType: { type: 'string' },
  legs: {
    type: 'array',
    hidden: "{{formData.emptyType === 'NO'}}",
    items: object({
      province: { type: 'string', hidden: true },
      price: { type: 'string', props: { placeholder: '{{rootValue.province}}' } },
      stops: {
        type: 'array',
        options: { initDisplayCount: 0 },
        items: object({
          mode: { type: 'string', rules: { required: '请选择' } },
          site: { type: 'string', hidden: "{{rootValue.mode !== '2'}}", rules: { required: '请选择网点' } },
        }),
      },
    }),
  },
};

test('hidden values stay readable, but are neither validated nor submitted, in nested lists too', async () => {
  const { store, submit } = open(legs);
  store.write({ 'legs[0].province': '上海市', 'legs[0].stops[0]': { mode: '3', site: '青浦' } });

  expect(store.getField('legs[0].price')?.entry.props).toEqual({ placeholder: '上海市' });
  // `province` and `site` are left out because they are hidden, while `price` and `emptyType` have
  // no value to submit.
  expect(await submit()).toEqual({ data: { legs: [{ stops: [{ mode: '3' }] }] }, errors: {} });

  // Stop 0 shows its earlier site again and passes. Writing to index 2 of a one-row list also
  // creates row 1, whose missing mode is reported below.
  store.write({ 'legs[0].stops[0].mode': '2', 'legs[0].stops[2].mode': '2' });
  expect(store.validator.getValues()).toMatchObject({ 'legs/0//stops/0//site': '青浦', 'legs/0//price': '' });
  expect((await submit())?.errors).toEqual({
    'legs/0//stops/1//mode': { type: 'required', message: '请选择' },
    'legs/0//stops/2//site': { type: 'required', message: '请选择网点' },
  });

  // Hiding the list takes everything in it out of validation and out of the submitted data.
  store.write({ emptyType: 'NO' });
  expect(await submit()).toEqual({ data: { emptyType: 'NO' }, errors: {} });
});

test('a message goes with the entry that it was about', async () => {
  const { store } = open({ plate: { type: 'string', rules: { maxLength: { value: 7, message: '长度不能超过7位' } } } });
  // This value has 8 characters, one more than the rule allows.
  store.write({ plate: '沪DA12867' });
  await verdicts();
  expect(messages(store)).toEqual({ plate: '长度不能超过7位' });
  store.write({ plate: '' });
  await verdicts();
  expect(messages(store)).toEqual({});
});

test('hidden values are submitted when the form asks for them', async () => {
  const { submit } = open({ id: { type: 'number', hidden: true, default: 7 } }, false);
  expect((await submit())?.data).toEqual({ id: 7 });
});

test('after a deletion each remaining row has its own value, rules and errors', async () => {
  const { store, submit } = open(legs);
  // Rows 0 and 3 lack a mode and row 2 lacks a site. Once row 0 is gone, the errors of rows 2 and
  // 3 belong to rows 1 and 2.
  store.write({ 'legs[0].stops': [{}, { mode: '3' }, { mode: '2' }, {}] });
  await submit();

  store.deleteItem('legs[0].stops', 0);
  await verdicts();
  const moved = { 'legs/0//stops/1//site': '请选择网点', 'legs/0//stops/2//mode': '请选择' };
  expect(messages(store)).toEqual(moved);
  expect(Object.keys((await submit())?.errors ?? {}).sort()).toEqual(Object.keys(moved));

  // The lower row goes first, so that index 1 still means the same row in the next call.
  store.deleteItem('legs[0].stops', 2);
  store.deleteItem('legs[0].stops', 1);
  expect(await submit()).toEqual({ data: { legs: [{ stops: [{ mode: '3' }] }] }, errors: {} });
});

test('a filled value is validated at once, an emptied one at submission, and rules follow the data', async () => {
  const { store, submit } = open({
    needed: { type: 'boolean', default: true },
    amount: {
      type: 'string',
      rules: { required: "{{formData.needed ? '请输入' : ''}}", pattern: { value: /^\d+$/, message: '格式错误' } },
    },
  });
  const after = async (values: Record<string, unknown>) => {
    store.write(values);
    await verdicts();
    return messages(store);
  };

  expect(await after({ amount: 'x' })).toEqual({ amount: '格式错误' });
  // Zero counts as a filled value, and the earlier message goes away.
  expect(await after({ amount: 0 })).toEqual({});
  expect(await after({ amount: '' })).toEqual({});
  await submit();
  expect(messages(store)).toEqual({ amount: '请输入' });
  // `amount` is not written here. Its `required` rule changes with `needed`, and a field that has
  // an error is validated again when its rules change.
  expect(await after({ needed: false })).toEqual({});
});

test('a photo list needs a finished upload to pass, but is not asked for one while it uploads', async () => {
  const { store, submit } = open({ photos: { widgetName: 'multiUpload', rules: { required: '请上传' } } });
  store.write({ photos: [''] });
  await verdicts();
  expect(messages(store)).toEqual({});
  expect((await submit())?.errors.photos?.message).toBe('请上传');
  // One finished upload is enough, even beside an unfinished one.
  store.write({ photos: ['', 'f1'] });
  expect((await submit())?.errors).toEqual({});
});

test('defaults yield to what was entered, unless they change or the form is reset', async () => {
  const fields = (kind: string): XFormProperties => ({
    kind: { type: 'string', default: kind },
    note: { type: 'string', rules: { maxLength: { value: 1, message: '太长' } } },
  });
  const { store } = open(fields('在途'));
  store.write({ kind: '场站', note: '漏油' });

  // The schema is a new object with the same default, so the entered value stays. Two lines on,
  // the default itself differs and replaces it, while `note` is untouched.
  store.syncStuff(object(fields('在途')));
  expect(store.formData).toEqual({ kind: '场站', note: '漏油' });
  store.syncStuff(object(fields('救援')));
  expect(store.formData).toEqual({ kind: '救援', note: '漏油' });

  // Starts again from empty data and the defaults of the latest schema. Waiting afterwards shows
  // that the verdict on the overlong note, still under way at the reset, does not come back.
  store.resetFields();
  await verdicts();
  expect(store.formData).toEqual({ kind: '救援' });
  expect(messages(store)).toEqual({});
});

test('options set by id reach every row and outlive a rebuilt schema', () => {
  const { store } = open(legs);
  const options = [{ label: '加油', value: 'OIL' }];
  store.write({ legs: [{}, {}] });
  // The id has empty brackets in place of a row number, so a single patch serves both rows.
  store.setSchemaByPath('legs[].price', { options });
  store.syncStuff(object({ ...legs, remark: { type: 'string' } }));

  // `type` is still there because the patch is merged into the entry and does not replace it.
  for (const row of [0, 1])
    expect(store.getField(`legs[${row}].price`)?.entry).toMatchObject({ type: 'string', options });
});
