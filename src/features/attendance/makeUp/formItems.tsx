/*
 * Builds the fields of a make-up application: a day per row, then the reason. A row goes by its
 * key in the form but by its position in the hints, so removing one has to update both.
 */
import { Icons } from '@/components/Icons';
import type { FormFieldItem } from '@/forms/FormFieldItem';
import { dayField } from '../dayField';
import { FieldButton } from '../FieldButton';
import { addRowIcon, removeRowIcon } from '../icons';
import type { DateHints } from '../types';
import type { RowKeys } from '../useRowKeys';
import { hintAt, withoutRow } from './hints';

export interface MakeUpValues {
  [day: `addCardDate${number}`]: Date | '';
  reason: string;
}

export const dayName = (key: number) => `addCardDate${key}` as const;

export function formItems(
  rows: RowKeys,
  hints: DateHints,
  setHints: (hints: DateHints) => void,
): FormFieldItem<MakeUpValues>[] {
  const days = rows.keys.map((key, position) => {
    const remove = () => {
      rows.remove(key);
      // Hints below the removed row must move up with their rows: with keys [0, 2, 3], removing
      // key 2 drops hint 1 and turns hint 2 into hint 1.
      setHints(withoutRow(hints, position));
    };
    return dayField({
      name: dayName(key),
      label: '补卡日期',
      warn: hintAt(hints, position),
      // A changed day makes the last answer stale, so the hints of the other rows go too.
      onDateTimeSelected: () => setHints({}),
      extra: (
        <>
          <FieldButton label="添加日期" onPress={rows.add}>
            <Icons xml={addRowIcon} size={22} />
          </FieldButton>
          {rows.keys.length > 1 ? (
            <FieldButton label="删除日期" onPress={remove}>
              <Icons xml={removeRowIcon} size={22} />
            </FieldButton>
          ) : null}
        </>
      ),
    });
  });

  return [
    ...days,
    {
      name: 'reason',
      type: 'textarea',
      label: '补卡原因',
      placeholder: '请填写补卡原因，如“忘记打卡”、“因公外出”、“系统网络波动”等',
      rules: { required: '请输入' },
    },
  ];
}
