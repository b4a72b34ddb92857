/*
 * Holds the questions a kind asks ahead of its configured ones, as a table of title, field and
 * stored place. fixedGroups turns a kind's rows into form groups numbered from 1. Without a record
 * they carry the editable fields and their rules; with one they become disabled entries that show
 * the stored answers.
 */
import type { MFormItem } from '@/forms/nested/types';
import type { KindId } from '../kinds';
import type { InspectedObject } from '../types';
import type { QuestionnaireValues } from './answers';
import { titleEntry } from './entries';
import { centreSearch, driverSearch } from './searches';

/**
 * Binds the name to a key of the questionnaire's values, from which the draft body reads the
 * answer.
 */
type FixedField<Kind extends 'searchBar' | 'input'> = MFormItem<Kind> & { name: keyof QuestionnaireValues };

interface FixedQuestion {
  title: string;
  field: FixedField<'searchBar' | 'input'>;
  /** Where a stored inspection keeps the answer. */
  storedAs: keyof InspectedObject;
}

/**
 * The field name is the same for each search, so two searches in one kind would share a single
 * value.
 */
const search = (prompt: string, searchOptions: typeof centreSearch): FixedField<'searchBar'> => ({
  type: 'searchBar',
  name: 'searchBar',
  defaultValue: '',
  rules: { required: prompt },
  options: { placeholder: prompt, searchOptions },
});

const room: FixedField<'input'> = {
  type: 'input',
  name: 'input',
  defaultValue: '',
  rules: { required: '请输入详细房间号' },
  options: { placeholder: '请输入详细房间号（如x号楼x楼层x室）' },
};

/**
 * The number of rows here shifts the numbers of the configured questions: they start at 1 for car,
 * 3 for dorm and 2 for alcohol.
 */
const FIXED: Record<KindId, FixedQuestion[]> = {
  car: [],
  dorm: [
    { title: '巡检分拨', field: search('请选择分拨', centreSearch), storedAs: 'centerName' },
    { title: '房间号', field: room, storedAs: 'roomNumber' },
  ],
  alcohol: [{ title: '巡检对象', field: search('请选择巡检对象', driverSearch), storedAs: 'driverName' }],
};

/** The groups ahead of a kind's configured questions: to fill in or, given a record, showing its answers. */
export const fixedGroups = (kind: KindId, record?: InspectedObject): MFormItem[][] =>
  FIXED[kind].map(({ title, field, storedAs }, index) => [
    titleEntry(index + 1, title),
    record
      ? {
          type: field.type,
          name: field.name,
          defaultValue: record[storedAs] ?? '',
          options: { disabled: true, placeholder: '' },
        }
      : field,
  ]);
