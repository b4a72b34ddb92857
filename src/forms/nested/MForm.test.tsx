/*
 * Tests the nested form on a real react-hook-form state: which entries are drawn, and what value
 * each kind of question leaves behind. Every test starts from `show`, then presses, types or calls
 * a tile's props, and compares the screen or the form's values with what is expected. The timers
 * are fake, so time passes only when a test advances it, which the search test uses to measure the
 * typing delay.
 */
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { useForm } from 'react-hook-form';
import { Touchable } from '@/components/kit/Touchable';
import { Text } from '@/components/Text';
import { WHETHER_NO, WHETHER_YES } from '@/core/enums';
import { Upload as PhotoTile } from '@/media/photo/Upload';
import { choose } from '@/testing/formSteps';
import { MForm } from './MForm';
import type { MFormEntries, MFormItem, SearchOptions } from './types';
import { isChosen } from './values';

// Jest hoists this call above the imports, so `PhotoTile` is this same stub. It draws nothing, but
// the photo tests can find it by type and read or call its props.
jest.mock('@/media/photo/Upload', () => ({ Upload: () => null }));

beforeEach(() => jest.useFakeTimers());

const wait = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

/**
 * The wait of 0 afterwards runs the promises and due timers that the press has started, so the
 * caller can read the result at once.
 */
async function press(text: string) {
  await wait(2);
  fireEvent.press(screen.getByText(text));
  await wait(0);
}

/**
 * Mode 'all' validates on change and on blur, so a message can go away without another `trigger`.
 * `update` renders new entries on the same form object, and the values held so far stay in it.
 */
function show(entries: MFormEntries) {
  const form = renderHook(() => useForm({ mode: 'all' })).result.current;
  render(<MForm formMethods={form} formDatas={entries} />);
  return { form, update: (next: MFormEntries) => screen.rerender(<MForm formMethods={form} formDatas={next} />) };
}

/**
 * The list and its options are both frozen, as several tests share them: code that changed a
 * default in place would throw here.
 */
const answers = Object.freeze(
  ['A', 'B'].map((optionDesc) => Object.freeze({ optionDesc, selectedCurrent: WHETHER_NO })),
);

test('groups are drawn depth first, without their hidden entries', () => {
  const title = (value: string, hide = false): MFormItem => ({ type: 'title', value, hide });
  show([[title('a'), [title('b', true), title('c')]], title('d')]);
  // The pattern matches any text that is not empty, so the list also shows that nothing else is
  // drawn. The hidden b is missing, and the inner group keeps its place between a and d.
  expect(screen.getAllByText(/./).map((text) => text.props.children)).toEqual(['a', 'c', 'd']);
});

// Pressing A, B, B on a radio leaves B chosen, as a second press does not clear it. On a checkbox
// the same presses turn B on and off again, which leaves only A.
test.each([
  ['radio', ['A', 'B', 'B'], [WHETHER_NO, WHETHER_YES]],
  ['checkbox', ['A', 'B'], [WHETHER_YES, WHETHER_YES]],
  ['checkbox', ['A', 'B', 'B'], [WHETHER_YES, WHETHER_NO]],
] as const)('a %s question is unanswered until %j are pressed', async (type, presses, expected) => {
  // The rule returns the chosen option itself when there is one. An object counts as no error;
  // only the text after `??` becomes a message.
  const { form } = show([
    {
      type,
      name: 'questions[0].answer',
      defaultValue: answers,
      rules: { validate: { answered: (options) => options.find(isChosen) ?? '请完成此题' } },
    },
  ]);
  await act(() => form.trigger());
  expect(screen.getByText('请完成此题')).toBeOnTheScreen();
  for (const answer of presses) await press(answer);
  expect(screen.queryByText('请完成此题')).toBeNull();
  expect(form.getValues()).toMatchObject({
    questions: [{ answer: expected.map((selectedCurrent) => ({ selectedCurrent })) }],
  });
});

test('a read-only question shows only its chosen answers', () => {
  const defaultValue = [...answers, { optionDesc: 'C', selectedCurrent: WHETHER_YES }];
  show([{ type: 'checkbox', name: 'answer', defaultValue, options: { disabled: true } }]);
  // `getByRole` throws on more than one match, so this also proves that A and B, which are not
  // chosen, are left out.
  expect(screen.getByRole('checkbox')).toHaveTextContent('C');
  expect(screen.getByRole('checkbox')).toBeDisabled();
});

test('a select asks whether the vehicle is out of service, and holds the answer as a list', async () => {
  // The entry brings neither a label nor options, so the prompt and the answers used below come
  // from the form component.
  const { form } = show([{ type: 'select', name: 'stopped', rules: { required: '请完成此题' } }]);
  await act(() => form.trigger());
  expect(screen.getByText('请完成此题')).toBeOnTheScreen();
  await choose('请选择车辆停用状态', '否');
  expect(form.getValues()).toEqual({ stopped: ['否'] });
  expect(screen.getByRole('button', { name: '否' })).toBeOnTheScreen();
  expect(screen.queryByText('请完成此题')).toBeNull();
});

