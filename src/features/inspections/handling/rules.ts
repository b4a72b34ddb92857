import { HANDLE_TYPE } from '@/core/enums';
import { formatEnum } from '@/core/helpers/options';
import { isSameData } from '@/core/isSameData';
import type { InspectionKind, KindId } from '../kinds';
import { answerFieldOf, type QuestionnaireValues } from '../questionnaire/answers';
import type { HandlingBody, InspectionId, QuestionHandling, StoredQuestion } from '../types';

/** Nobody has handled it yet, or a spot check has opened it again. */
export function isHandlingOpen({ handleUserPojoList }: StoredQuestion) {
  const last = handleUserPojoList?.at(-1);
  return !last || last.handleType === HANDLE_TYPE.SPOT_CHECK;
}

export function handleLabel(kind: KindId, handleType: number | undefined) {
  if (handleType === HANDLE_TYPE.HANDLED) return '处理';
  if (kind !== 'car' || handleType === HANDLE_TYPE.SPOT_CHECK) return '抽查';
  return handleType === HANDLE_TYPE.SCENE_HANDLED ? '现场处理' : '完结';
}

export function handlingBody(
  kind: InspectionKind,
  checkId: InspectionId,
  questions: readonly StoredQuestion[],
  values: QuestionnaireValues,
): HandlingBody {
  const checkOptionPojoList = questions.map((question, index) => ({
    checkConfigId: question.checkConfigId,
    optionList: answerFieldOf(question) && formatEnum(question.optionList),
    handleContent: values.questions?.[index]?.handleContent || undefined,
    annexList: values.questions?.[index]?.handleUpload,
  }));
  return { checkId, checkOptionPojoList, dataType: kind.recordDataType };
}

/** Whether the stored questions hold what was sent, each as its latest handling. */
export function isHandled(stored: readonly StoredQuestion[], { checkOptionPojoList }: HandlingBody) {
  const sent = checkOptionPojoList.filter(({ handleContent }) => handleContent);
  const holds = ({ checkConfigId, handleContent, annexList = [] }: QuestionHandling) => {
    const latest = stored.find((question) => question.checkConfigId === checkConfigId)?.handleUserPojoList?.at(-1);
    return latest?.handleContent === handleContent && isSameData(latest?.handleAnnexList ?? [], annexList);
  };
  return sent.length > 0 && sent.every(holds);
}
