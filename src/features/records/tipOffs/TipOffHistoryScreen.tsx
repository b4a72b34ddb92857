/*
 * Lists the stored tip-offs page by page from the tipOff model. PagedList calls the model's
 * effect, the effect updates dataSource and total, and these come back as props. A card's button
 * opens the detail by reportId.
 */
import { useEffect } from 'react';
import { PagedList } from '@/components/paging/PagedList';
import { ScreenRoot } from '@/components/ScreenRoot';
import type { ScreenProps } from '@/core/navigation/types';
import { useModel } from '@/core/store/hooks';
import { ReportCard } from '../ReportCard';
import { tipOff } from './model';
import { statusText } from './rules';

export default function TipOffHistoryScreen({ navigation }: ScreenProps<'TipOffHistory'>) {
  const held = useModel(tipOff, ({ dataSource, total }) => ({ dataSource, total }));

  // Runs when the screen goes away. If isEdit stayed true, the next TipOffScreen to open would
  // take it as its starting value and show the edit form.
  useEffect(() => () => tipOff.resetState('isEdit', 'detail'), []);

  return (
    <ScreenRoot title="历史">
      <PagedList
        {...held}
        onFetch={tipOff.fetchCharacterReportList}
        keyExtractor={({ reportId }) => reportId}
        renderItem={({ item }) => (
          <ReportCard
            id={item.reportId}
            contentTitle={statusText(item)}
            contentData={[
              { label: '备注', value: item.remarks, hide: !item.remarks },
              { label: '举报对象', value: item.reportObject },
            ]}
            btns={[{ label: '详情', onPress: () => navigation.push('TipOffDetail', { reportId: item.reportId }) }]}
          />
        )}
      />
    </ScreenRoot>
  );
}
