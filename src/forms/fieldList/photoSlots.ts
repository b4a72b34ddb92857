import type { PhotoSectionField } from '../FormFieldItem';

type Section = Pick<
  PhotoSectionField,
  'name' | 'limit' | 'minLimit' | 'uploadedAmount' | 'uploadedValues' | 'initValue'
>;

/** One slot per uploaded photo, and an empty one for the next until the limit is reached. */
export const slotNames = ({ name, limit, uploadedAmount }: Section): string[] =>
  Array.from({ length: Math.min(uploadedAmount + 1, limit) }, (_, slot) => `${name}${slot}`);

/** The rules hold on every slot, the empty one included, until there are enough photos. */
export const slotsCarryRules = (section: Section) => slotNames(section).length <= (section.minLimit || 1);

export const slotFileId = ({ uploadedValues, initValue }: Section, slot: number, held?: string): string =>
  uploadedValues?.[slot] || held || initValue?.[slot] || '';
