/*
 * Lists the handover records page by page, with carHandover holding the loaded page data and
 * fetching more. Deletions in either model are watched through their loading flags, and the end of
 * one refreshes the list through its ref.
 */
import { useEffect, useRef } from 'react';
import { PagedList, type PagedListHandle } from '@/components/paging/PagedList';
import { ScreenRoot } from '@/components/ScreenRoot';
import { useLoading, useModel } from '@/core/store/hooks';
import { carHandover, dimissionCarHandover } from '../model';
import { RecordCard } from './RecordCard';

export default function RecordsScreen() {
  const list = useRef<PagedListHandle>(null);
  const paging = useModel(carHandover, ({ dataSource, total, pageSize }) => ({ dataSource, total, pageSize }));
  const deletesChange = useLoading(carHandover, 'deleteCarHandover');
  const deletesDeparture = useLoading(dimissionCarHandover, 'deleteCarHandover');

  // A detail screen returns here after "清除", where the card of the deleted record must not be left standing.
  useEffect(() => {
    // The refresh is the effect's cleanup, so it runs once a set flag changes, not when the
    // deletion starts. Cleanup also runs on unmount, where the optional call covers an empty ref.
    if (deletesChange || deletesDeparture) return () => void list.current?.executeRefreshAction();
  }, [deletesChange, deletesDeparture]);

  return (
    <ScreenRoot title="交接记录">
      <PagedList
        ref={list}
        {...paging}
        keyExtractor={(_, position) => position}
        renderItem={({ item }) => <RecordCard record={item} />}
        onFetch={carHandover.selectCarHandoverPage}
      />
    </ScreenRoot>
  );
}
