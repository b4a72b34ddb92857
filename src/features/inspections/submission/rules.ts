/*
 * Describes the submission form and turns its values into a batch. The schema is data: its {{…}}
 * expressions read formData and tie the signature field to the chosen companions, whose signatures
 * everyoneSigned checks. batchBody builds the request from the values, and areTaken compares that
 * request with a page of drafts to tell whether the batch has taken them.
 */
import type { Page } from '@/core/http/envelope';
import type { XFormSchema } from '@/forms/schema/types';
import { finishedFileIds } from '@/media/finishedFileIds';
import type { BatchBody, DataType, DraftRow, InspectionId, NamedRecord } from '../types';

interface CompanionSignature {
  /** The companion's name. */
  key: string;
  code: string;
  /** The file id of the signature; empty while unsigned. */
  value: string;
}

/**
 * The schema's peersWhoList is left out, as the batch does not read it: companions reach the
 * request through their signatures.
 */
export interface SubmissionValues {
  createFleet: { value: number | string; label: string };
  /**
   * Absent when no companion signs, in which case batchBody sends an empty list.
   */
  signList?: CompanionSignature[];
  sitePhoto: string[];
}

/**
 * Returns the message for the first companion without a signature, or undefined, which passes. If
 * A has signed and B and C have not, the message names B. A missing list passes too.
 */
function everyoneSigned(signatures: CompanionSignature[] | undefined) {
  const unsigned = signatures?.find(({ value }) => !value);
  return unsigned && `请巡检人${unsigned.key}签字`;
}

/**
 * Until a companion is chosen, the signature field is hidden and its `required` is falsy, so it
 * cannot block the form. The expressions test the list itself before its length because formData
 * may not hold one yet.
 */
export const submissionSchema: XFormSchema = {
  type: 'object',
  properties: {
    createFleet: {
      label: '检查的车队',
      type: 'string',
      widgetName: 'searchBar',
      required: true,
      rules: { required: '请选择检查的车队' },
      props: {
        labelInValue: true,
        placeholder: '请选择',
        action: '/api/basicDataPub/fleet/selectEffChoiceList',
        actionPayload: { fleetName: '' },
        formatOptions: (fleets: { id: number; fleetName: string }[]) =>
          fleets.map(({ id, fleetName }) => ({ value: id, label: fleetName })),
      },
    },
    peersWhoList: {
      label: '同行巡检人',
      type: 'string',
      widgetName: 'searchBar',
      props: {
        labelInValue: true,
        multiMode: true,
        placeholder: '请选择',
        action: '/api/basicDataPub/emp/selectByNameAndType',
        actionPayload: { empName: '' },
        formatOptions: (people: NamedRecord[]) =>
          people.map(({ name, code }) => ({ value: name, label: `${name}-${code}`, code })),
      },
    },
    signList: {
      label: '巡检人签字',
      type: 'string',
      widgetName: 'multiSign',
      hidden: '{{!(formData.peersWhoList && formData.peersWhoList.length > 0)}}',
      rules: {
        required: "{{formData.peersWhoList && formData.peersWhoList.length > 0 && '请巡检人签字'}}",
        validate: everyoneSigned,
      },
      props: { signers: '{{formData.peersWhoList && formData.peersWhoList}}' },
    },
    sitePhoto: {
      label: '现场照片',
      type: 'string',
      widgetName: 'multiUpload',
      required: true,
      rules: { required: '请拍现场照片' },
      props: { limit: 1, uploadNeedMark: true, onlyCamera: true },
    },
  },
};

/**
 * The form keeps site photos as a list but the batch takes one id, the first that finishedFileIds
 * returns, or undefined if it returns none.
 */
export const batchBody = (dataType: DataType, values: SubmissionValues, tempIdList: InspectionId[]): BatchBody => ({
  dataType,
  createFleetId: values.createFleet.value,
  createFleetName: values.createFleet.label,
  sitePhoto: finishedFileIds(values.sitePhoto)[0],
  peersWhoPojoList: (values.signList ?? []).map(({ code, key, value }) => ({
    peersWhoCode: code,
    peersWhoName: key,
    peersWhoSign: value,
  })),
  tempIdList,
});

/**
 * True when none of the sent ids is left on the page. With 1 and 2 sent and 2 still listed it is
 * false; a page without rows gives true.
 */
export const areTaken = (drafts: Page<DraftRow>, { tempIdList }: BatchBody) =>
  !drafts.rows?.some(({ checkId }) => tempIdList.includes(checkId));
