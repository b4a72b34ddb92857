/*
 * Turns the answers of a vehicle check into the records that are posted, one per section. The
 * questionnaire decides which sections exist, and each section builder picks its answers by field
 * name. `checkRecords` then adds the shared head and the exception flags to each. The general
 * section comes last, and the model relies on that: it counts a check as done on the `OTHER_CHECK`
 * post.
 */
import { toWhether, type Whether } from '@/core/enums';
import { finishedFileIds } from '@/media/finishedFileIds';
import {
  AssetsOptions,
  type CheckAnswer,
  type CheckValues,
  EXCEPTION,
  type Questionnaire,
  SAFETY_QUESTIONS,
  serverQuestions,
} from './questions';
import type { CarCheckDetail, CarCheckHead, CarCheckRecord } from './types';

/**
 * Leaves out the keys that `checkRecords` fills in itself, so a section spread last does not
 * overwrite them.
 */
type Section = Omit<CarCheckRecord, keyof CarCheckHead | 'okCheck' | 'headExceptionCheck' | 'trailerExceptionCheck'>;

/**
 * The handling fields start out empty. `photos` may be a list, an empty text or undefined,
 * depending on the section.
 */
const detail = (checkContent: string, photos: CarCheckDetail['photos'], remark?: string): CarCheckDetail => ({
  photos,
  remark,
  checkContent,
  handlePhoto: [],
  handleRemark: '',
});

/** The answer as a list of one when it reports a problem, else an empty list. */
const problemIn = (answer?: CheckAnswer) =>
  answer && answer.value === 'WHETHER_YES' ? [{ remark: answer.remark, photos: finishedFileIds(answer.photos) }] : [];

/**
 * Sends null where a list would be empty.
 */
const orNull = <Entry>(list: Entry[]) => (list.length > 0 ? list : null);
const questionsOf = (details: CarCheckDetail[]) => orNull(details.map(({ checkContent }) => checkContent));

/** Both fixed sections open with this entry, the assets even when the photos were not asked for. */
const walkAroundDetail = ({ walkAround, hasSafety }: Questionnaire, values: CheckValues) =>
  detail(walkAround, hasSafety ? finishedFileIds(values.safeCheckPhoto) : undefined, '');

function assetSection(asked: Questionnaire, values: CheckValues): Section {
  // An untouched answer is undefined or the empty text; both become an empty object, so the reads
  // below need no further check.
  const spare = values.assetsCheckSpareTire || {};
  // The walk-around and the spare tyre count are listed whatever was answered, the tyre question
  // just for a problem. With a count of '0', photos taken earlier for another count are not sent;
  // the count goes out as the remark.
  const assetCheckDetail = [
    walkAroundDetail(asked, values),
    ...problemIn(values.assetsCheckTire).map(({ photos, remark }) => detail(AssetsOptions[0], photos, remark)),
    detail(AssetsOptions[1], spare.value === '0' ? [] : finishedFileIds(spare.photos), spare.value),
  ];
  return {
    checkItem: [{ carCheckCycle: '资产检查', items: [...AssetsOptions] }],
    question: questionsOf(assetCheckDetail),
    checkPeriod: 'ASSET_CHECK',
    assetCheckDetail,
  };
}

function safetySection(asked: Questionnaire, values: CheckValues): Section {
  // A problem here carries a remark but the empty text for photos, since the form offers no photo
  // field under these questions.
  const safeCheckDetail = [
    walkAroundDetail(asked, values),
    ...SAFETY_QUESTIONS.flatMap(({ name, text }) =>
      problemIn(values[name]).map(({ remark }) => detail(text, '', remark)),
    ),
  ];
  return {
    checkItem: [{ carCheckCycle: '安全检查', items: [asked.walkAround, ...SAFETY_QUESTIONS.map(({ text }) => text)] }],
    question: questionsOf(safeCheckDetail),
    checkPeriod: 'SAFE_CHECK',
    safeCheckDetail,
  };
}

/**
 * A cycle that is not listed, or is missing, falls to 'month' in `otherSection`.
 */
const PERIODS: Partial<Record<string, 'week' | 'day'>> = { 周期检查: 'week', 每单检查: 'day' };

function otherSection({ checkItems }: Questionnaire, values: CheckValues): Section {
  // `serverQuestions` names the fields by position over all groups, as it does for the form, so
  // two items with the same text keep separate answers.
  const problems = serverQuestions(checkItems).flatMap(({ name, text, carCheckCycle }) =>
    problemIn(values[name]).map(({ photos, remark }) => ({
      period: PERIODS[carCheckCycle ?? ''] ?? 'month',
      entry: detail(text, orNull(photos) ?? '', remark ?? ''),
    })),
  );
  const entriesOf = (wanted: string) =>
    orNull(problems.filter(({ period }) => period === wanted).map(({ entry }) => entry));
  // `question` lists the problem texts of all periods in form order, while the three detail lists
  // split the same entries. With two weekly problems and one monthly, it holds three texts and
  // `dayCheckDetail` is null.
  return {
    checkItem: checkItems,
    question: questionsOf(problems.map(({ entry }) => entry)),
    checkPeriod: 'OTHER_CHECK',
    weekCheckDetail: entriesOf('week'),
    dayCheckDetail: entriesOf('day'),
    monthCheckDetail: entriesOf('month'),
  };
}

/** The posts of a filled-in check, in the order in which they are sent. */
export function checkRecords(head: CarCheckHead, asked: Questionnaire, values: CheckValues): CarCheckRecord[] {
  // The exception flags come from the one checkbox and are repeated on each record of the check.
  const ticked = (exception: string): Whether => toWhether(values.whichException.includes(exception));
  return [
    ...(asked.hasAssets ? [assetSection(asked, values)] : []),
    ...(asked.hasSafety ? [safetySection(asked, values)] : []),
    otherSection(asked, values),
  ].map((section) => ({
    ...head,
    okCheck: ticked(EXCEPTION.none),
    headExceptionCheck: ticked(EXCEPTION.head),
    trailerExceptionCheck: ticked(EXCEPTION.trailer),
    ...section,
  }));
}
