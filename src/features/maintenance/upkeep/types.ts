import type { EnumRecord } from '@/core/enums';
import type { Id } from '../reports/types';
import type { MaintainTask, TaskRef } from '../tasks/types';

/** Lists of file ids. */
export interface UpkeepPhotos {
  /** The reference photos of the upkeep standard. */
  configAttach?: string[] | null;
  carAttach?: string[] | null;
  sceneAttach?: string[] | null;
  settlementAttach?: string[] | null;
}

/** A maintenance task as the upkeep screens read it. */
export interface UpkeepTask extends Omit<MaintainTask, 'attachInfo'> {
  id?: Id;
  maintainStatus?: EnumRecord | null;
  attachInfo?: UpkeepPhotos | null;
}

export interface UpkeepProof extends TaskRef {
  attachInfo: UpkeepPhotos;
}
