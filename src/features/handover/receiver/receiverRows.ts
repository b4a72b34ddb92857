import type { FormFieldItem } from '@/forms/FormFieldItem';
import { checkRows } from '../checklist/checkRows';
import { HEAD, partsOf } from '../checklist/checks';
import { partyRow, placeRow, remarkRow } from '../checklist/commonRows';
import type { HandoverRecord } from '../types';

/** What the transferor has entered. The receiver can change none of it, so no row has a rule or a prompt. */
export function receiverRows(record: HandoverRecord, isDetail: boolean): FormFieldItem[] {
  const content = { name: 'handoverContent', label: '交接内容', initValue: record.handoverContent?.value };
  const plate = { ...HEAD.vehicle, initValue: record.carId };
  const rows: FormFieldItem[] = [
    partyRow(record, 'transferorName'),
    ...(isDetail ? [partyRow(record, 'receiverName'), content] : [content, placeRow(record)]),
    ...partsOf(record.handoverContent?.name).flatMap((part) => [
      ...(part === HEAD ? [plate] : []),
      ...checkRows(part, { record, reader: 'receiver' }),
    ]),
    remarkRow(record, 'transferorRemark', '移交人备注'),
  ];
  return rows.map((row) => ({ ...row, disabled: true, rules: undefined, placeholder: undefined }));
}
