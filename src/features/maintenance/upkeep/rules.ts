/*
 * Reads a task's status and converts its proof photos between stored lists and the single fields
 * of a form. The two scene photos share the list `sceneAttach`, so `proofTiles` splits it by index
 * and `toProofPhotos` joins it again in the same order.
 */
import { finishedFileIds } from '@/media/finishedFileIds';
import type { MaintainTask, UpkeepPhotos } from '../tasks/types';

/**
 * A task without a status, such as the empty record before loading, is neither received nor
 * finished.
 */
export const isReceived = (task: MaintainTask) => task.maintainStatus?.key === 65802;
export const isFinished = (task: MaintainTask) => task.maintainStatus?.key === 65803;

export type ProofValues = Partial<Record<'carAttach' | 'sceneAttach1' | 'sceneAttach2' | 'settlementAttach', string>>;

/** The proof photos taken on the phone, else the task's own. */
export function proofPhotos(held: {
  record: MaintainTask;
  requestParams: Pick<MaintainTask, 'attachInfo'>;
}): UpkeepPhotos {
  // The held set wins as a whole: a list it lacks is not filled in from the record.
  const { configAttach, carAttach, sceneAttach, settlementAttach } =
    held.requestParams.attachInfo ?? held.record.attachInfo ?? {};
  return { configAttach, carAttach, sceneAttach, settlementAttach };
}

interface ProofTile {
  label: string;
  name: keyof ProofValues;
  initValue?: string;
}

export const proofTiles = ({ carAttach, sceneAttach, settlementAttach }: UpkeepPhotos): ProofTile[] => [
  { label: '含车牌号照片', name: 'carAttach', initValue: carAttach?.[0] },
  { label: '现场照片1', name: 'sceneAttach1', initValue: sceneAttach?.[0] },
  { label: '现场照片2', name: 'sceneAttach2', initValue: sceneAttach?.[1] },
  { label: '保养结算单', name: 'settlementAttach', initValue: settlementAttach?.[0] },
];

/**
 * The form has no field for `configAttach`, so it is carried over from the task. Otherwise the
 * held set would hide the reference photos.
 */
export const toProofPhotos = (task: MaintainTask, values: ProofValues): UpkeepPhotos => ({
  configAttach: task.attachInfo?.configAttach,
  carAttach: finishedFileIds(values.carAttach),
  sceneAttach: finishedFileIds([values.sceneAttach1, values.sceneAttach2]),
  settlementAttach: finishedFileIds(values.settlementAttach),
});
