/*
 * Supplies the centre search and the driver search of the fixed questions, each as a title, a
 * request hook and a row renderer. Both hooks go through useSearch, which wraps an endpoint in a
 * query that waits to be refetched. Both renderers draw a FoundRow, and pressing it writes the
 * record into the form and closes the modal.
 */
import { useQuery } from '@tanstack/react-query';
import { StyleSheet } from 'react-native';
import { Touchable } from '@/components/kit/Touchable';
import { Text } from '@/components/Text';
import { flexStyles, size } from '@/components/theme';
import type { Endpoint } from '@/core/http/endpoints';
import { isSuccess } from '@/core/http/envelope';
import type { SearchItemInfo, SearchOptions } from '@/forms/nested/types';
import { toast } from '@/platform/toast';
import { selectDriverByNameAndEmpId, selectRecentLocation } from '../api';
import type { NamedRecord } from '../types';

/**
 * NoInfer lets the endpoint alone settle Body, so a body that does not fit the endpoint is a type
 * error.
 */
function useSearch<Body>(name: string, endpoint: Endpoint<Body, NamedRecord[]>, body: NoInfer<Body>) {
  // The body is part of the key, so the results of one keyword are cached apart from those of
  // another. As the query is disabled, a changed keyword alone sends no request.
  return useQuery({
    queryKey: [name, body],
    enabled: false,
    queryFn: async () => {
      const answer = await endpoint(body);
      // A refused answer ends as a toast and an empty list, so the query succeeds without rows
      // instead of entering its error state. A rejected call still reaches that state.
      if (isSuccess(answer)) return answer.data ?? [];
      toast.error(answer?.message ?? '');
      return [];
    },
  });
}

const useCentreSearch = ({ keyword }: { keyword: string }) =>
  useSearch('selectRecentLocation', selectRecentLocation, {
    locationName: keyword,
    num: 30,
    latitude: '',
    longitude: '',
  });

const useDriverSearch = ({ keyword }: { keyword: string }) =>
  useSearch('selectDriverByNameAndEmpId', selectDriverByNameAndEmpId, { driverData: keyword });

type Found = SearchItemInfo<NamedRecord>;

function FoundRow({ item, name, setValue, closeModal, withFleet }: Found & { withFleet?: boolean }) {
  function choose() {
    // The whole record is stored, since the draft body takes both the code and the name from it.
    setValue(name, item);
    closeModal();
  }
  return (
    <Touchable aria-label={`${item.name} ${item.code}`} style={styles.row} onPress={choose}>
      <Text style={[styles.name, withFleet ? flexStyles.flex2 : flexStyles.flex1]}>{item.name}</Text>
      <Text style={[styles.detail, withFleet && flexStyles.flex3]}>{item.code}</Text>
      {withFleet ? <Text style={[styles.detail, flexStyles.flex3]}>{item.fleetName}</Text> : null}
    </Touchable>
  );
}

export const centreSearch: SearchOptions = {
  title: '搜索分拨',
  placeholder: '键入关键词搜索',
  request: useCentreSearch,
  renderItem: (found: Found) => <FoundRow {...found} />,
};

export const driverSearch: SearchOptions = {
  title: '巡检对象',
  placeholder: '姓名/工号',
  request: useDriverSearch,
  renderItem: (found: Found) => <FoundRow {...found} withFleet />,
};

const styles = StyleSheet.create({
  row: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { fontSize: size.minor, fontWeight: 'bold' },
  detail: { fontSize: size.minor, color: '#CBCBCB' },
});
