/*
 * Validates the answers of a vehicle check; a validator gives the message to show, or undefined
 * when the answer passes. Photos are counted through finishedFileIds, so an unfinished upload does
 * not help to reach a number. The tick validator and resolveExceptions share one test for a
 * contradiction.
 */
import { finishedFileIds, type UploadValue } from '@/media/finishedFileIds';
import { type CheckAnswer, EXCEPTION } from './questions';

/**
 * The message below spells out this number, so the two must change together.
 */
const MIN_WALK_AROUND_PHOTOS = 7;
export const TOO_FEW_PHOTOS = '请绕车检查并至少拍摄7张照片';
export const NOT_CHOSEN = '请选择';

const SPARE_TYRE_PHOTOS: Partial<Record<string, { count: number; message: string }>> = {
  0: { count: 1, message: '请拍摄一张照片' },
  1: { count: 1, message: '请拍摄一张备胎照片' },
  2: { count: 2, message: '请拍摄两张备胎照片' },
};

export const validateWalkAround = (photos: UploadValue) =>
  finishedFileIds(photos).length < MIN_WALK_AROUND_PHOTOS ? TOO_FEW_PHOTOS : undefined;

export function validateRemark(answer: CheckAnswer) {
  const { value, remark } = answer || {};
  return value === 'WHETHER_YES' && !remark ? '请填写备注' : undefined;
}

export function validateTire(answer: CheckAnswer) {
  const { value, remark, photos } = answer || {};
  const isUnexplained = !remark && finishedFileIds(photos).length === 0;
  return value === 'WHETHER_YES' && isUnexplained ? '照片/备注：二者至少必填一个！' : undefined;
}

/** One photo for each spare tyre. Without a spare tyre none is needed, unless the driver began to take one. */
export function validateCount(answer: CheckAnswer) {
  const { value = '', photos } = answer || {};
  const wanted = SPARE_TYRE_PHOTOS[value];
  if (!wanted) return NOT_CHOSEN;
  if (value === '0' && !photos) return undefined;
  // The count must match exactly: with "2", three photos are refused just as one is.
  return finishedFileIds(photos).length === wanted.count ? undefined : wanted.message;
}

const isContradictory = (ticked: readonly string[]) => ticked.length > 1 && ticked.includes(EXCEPTION.none);

export const validateExceptionCheckbox = (ticked: string[] | '') =>
  isContradictory(ticked || []) ? '“无异常”项不可以与其他项同时选择！' : undefined;

/** "无异常" excludes the other ticks, and the latest tick wins. Nothing when the ticks agree. */
export function resolveExceptions(ticked: readonly string[]): string[] | undefined {
  if (!isContradictory(ticked)) return undefined;
  // Relies on the ticks standing in the order they were made: ["0", "1"] becomes ["1"], and ["2",
  // "1", "0"] becomes ["0"].
  return ticked[0] === EXCEPTION.none ? ticked.slice(1) : [EXCEPTION.none];
}