test('a hidden entry leaves the form only with shouldUnregister, and returns empty', async () => {
  const entries = (hide: boolean): MFormEntries => [
    {
      type: 'remark',
      name: 'questions[0].remark',
      hide,
      shouldUnregister: true,
      defaultValue: '',
      rules: { required: '请说明' },
    },
    { type: 'input', name: 'room', hide, defaultValue: '101' },
  ];
  const { form, update } = show(entries(false));
  fireEvent.changeText(screen.getByLabelText('备注：'), '漏油');
  await wait(0);
  // Both entries are hidden at once, and only the remark has `shouldUnregister`: its value goes,
  // while `room` keeps '101'.
  update(entries(true));
  expect(await act(() => form.trigger())).toBe(true);
  expect(form.getValues('questions[0].remark')).toBeUndefined();
  expect(form.getValues('room')).toBe('101');

  update(entries(false));
  // The field starts again from its default '' and not from the '漏油' typed before, so its required
  // rule fails once more.
  expect(screen.getByLabelText('备注：')).toHaveDisplayValue('');
  expect(await act(() => form.trigger())).toBe(false);
});

describe('photos', () => {
  // The tiles are looked up afresh on each call, since their number and props change with every
  // report.
  const tiles = () => screen.UNSAFE_getAllByType(PhotoTile);
  const report = (tile: number, id: string) => act(async () => tiles()[tile]?.props.onChange(id));

  test('are appended up to the limit, replaced and removed in place', async () => {
    const { form } = show([
      { type: 'upload', name: 'photos', defaultValue: ['a', 'b'], options: { limit: 1, limitMax: 3 } },
    ]);
    // An empty report from the spare third tile adds nothing. 'c' then makes a, b, c, which
    // reaches `limitMax`, so no fourth tile appears. Replacing the first gives x, b, c, and
    // clearing the second gives x, c with a spare tile again.
    await report(2, '');
    await report(2, 'c');
    expect(tiles()).toHaveLength(3);
    await report(0, 'x');
    await report(1, '');
    expect(form.getValues('photos')).toEqual(['x', 'c']);
    expect(tiles().map((tile) => tile.props.value)).toEqual(['x', 'c', '']);
  });

  test.each([
    ['x', ['x']],
    [undefined, ['']],
  ])('that are read-only turn %s into %j', async (defaultValue, expected) => {
    const { form } = show([{ type: 'upload', name: 'photos', defaultValue, options: { disabled: true } }]);
    await wait(0);
    // The conversion is made in the form's value, not just for display: a single id becomes a
    // list, and a missing value becomes a list with one empty text. Either way one tile is drawn,
    // with no spare one.
    expect(form.getValues('photos')).toEqual(expected);
    expect(tiles()).toHaveLength(1);
  });
});

test('a rectification counts only once it is confirmed with content', async () => {
  const { form } = show([{ type: 'buttonDrawer', name: 'fix', buttonProps: { subtitle: '已整改' } }]);
  await press('现场整改');
  // Confirming without content must leave the entry empty, as the assertion on `getValues` below
  // shows.
  await press('确定');
  await press('现场整改');
  fireEvent.changeText(screen.getByLabelText('处理说明：'), '已补胎');
  // Closing by 收起 does not confirm, so the typed text must not reach the form yet.
  fireEvent.press(screen.getByLabelText('收起'));
  expect(form.getValues()).toEqual({ fix: { content: '', photos: [] } });

  // Nothing is typed this time. The confirmed value is 已补胎, so the text has outlived the closing
  // of the drawer.
  await press('现场整改');
  await press('确定');
  expect(form.getValues()).toEqual({ fix: { content: '已补胎', photos: [] } });
  expect(screen.getByText('已整改')).toBeOnTheScreen();
});

test('the search runs on opening and after a pause in typing, and a pick becomes the value', async () => {
  const searched: string[] = [];
  const centre = { code: '021', name: '上海分拨' };
  const searchOptions: SearchOptions = {
    // `refetch` records the keyword with which its own request was made, so the list shows both
    // when a search ran and for what.
    request: ({ keyword }) => ({ data: [centre], isLoading: false, refetch: () => searched.push(keyword) }),
    renderItem: ({ item, name, setValue, closeModal }) => (
      <Touchable
        onPress={() => {
          setValue(name, item);
          closeModal();
        }}
      >
        <Text>{item.code}</Text>
      </Touchable>
    ),
  };
  const { form } = show([{ type: 'searchBar', name: 'centre', defaultValue: '', options: { searchOptions } }]);
  await press('请输入内容');
  // Each text is followed by 299 ms, one short of the delay, and the second text starts the delay
  // again. So '上' is never searched, and the only entry so far is the '' from opening.
  for (const text of ['上', ' 上海 ']) {
    fireEvent.changeText(screen.getByLabelText('请输入查询内容'), text);
    await wait(299);
  }
  expect(searched).toEqual(['']);
  // This millisecond completes 300 since the last change. The search runs with '上海', without the
  // spaces around it.
  await wait(1);
  expect(searched).toEqual(['', '上海']);

  // The pick stores the whole object as the value, while the field shows only its `name`.
  await press('021');
  expect(form.getValues('centre')).toEqual(centre);
  expect(screen.getByText('上海分拨')).toBeOnTheScreen();
});
