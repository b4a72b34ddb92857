/*
 * Drives the schema form as a screen would: `show` renders a schema inside the Redux provider,
 * `type` and `press` act on what is displayed, and the tests then look at the screen, the handle's
 * values or the callbacks. `Screen` adds to the shared `handles` at each of its displays, and
 * `show` empties that list before it renders, so a test can also count how often the screen itself
 * was drawn. Timers are faked and `console.log` is silenced before each test.
 */
import { act, fireEvent, render, screen, within } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { store } from '@/core/store/store';
import { TulvForm } from './TulvForm';
import type { XFormProperties, XFormWidgetProps } from './types';
import { useXForm, type XFormHandle } from './useXForm';
import type { XFormProps } from './XForm';

interface ScreenProps extends Omit<XFormProps<Record<string, unknown>>, 'form' | 'schema'> {
  properties: XFormProperties;
  isShown?: boolean;
  readsData?: boolean;
}

/** The handle, once for each display of the screen. */
let handles: XFormHandle[] = [];

/**
 * Reads the form's data only with `readsData`. Without it a change of data gives this component no
 * reason to draw again, which the keystroke test relies on.
 */
function Screen({ properties, isShown = true, readsData = false, ...props }: ScreenProps) {
  const form = useXForm();
  handles.push(form);
  const extendParseData = readsData ? { formData: form.formData } : undefined;
  const schema = { type: 'object', properties } as const;
  // Without `isShown` the form leaves the tree while this component, and with it the handle, stays
  // mounted.
  return isShown ? <TulvForm form={form} schema={schema} extendParseData={extendParseData} {...props} /> : null;
}

const WithStore = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>;

/**
 * Draws the screen and returns its handle, with a switch that hides and shows the form under the
 * same handle.
 */
async function show(properties: XFormProperties, props: Partial<ScreenProps> = {}) {
  handles = [];
  const draw = (isShown: boolean) => <Screen properties={properties} isShown={isShown} {...props} />;
  render(draw(true), { wrapper: WithStore });
  // An empty async `act` lets effects and promises that are already due finish before the test
  // goes on.
  await act(async () => {});
  const [form] = handles;
  if (!form) throw new Error('not drawn');
  return { form, setShown: (isShown: boolean) => screen.rerender(draw(isShown)) };
}

/**
 * The query throws when nothing bears the label; `index` chooses among several matches, such as
 * the rows of a list.
 */
const type = (label: string, text: string, index = 0) =>
  act(async () => fireEvent.changeText(screen.getAllByLabelText(label)[index] ?? screen.root, text));
const press = (name: string, index = 0, role = 'button') =>
  act(async () => fireEvent.press(screen.getAllByRole(role, { name })[index] ?? screen.root));

const modes = [
  { label: '手动', value: '3' },
  { label: '网点', value: '2' },
];

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'log').mockImplementation(() => {});
});

test('a keystroke draws its own field and those that read it, and neither the others nor the screen', async () => {
  const drawn: string[] = [];
  // Hides the helper of the same name within this test: here it is a widget that notes its id at
  // each drawing and shows nothing.
  const press = ({ schema }: XFormWidgetProps) => void drawn.push(schema.$id);
  await show(
    {
      name: { type: 'string', label: '姓名' },
      greeting: { widgetName: 'press', label: '{{formData.name}}' },
      other: { widgetName: 'press', hidden: "{{formData.name === '无'}}", props: { value: '{{formData.age}}' } },
      rows: { type: 'array', items: { type: 'object', properties: { cell: { widgetName: 'press' } } } },
    },
    { widgets: { press } },
  );
  // Drops the drawings of the first display, so that only those due to the keystroke count.
  drawn.length = 0;

  await type('姓名', '张');
  // `other` reads the name as well, but its `hidden` is false both before and after the keystroke,
  // so it is not drawn again.
  expect(drawn).toEqual(['greeting']);
  expect(handles).toHaveLength(1);
});

// The data makes a round trip here: the screen reads it from the handle and passes it back in as
// `extendParseData`.
test('a screen that reads the form data follows it', async () => {
  await show({ name: { type: 'string', label: '姓名', warn: '{{rootValue.formData.name}}' } }, { readsData: true });
  await type('姓名', '张伟');
  expect(screen.getByText('张伟')).toBeTruthy();
});

test('every submission finishes, and only a clean one goes on', async () => {
  const calls: unknown[] = [];
  const { form } = await show(
    {
      name: { type: 'string', label: '姓名', rules: { required: '请输入姓名' } },
      age: { type: 'string', required: true },
    },
    {
      onFinish: (_data, errors) => calls.push(Object.keys(errors)),
      onValidateSubmit: (data) => calls.push(data),
    },
  );
  // `submit` is handed over bare, so it has to work without being called on the handle.
  await act(form.submit);
  expect(screen.getByText('请输入姓名')).toBeTruthy();

  await type('姓名', '张伟');
  expect(screen.queryByText('请输入姓名')).toBeNull();
  await act(form.submit);
  // The first submission adds only the failed key, ['name']; the second adds an empty list from
  // `onFinish`, then the data. `age` brings no error, as its `required` stands outside `rules`.
  expect(calls).toEqual([['name'], [], { name: '张伟' }]);
});

