/*
 * Provides the parts for looking up trailers by site: shortcuts to nearby sites, a choice of size
 * and the resulting list. The first two hold no state and only report what was pressed. The parent
 * turns those choices into `queryData` for the list, which fetches its own pages and hands a
 * pressed trailer back through `onMove`.
 */
import { type Ref, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TulvFlatList, type TulvFlatListHandle } from '@/components/paging/TulvFlatList';
import type { PageQuery } from '@/components/paging/types';
import { Text } from '@/components/Text';
import { TouchableOpacityEm } from '@/components/TouchableOpacityEm';
import { cardSurface, color, fontSize, size } from '@/components/theme';
import { isSuccess } from '@/core/http/envelope';
import { CardGap } from '../CardGap';
import { selectPage } from './api';
import { TRAILER_SIZES } from './rules';
import { TrailerCard } from './TrailerCard';
import type { NearbySite, TrailerInfoRecord, TrailerPageQuery, TrailerSize } from './types';

/**
 * The name is both the React key and the only thing handed to `onPick`, so two sites of the same
 * name could not be told apart.
 */
export function QuickSites({ sites, onPick }: { sites: NearbySite[]; onPick: (name: string) => void }) {
  return (
    <View style={styles.quickSites}>
      <Text role="heading" style={styles.heading}>
        快速查询
      </Text>
      {sites.map(({ name }) => (
        <TouchableOpacityEm key={name} aria-label={name} style={styles.site} onPress={() => onPick(name)}>
          <Text style={styles.text}>{name}</Text>
        </TouchableOpacityEm>
      ))}
    </View>
  );
}

/**
 * The chosen chip follows `value` alone, so a press shows nothing until the parent passes the new
 * size back. Pressing the chosen chip again still calls `onChange`.
 */
export function SizeFilter({ value, onChange }: { value: TrailerSize; onChange: (size: TrailerSize) => void }) {
  return (
    <View role="radiogroup" style={styles.filter}>
      <Text style={styles.text}>挂车大小：</Text>
      {TRAILER_SIZES.map(({ text, name }) => (
        <TouchableOpacityEm
          key={name}
          role="radio"
          aria-label={text}
          aria-checked={name === value}
          style={[styles.chip, name === value && styles.chosenChip]}
          onPress={() => onChange(name)}
        >
          <Text style={[styles.text, name === value && styles.chosenText]}>{text}</Text>
        </TouchableOpacityEm>
      ))}
    </View>
  );
}

interface SiteTrailersProps {
  /**
   * Sent along with every page request, next to the paging fields.
   */
  queryData: TrailerPageQuery['queryData'];
  /**
   * Gives the parent the list's handle, since the rows are not kept in this component.
   */
  listRef: Ref<TulvFlatListHandle<TrailerInfoRecord>>;
  onMove: (trailer: TrailerInfoRecord) => void;
}

/** The trailers of one site and size. It loads when first shown, so another query needs another key. */
export function SiteTrailers({ queryData, listRef, onMove }: SiteTrailersProps) {
  // Holds the total that the server reports, not the number of cards loaded so far. It reads 0
  // until the first answer comes.
  const [total, setTotal] = useState(0);

  // Stands between the list and the request to pick out the total, then returns the answer
  // unchanged, because the list needs it for its rows.
  async function fetchPage(page: PageQuery) {
    const answer = await selectPage({ ...page, queryData });
    // A failed page keeps the last total, while a success without data sets it to 0.
    if (isSuccess(answer)) setTotal(answer.data?.total ?? 0);
    return answer;
  }

  return (
    <TulvFlatList<TrailerInfoRecord>
      uncontrolled
      ref={listRef}
      onFetch={fetchPage}
      keyExtractor={({ trailerId }) => trailerId}
      renderItem={({ item }) => <TrailerCard trailer={item} onMove={onMove} />}
      ListHeaderComponent={<Text style={styles.total}>{`${total}辆`}</Text>}
      ItemSeparatorComponent={CardGap}
    />
  );
}

/**
 * `cardSurface` is spread first, so the margins and paddings after it win over any of the same
 * name in it.
 */
const styles = StyleSheet.create({
  quickSites: { ...cardSurface, marginHorizontal: 12, paddingHorizontal: 12 },
  heading: { paddingVertical: 12, fontWeight: size.midWeight },
  site: { paddingVertical: 14, borderTopWidth: size.hairlineWidth, borderTopColor: color.border.split },
  text: { fontSize: fontSize.normal },
  filter: { flexDirection: 'row', alignItems: 'center', gap: 10, marginHorizontal: 12 },
  chip: {
    paddingHorizontal: 16,
    paddingVertical: 6,
    borderWidth: 1,
    borderColor: color.border.split,
    borderRadius: 4,
    backgroundColor: color.background.blockBg,
  },
  chosenChip: { borderColor: color.theme },
  chosenText: { color: color.theme },
  total: {
    marginHorizontal: 12,
    marginVertical: 8,
    textAlign: 'right',
    fontSize: fontSize.common,
    color: color.font.textTips,
  },
});
