/*
 * Makes the two payloads of a questionnaire: the query for a kind's questions and the body of the
 * draft that stores their answers. draftBody pairs each row with the form values at the same
 * index, so the rows must be in the order in which the form was built. Each pair is merged by
 * answered, and inspectedObject adds the vehicle, centre or driver.
 */
import { CAR_INSPECTION, TRAILER_INSPECTION } from '@/core/enums';
import { formatEnum } from '@/core/helpers/options';
import type { InspectionKind } from '../kinds';
import type { InspectedObject, InspectionDraft, InspectionQuestion, StoredQuestion } from '../types';
import { answerFieldOf, isYes, type QuestionnaireValues, type QuestionValues } from './answers';

export function configQuery({ id, businessType }: InspectionKind, carTrailerId: string | undefined) {
  const vehicle = carTrailerId?.includes('挂') ? TRAILER_INSPECTION : CAR_INSPECTION;
  const subBusinessType = id === 'car' ? vehicle.name : businessType;
  return { page: 1, pageSize: 100, queryData: { businessType, subBusinessType } };
}

function answered(kind: InspectionKind, row: InspectionQuestion, values: QuestionValues | undefined) {
  const field = answerFieldOf(row);
  // Such a row goes back as it arrived, with any stored remark and photos.
  if (!field || !values) return row;
  // A hidden extra has no value, which also takes the row's own field out of the body.
  const element: StoredQuestion = { ...row, optionList: values[field] };
  // The flags decide what is overwritten: a field the question does not ask for keeps what the row
  // brought.
  if (isYes(row.hasRemark)) element.remark = values.remark;
  if (isYes(row.hasPhoto)) element.annexList = values.upload;
  if (kind.id === 'car' && isYes(row.modifyInPlace)) element.modifyInPlaceDetails = values.buttonDrawer;
  return element;
}

function inspectedObject(kind: InspectionKind, values: QuestionnaireValues, carTrailerId?: string): InspectedObject {
  // An untouched search holds an empty string, which becomes undefined here so that code and name
  // are left undefined too.
  const found = values.searchBar || undefined;
  switch (kind.id) {
    case 'car':
      return { carTrailerId };
    case 'dorm':
      return { centerCode: found?.code, centerName: found?.name, roomNumber: values.input };
    case 'alcohol':
      return { driverEmpId: found?.code, driverName: found?.name };
  }
}

export function draftBody(
  kind: InspectionKind,
  rows: readonly InspectionQuestion[],
  values: QuestionnaireValues,
  carTrailerId?: string,
): InspectionDraft {
  const checkOptionPojoList = formatEnum(rows.map((row, index) => answered(kind, row, values.questions?.[index])));
  return { contentRange: { [kind.dataType]: { checkOptionPojoList, ...inspectedObject(kind, values, carTrailerId) } } };
}