test('stops: a mode switch, three rows up to the maximum, a deletion; hidden values are not sent', async () => {
  const onValidateSubmit = jest.fn();
  const { form } = await show(
    {
      stops: {
        type: 'array',
        widget: 'customList',
        options: { initDisplayCount: 0, maximum: 3 },
        custom: { addContentText: '+新增途经地' },
        items: {
          type: 'object',
          properties: {
            mode: { widgetName: 'radio', options: modes },
            typed: { widgetName: 'input', label: '地址', hidden: "{{rootValue.mode !== '3'}}" },
            site: { type: 'object', hidden: true },
            siteAddress: {
              widgetName: 'input',
              hidden: "{{rootValue.mode !== '2'}}",
              props: { disabled: true, value: '{{rootValue.site && rootValue.site.address}}' },
            },
          },
        },
      },
    },
    { onValidateSubmit },
  );
  // The mode has to be chosen before the address is typed, since that field is hidden until the
  // row's mode is '3'. With the earlier rows at '3' too, the row number is also the index of its
  // address field.
  for (const row of [0, 1, 2]) {
    await press('+新增途经地');
    await press('手动', row, 'radio');
    await type('地址', `${row}号`, row);
  }
  expect(screen.queryByText('+新增途经地')).toBeNull();

  await press('网点', 2, 'radio');
  // `site` is never displayed, yet `siteAddress` takes its value from it through an expression.
  await act(async () => form.setValueByPath('stops[2].site', { address: '华徐公路' }));
  // With no index given this deletes the first row, so rows 1 and 2 move up and the list falls
  // below its maximum of 3.
  await press('删除');
  expect(screen.getByText('+新增途经地')).toBeTruthy();

  await act(form.submit);
  // The last row was given 2号 while its mode was '3'. The switch to '2' hid that field, so neither
  // it nor the hidden `site` is in the data.
  const stops = [
    { mode: '3', typed: '1号' },
    { mode: '2', siteAddress: '华徐公路' },
  ];
  expect(onValidateSubmit).toHaveBeenCalledWith({ stops }, {});
});

test('watchers hear of changes once, patterns in field order, and may write back', async () => {
  const heard: unknown[] = [];
  const { form, setShown } = await show(
    { kind: { type: 'string', default: 'OUT' }, start_name: { type: 'string' }, start_address: { type: 'string' } },
    {
      watch: {
        kind: (kind) => heard.push(kind),
        start: {
          regExp: /^start_/g,
          // Writing the address that is already there must not set the watcher off again;
          // otherwise `heard` would hold a further entry.
          handler: (fields) => {
            heard.push(fields.map(({ value }) => value).join());
            form.setValues({ start_address: '1号' });
          },
        },
      },
    },
  );
  // The address is given first, but the handler gets the name first, as the schema has it.
  await act(async () => form.setValues({ start_address: '1号', start_name: '青浦' }));
  // Showing the form again mounts new watchers. What was last reported is kept on the store, so
  // they stay silent about unchanged values.
  setShown(false);
  setShown(true);
  await act(async () => form.setValues({ kind: undefined }));
  // 'OUT' is the default, heard at first display. The start fields had no value then and were not
  // reported until both were set.
  expect(heard).toEqual(['OUT', '青浦,1号', undefined]);
});

test('a look-up waits for its payload, takes only the latest answer and survives a reset', async () => {
  // Holds the resolver of each request by its id, so the test decides in which order the answers
  // arrive.
  const answers = new Map<string, (answer: object) => void>();
  const action = jest.fn(({ id }: { id: string }) => new Promise<object>((resolve) => answers.set(id, resolve)));
  const { form } = await show({
    carId: { type: 'string' },
    car: { widgetName: 'request', props: { action, payload: '{{{ id: formData.carId }}}' } },
  });
  expect(form.getValues().car).toBeNull();

  await act(async () => form.setValues({ carId: 'A' }));
  await act(async () => form.setValues({ carId: 'B' }));
  await act(async () => answers.get('B')?.({ code: 1, data: 'B' }));
  // The answer for A comes after that for B, though A was asked first, and must not replace it.
  await act(async () => answers.get('A')?.({ code: 1, data: 'A' }));
  await act(async () => form.setValues({ car: undefined }));
  // One call each for A and B: none was made while `carId` was missing, and clearing `car` brought
  // the known answer back without a third.
  expect(action).toHaveBeenCalledTimes(2);
  expect(form.getValues().car).toEqual({ code: 1, data: 'B' });

  await act(async () => form.setValues({ carId: 'C' }));
  // The answer for B is gone as soon as the payload changes, not only when the next answer
  // arrives.
  expect(form.getValues().car).toBeNull();
  expect(form.getLookUps()).toMatchObject([{ status: 'pending' }]);
  await act(async () => answers.get('C')?.({ code: 0 }));
  // An answer with code 0 leaves an empty text, which tells a failed look-up from a pending one,
  // whose value is null.
  expect(form.getValues().car).toBe('');
});

