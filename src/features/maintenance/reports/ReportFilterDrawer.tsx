/*
 * Lets the user narrow the report lists by plate, period and status. The form's values pass
 * through toReportFilter before they reach onFilter, so the caller receives a query filter and not
 * raw form values. Whether the drawer is open is decided by the caller.
 */
import { enumToOptions } from '@/core/helpers/options';
import { useEnums } from '@/core/hooks/useEnums';
import { FormDrawer } from '@/forms/FormDrawer';
import { usePlateSearch } from '../shared/usePlateSearch';
import { type FilterValues, REPORT_STATUS_GROUP, toReportFilter } from './rules';
import type { ReportFilter } from './types';

interface Props {
  isOpen: boolean;
  onClose: () => void;
  onFilter: (filter: ReportFilter) => void;
}

export function ReportFilterDrawer({ isOpen, onClose, onFilter }: Props) {
  const plateSearch = usePlateSearch('filter');
  // The same group name fetches the statuses and picks them out for the select below, so the two
  // have to agree.
  const enums = useEnums(REPORT_STATUS_GROUP);
  return (
    <FormDrawer<FilterValues>
      drawerTitle="筛选"
      isOpen={isOpen}
      closeDrawer={onClose}
      onChange={(values) => onFilter(toReportFilter(values))}
      datas={[
        { ...plateSearch, placeholder: '请选择车牌号', showClear: true },
        {
          type: 'periodDateTime',
          label: '日期',
          name: 'date',
          mode: 'date',
          placeholder: '请选择时间',
          showClear: true,
        },
        {
          type: 'select',
          label: '状态',
          name: 'maintainReportStatus',
          placeholder: '请选择状态',
          options: enumToOptions(enums, REPORT_STATUS_GROUP),
          showClear: true,
        },
      ]}
    />
  );
}
