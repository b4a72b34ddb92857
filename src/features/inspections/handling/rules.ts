/*
 * Decides when a problem may be handled, how a handling is labelled, what is sent and how a stored
 * handling is recognised as the one sent. The last entry of `handleUserPojoList` counts as the
 * current state throughout. `handlingBody` and `isOf` belong together: a change to what the first
 * sends can keep the second from finding it again.
 */
import { HANDLE_TYPE } from '@/core/enums';
import { formatEnum } from '@/core/helpers/options';
import { holds } from '@/core/isAlike';
import type { InspectionKind, KindId } from '../kinds';
import { answerFieldOf, type QuestionnaireValues } from '../questionnaire/answers';
import type { HandlingBody, InspectionId, InspectionRecord, StoredQuestion } from '../types';

/** Nobody has handled it yet, or a spot check has opened it again. */
export function isHandlingOpen({ handleUserPojoList }: StoredQuestion) {
  const last = handleUserPojoList?.at(-1);
  return !last || last.handleType === HANDLE_TYPE.SPOT_CHECK;
}

export function handleLabel(kind: KindId, handleType: number | undefined) {
  if (handleType === HANDLE_TYPE.HANDLED) return '处理';
  // The order matters: past this line only cars are left, and any type of theirs without a case
  // here, a missing one included, reads 完结.
  if (kind !== 'car' || handleType === HANDLE_TYPE.SPOT_CHECK) return '抽查';
  return handleType === HANDLE_TYPE.SCENE_HANDLED ? '现场处理' : '完结';
}

export function handlingBody(
  kind: InspectionKind,
  checkId: InspectionId,
  questions: readonly StoredQuestion[],
  values: QuestionnaireValues,
): HandlingBody {
  // Every question goes out, handled now or not. The values are looked up by index, so `questions`
  // must be in the order the form was built from. An untouched or empty text becomes undefined.
  const checkOptionPojoList = questions.map((question, index) => ({
    checkConfigId: question.checkConfigId,
    optionList: answerFieldOf(question) && formatEnum(question.optionList),
    handleContent: values.questions?.[index]?.handleContent || undefined,
    annexList: values.questions?.[index]?.handleUpload,
  }));
  return { checkId, checkOptionPojoList, dataType: kind.recordDataType };
}

export const latestHandlings = (record: InspectionRecord | null | undefined) =>
  (record?.checkOptionPojoList ?? []).flatMap(({ checkConfigId, handleUserPojoList }) => {
    const latest = handleUserPojoList?.at(-1);
    // Questions that were never handled drop out, as `flatMap` flattens the empty array away.
    return latest ? [{ checkConfigId, ...latest }] : [];
  });

type LatestHandling = ReturnType<typeof latestHandlings>[number];

/**
 * Questions sent without a text are passed over, since nothing was handled there.
 */
export const isOf = ({ checkConfigId, handleContent }: LatestHandling, { checkOptionPojoList }: HandlingBody) =>
  checkOptionPojoList.some((sent) => sent.handleContent && holds(sent, { checkConfigId, handleContent }));