test('choices keep a value that comes before its options, and show only what the form holds', async () => {
  const { form } = await show({
    mode: { widgetName: 'radio' },
    kind: { widgetName: 'select', props: { placeholder: '请选择类别', showClear: true } },
  });
  // Both values arrive while neither field has options. The select is given a list of one, which
  // ends up as the plain '3'.
  await act(async () => form.setValues({ mode: '2', kind: ['3'] }));
  await act(async () => {
    form.setSchemaByPath('mode', { options: modes });
    form.setSchemaByPath('kind', { options: modes });
  });
  expect(screen.getByRole('radio', { name: '网点' })).toBeChecked();
  expect(form.getValues()).toEqual({ mode: '2', kind: '3' });

  await press('清除');
  expect(within(screen.getByTestId('field-kind')).getByText('请选择类别')).toBeTruthy();
  // Clearing stores null and brings the placeholder back.
  expect(form.getValues().kind).toBeNull();
});

test('a read-only form offers nothing to change, but for a field whose props unlock it', async () => {
  await show(
    {
      boxes: { widgetName: 'checkbox', options: modes },
      count: { widgetName: 'number', default: 3 },
      place: { widgetName: 'segmentedControl', options: ['在途', '场站'] },
      site: { widgetName: 'searchBar', default: '青浦', props: { action: '/sites', showClear: true } },
      rows: { type: 'array', widget: 'customList', items: { type: 'object', properties: { a: { type: 'string' } } } },
      driver: { widgetName: 'searchBar', label: '司机', props: { action: '/drivers', readOnly: false } },
    },
    { readOnly: true },
  );
  // `radio` is anchored because the bare word would match `radiogroup` too. The filter leaves out
  // disabled controls, so those may still be displayed.
  const controls = screen.getAllByRole(/button|checkbox|^radio$/, { disabled: false });
  expect(controls).toHaveLength(1);
  expect(controls[0]).toHaveAccessibleName('司机');
});

test('a photo list shows its message once emptied, not at first display', async () => {
  const { form } = await show({ photos: { widgetName: 'multiUpload', rules: { required: '请上传回单图片' } } });
  expect(screen.queryByText('请上传回单图片')).toBeNull();
  // The list has to be filled first: the message is due to the change from one photo to none, as
  // an empty list at first display shows nothing.
  await act(async () => form.setValues({ photos: ['f1'] }));
  expect(screen.getByLabelText('查看')).toBeTruthy();
  await act(async () => form.setValues({ photos: [] }));
  expect(screen.getByText('请上传回单图片')).toBeTruthy();
});

test('an entry without a widget is reported in its place', async () => {
  await show({ day: { type: 'string', format: 'date' }, name: { type: 'string', label: '姓名' } });
  expect(screen.getByText('schema未匹配到展示组件：')).toBeTruthy();
  // The field after the faulty entry is still drawn.
  expect(screen.getByLabelText('姓名')).toBeTruthy();
});

/** Checked by the compiler alone. */
void ({
  narrowed: {
    widgetName: 'searchBar',
    rules: { validate: (picks: { key: string }[] | undefined) => picks?.[0]?.key },
    props: { formatOptions: (rows: { name: string }[]) => rows.map(({ name }) => ({ label: name, value: name })) },
  },
  // @ts-expect-error no such widget
  unknownWidget: { widgetName: 'inptu' },
  // @ts-expect-error another widget's property
  foreignProperty: { widgetName: 'input', props: { limit: 3 } },
  // @ts-expect-error neither a number nor an expression
  wrongKind: { widgetName: 'multiUpload', props: { limit: 'three' } },
  // @ts-expect-error no such key
  unknownKey: { widgetName: 'input', lable: '姓名' },
} satisfies XFormProperties);

test('a `required` expression that gives null asks for nothing', async () => {
  const rules = { required: '{{formData.reason && "请拍照"}}' };
  const onValidateSubmit = jest.fn();
  const { form } = await show({ photos: { label: '照片', widgetName: 'multiUpload', rules } }, { onValidateSubmit });
  // With `reason` at null the `&&` gives that null itself, neither a message nor false.
  await act(async () => form.setValues({ reason: null }));
  await act(async () => form.submit());
  expect(onValidateSubmit).toHaveBeenCalled();
});
