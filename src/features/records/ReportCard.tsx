import { Icons } from '@/components/Icons';
import { ListItem, type ListItemProps } from '@/components/list/ListItem';
import { garyReportSvg } from '@/icons/records';
import type { RecordId } from './types';

/** The card of a tip-off or a fraud report, headed by its number. */
export function ReportCard({ id, ...card }: { id?: RecordId | null } & ListItemProps) {
  return <ListItem icon={<Icons xml={garyReportSvg} size={18} />} headerTitle={`No: ${id ?? ''}`} {...card} />;
}
