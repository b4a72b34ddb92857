import type { SelectOption } from '@/core/helpers/options';

/** An option whose value carries both halves of a choice: "12|青浦站". */
export const idNameOption = (id: number | string, name: string): SelectOption => ({
  label: name,
  value: `${id}|${name}`,
});

/** The halves of such a value, or of the one that a picker holds in a list. A missing half is the empty text. */
export function splitIdName(choice: unknown) {
  const [id = '', ...name] = String([choice].flat()[0] ?? '').split('|');
  return { id, name: name.join('|') };
}

/** The repair site stored on a report or a task, as its picker's option. */
export const storedSiteOption = (record: {
  servicerZoneId?: number | string | null;
  servicerSiteName?: string | null;
}) =>
  record.servicerZoneId && record.servicerSiteName
    ? idNameOption(record.servicerZoneId, record.servicerSiteName)
    : undefined;
