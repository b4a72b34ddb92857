import type { SectionPojo } from '@/features/tasks/types';

/** The stop at one end of a leg. */
export function legStop(section: SectionPojo | undefined, arriving: boolean) {
  const sectionNum = section && Number(section.sectionNum);
  return {
    locationCode: arriving ? section?.arriveLocationCode : section?.startLocationCode,
    stopSeq: arriving && sectionNum ? sectionNum + 1 : sectionNum,
  };
}
