/*
 * Connects the shared filter panel to the cost model, which holds both its visibility and the last
 * choice. Dismissing only closes the panel and leaves the stored choice alone.
 */
import { basicData } from '@/core/models/basicData';
import { useModel } from '@/core/store/hooks';
import { costApply } from '../report/model';
import { FilterPanel } from '../shared/FilterPanel';
import { chipSection, statusSections } from '../shared/filterSections';

export function CostFilter({ onQuery }: { onQuery: () => void }) {
  const costItems = useModel(basicData, (state) => state.allCostItems);
  const enumDatas = useModel(basicData, (state) => state.enumDatas);
  const visible = useModel(costApply, (state) => state.filterVisible);
  const queryData = useModel(costApply, (state) => state.queryData);
  const close = () => costApply.update({ filterVisible: false });
  return (
    <FilterPanel
      visible={visible}
      filterOptions={[chipSection('费用项', 'costItemList', costItems), ...statusSections(enumDatas)]}
      initialChoice={queryData}
      onDismiss={close}
      onQuery={(choice) => {
        // The choice must be stored before onQuery runs, since the list reads the filter from the
        // model when it fetches.
        costApply.update({ queryData: choice, filterVisible: false });
        onQuery();
      }}
    />
  );
}
