import type { SectionPojo } from '@/features/tasks/types';

/** The stop at one end of a leg. */
export function legStop(section: SectionPojo | undefined, arriving: boolean) {
  return {
    locationCode: arriving ? section?.arriveLocationCode : section?.startLocationCode,
    stopSeq: arriving && section ? section.sectionNum + 1 : section?.sectionNum,
  };
}
