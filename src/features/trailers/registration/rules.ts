/*
 * Translates between the saved record, the form's values and the body that is sent, and holds the
 * checks on photos and numbers. A record is first turned into form values; on sending, those are
 * joined with what the visit has learnt and with the saved record as a fallback.
 */
import { MANUAL_WRITE, OCR, QR_CODE } from '@/core/enums';
import type { FieldRules } from '@/forms/fieldRules';
import { finishedFileIds } from '@/media/finishedFileIds';
import type { MoveTrailerRecord, MoveTrailerRecordBody, RegistrationValues, Side, SideVisit, Visit } from './types';

/**
 * This order is also that of the form fields and of their numbering.
 */
export const SIDES = ['before', 'after'] as const;
/**
 * Serves as the upload limit and as the minimum, so a required side needs exactly three photos.
 */
export const PHOTOS_PER_SIDE = 3;

/** The field of a side's number, which is also the key of its plate recognition. */
export const NUMBER_FIELD = { before: 'trailerIdOne', after: 'trailerIdTwo' } as const;
export const SIDE_TITLE = { before: '挪挂前', after: '挪挂后' } as const;

/** A single id may come as a number. */
export const splitIds = (ids: string | null | undefined) => (ids ? String(ids).split(',').filter(Boolean) : []);

const joinIds = (ids: string[] | '') => finishedFileIds(ids).join(',');

/**
 * The first number is read as `trailerId` but sent as `trailerIdOne`. An empty record gives a
 * blank form.
 */
export const toFormValues = (saved: MoveTrailerRecord): RegistrationValues => ({
  carId: saved.carId ?? '',
  trailerIdOne: saved.trailerId ?? '',
  beforeImage: splitIds(saved.beforeImage),
  trailerIdTwo: saved.trailerIdTwo ?? '',
  afterImage: splitIds(saved.afterImage),
});

export const photoRules = (side: Side): FieldRules<string[] | ''> => ({
  required: `请拍照上传${SIDE_TITLE[side]}图片`,
  // The count is of finished files, so three photos of which two are finished still give the
  // message.
  validate: (ids) => (finishedFileIds(ids).length < PHOTOS_PER_SIDE ? '至少上传三张图片' : undefined),
});

/**
 * An empty number is no difference, so a draft with just the first side filled passes.
 */
export const numbersDiffer = ({ trailerIdOne, trailerIdTwo }: RegistrationValues) =>
  Boolean(trailerIdOne && trailerIdTwo) && trailerIdOne !== trailerIdTwo;

/**
 * What this visit learnt goes before what was saved. Date and place use `||`, so an empty text in
 * the photo report also falls back to the saved one. A number without any known kind counts as
 * MANUAL_WRITE.
 */
function sideOf(side: Side, values: RegistrationValues, { kind, photoReport }: SideVisit, saved: MoveTrailerRecord) {
  // The saved mode is an enum record, while the body takes its name, so it is looked up by key.
  const savedKind = [OCR, QR_CODE, MANUAL_WRITE].find(({ key }) => key === saved[`${side}IdentifyMode`]?.key)?.name;
  return {
    image: joinIds(values[`${side}Image`]),
    date: photoReport?.time || saved[`${side}Date`] || undefined,
    mode: kind ?? savedKind ?? (values[NUMBER_FIELD[side]] ? MANUAL_WRITE.name : undefined),
    place: photoReport?.address || saved[`${side}Place`] || undefined,
  };
}

/**
 * The id comes from the saved record, since the form does not hold it; without one it is left
 * undefined.
 */
export function buildRecord(values: RegistrationValues, visit: Visit, saved: MoveTrailerRecord): MoveTrailerRecordBody {
  const before = sideOf('before', values, visit.before, saved);
  const after = sideOf('after', values, visit.after, saved);
  return {
    moveTrailerRecordId: saved.moveTrailerRecordId ?? undefined,
    carId: values.carId,
    trailerIdOne: values.trailerIdOne,
    beforeImage: before.image,
    beforeDate: before.date,
    beforeIdentifyMode: before.mode,
    beforePlace: before.place,
    trailerIdTwo: values.trailerIdTwo,
    afterImage: after.image,
    afterDate: after.date,
    afterIdentifyMode: after.mode,
    afterPlace: after.place,
  };
}
