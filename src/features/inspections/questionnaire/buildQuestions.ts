/*
 * Turns the configured questions of an inspection kind into groups of form entries, one group per
 * question, behind the kind's fixed groups. Building also yields a map from an answer's path to
 * the paths of its extras. withExtrasShown reads that map against the form's values and unhides
 * the extras of a question answered with a problem.
 */
import { get } from 'react-hook-form';
import type { MFormItem } from '@/forms/nested/types';
import type { KindId } from '../kinds';
import type { InspectionQuestion } from '../types';
import { answerFieldOf, pathOf, type QuestionnaireValues, reportsProblem } from './answers';
import { extraEntries, questionEntries } from './entries';
import { fixedGroups } from './fixedQuestions';

interface Questionnaire {
  formDatas: MFormItem[][];
  /** The paths of a question's extras, by the path of its answer. */
  watchs: Record<string, string[]>;
}

const builderFor =
  (kind: KindId) =>
  ({ data }: { data: readonly InspectionQuestion[] }): Questionnaire => {
    const fixed = fixedGroups(kind);
    const watchs: Questionnaire['watchs'] = {};
    // Anything but an array, such as undefined, counts as no questions and leaves the fixed groups
    // alone.
    const groups = (Array.isArray(data) ? data : []).map((question, index) => {
      const extras = extraEntries(question, index, kind === 'car');
      // The key has to equal the name of the answer entry, since withExtrasShown looks the extras
      // up by that name.
      if (extras.length > 0)
        watchs[pathOf(index, answerFieldOf(question) ?? 'checkbox')] = extras.map(({ name }) => name);
      // With two fixed groups, the question at index 0 is numbered 2 + 0 + 1 = 3, while its paths
      // keep index 0.
      return [...questionEntries(question, { index, number: fixed.length + index + 1 }), ...extras];
    });
    return { formDatas: [...fixed, ...groups], watchs };
  };

const buildCarQuestions = builderFor('car');
const buildDormQuestions = builderFor('dorm');
const buildAlcoholQuestions = builderFor('alcohol');

export const buildQuestions = { car: buildCarQuestions, dorm: buildDormQuestions, alcohol: buildAlcoholQuestions };

/** Shows the extras of each question whose answer reports a problem, be it one that arrived already chosen. */
export function withExtrasShown({ formDatas, watchs }: Questionnaire, values: QuestionnaireValues) {
  return formDatas.map((group) => {
    const answer = group.find((entry) => entry.type === 'radio' || entry.type === 'checkbox');
    if (!answer || !reportsProblem(get(values, answer.name, answer.defaultValue))) return group;
    const extras = watchs[answer.name] ?? [];
    return group.map((entry) => (entry.name && extras.includes(entry.name) ? { ...entry, hide: false } : entry));
  });
}
