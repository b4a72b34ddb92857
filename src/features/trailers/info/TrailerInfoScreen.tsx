/*
 * Renders a two-tab query screen: one tab looks up a single trailer by its number, the other lists
 * the trailers at a named site. `useTrailerInfo` holds the tab index and one query text that both
 * tabs share, and each page reads from them what it may show. New text reaches the hook from the
 * scan page, the site search modal or a quick pick. The hook then hands back the trailer, the
 * quick sites and the loading flag. Only the size filter and the handle of the search modal are
 * kept here.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BackButton } from '@/components/ScreenHeader';
import { ScreenRoot } from '@/components/ScreenRoot';
import { ScrollView } from '@/components/ScrollView';
import { Text } from '@/components/Text';
import { TouchableOpacityEm } from '@/components/TouchableOpacityEm';
import { TabPages } from '@/components/tabs/TabPages';
import { color, size } from '@/components/theme';
import { textOption } from '@/core/helpers/options';
import { smartGoBack } from '@/core/navigation/goBack';
import type { ScreenProps } from '@/core/navigation/types';
import { SearchModal, type SearchModalHandle } from '@/forms/widgets/search/SearchModal';
import { QueryBox } from '../QueryBox';
import { QuickSites, SiteTrailers, SizeFilter } from './SiteViews';
import { TrailerCard } from './TrailerCard';
import type { NearbySite, TrailerSize } from './types';
import { BY_NUMBER, BY_SITE, useTrailerInfo } from './useTrailerInfo';

/**
 * A tab's place in this array is its index, so the order must agree with `BY_NUMBER` (0) and
 * `BY_SITE` (1). The page is picked by key instead: 'Trailer' gives the number page, any other key
 * the site page.
 */
const TABS = [
  { key: 'Trailer', title: '按车挂号查询' },
  { key: 'Distance', title: '按所在分拨查询' },
];
/**
 * Goes out as `num` when the search modal asks for nearby sites.
 */
const SEARCHED_SITES = 20;

export default function TrailerInfoScreen({ navigation }: ScreenProps<'TrailerInfo'>) {
  const info = useTrailerInfo();
  // Kept outside the list, which is remounted on a change of site or size, so the chosen size
  // outlives both.
  const [carTrailerSize, setCarTrailerSize] = useState<TrailerSize>('BIG');
  const siteSearch = useRef<SearchModalHandle>(null);
  // The shared text belongs to the current tab alone, so the other page gets an empty string. With
  // tab 1 and the text '上海分拨中心', `trailerId` is '' and `locationName` is '上海分拨中心'. Without this
  // the site's name would show up as a trailer number.
  const trailerId = info.tab === BY_NUMBER ? info.queryText : '';
  const locationName = info.tab === BY_SITE ? info.queryText : '';

  const scanTrailer = () =>
    navigation.navigate('ScanPage', {
      tag: '请扫描车挂号',
      manual: true,
      scanType: 'carId',
      carType: 'HANGING',
      // A failed scan leaves the present query as it is. A good one goes through `takeScan` and
      // not `setQueryText`, because setting the same text again changes no state and so would
      // start no look-up.
      onResult({ success, data }) {
        if (success) info.takeScan(data);
      },
    });

  // The card needs a number as well as a result. The look-up keeps its last result when a tab
  // change clears the text, so a test of the result alone would bring the old trailer back.
  const byNumber = (
    <ScrollView>
      <QueryBox
        text={trailerId}
        placeholder="请扫描或输入挂号"
        scanIconSize={25}
        style={styles.query}
        onPress={scanTrailer}
      />
      {trailerId && info.trailer ? <TrailerCard trailer={info.trailer} onMove={info.moveTrailerOnPress} /> : null}
    </ScrollView>
  );

  // Quick picks stand here until a site is named. The list's key joins site and size, as in
  // '上海分拨中心|BIG', so a change of either mounts a new list instead of reusing the rows and paging
  // of the old one.
  const bySite = (
    <>
      <QueryBox
        text={locationName}
        placeholder="请输入分拨名称"
        style={styles.query}
        onPress={() => siteSearch.current?.show()}
      />
      {locationName ? (
        <>
          <SizeFilter value={carTrailerSize} onChange={setCarTrailerSize} />
          <SiteTrailers
            key={`${locationName}|${carTrailerSize}`}
            queryData={{ locationName, carTrailerSize }}
            listRef={info.siteList}
            onMove={info.moveTrailerOnPress}
          />
        </>
      ) : (
        <QuickSites sites={info.quickSites} onPick={info.setQueryText} />
      )}
    </>
  );

  // A press on a title and an index change reported by `TabPages` both end in `changeTab`, which
  // clears the query text and ignores the index that is already current.
  const tabBar = (
    <View style={styles.bar}>
      <View style={styles.back}>
        <BackButton modal={false} tint={color.icon.iconMain} onPress={() => smartGoBack(navigation)} />
      </View>
      {TABS.map(({ key, title }, index) => (
        <TouchableOpacityEm
          key={key}
          role="tab"
          aria-label={title}
          aria-selected={index === info.tab}
          style={[styles.tab, index === info.tab && styles.selectedTab]}
          onPress={() => info.changeTab(index)}
        >
          <Text style={[styles.title, index === info.tab && styles.selectedTitle]}>{title}</Text>
        </TouchableOpacityEm>
      ))}
    </View>
  );

  // The modal's payload is rebuilt at each render, so it picks up the position once that is known;
  // until then latitude and longitude are undefined. A chosen site comes back as its name and
  // becomes the query text.
  return (
    <ScreenRoot noHeader edges={['top', 'right', 'bottom', 'left']} loading={info.loading} rootStyle={styles.root}>
      <TabPages
        routes={TABS}
        index={info.tab}
        onIndexChange={info.changeTab}
        renderTabBar={() => tabBar}
        renderScene={({ route }) => (route.key === 'Trailer' ? byNumber : bySite)}
      />
      <SearchModal
        searchRef={siteSearch}
        action="/api/tyreReport/selectDistance"
        actionOption={{ bodyType: 'body' }}
        actionPayload={info.sitesNearby(SEARCHED_SITES)}
        formatOptions={(sites: NearbySite[]) => sites.map(({ name }) => textOption(name))}
        onChangeResult={info.setQueryText}
      />
    </ScreenRoot>
  );
}

/**
 * The unselected tab has a transparent border of the same width, so its title does not shift when
 * the tab is selected.
 */
const styles = StyleSheet.create({
  root: { backgroundColor: color.background.blockBg },
  bar: { flexDirection: 'row', justifyContent: 'center', gap: 24, backgroundColor: color.background.blockBg },
  back: { position: 'absolute', left: 0, width: 48, paddingLeft: 12 },
  tab: { height: 44, justifyContent: 'center', borderBottomWidth: 2, borderBottomColor: 'transparent' },
  selectedTab: { borderBottomColor: color.theme },
  title: { fontSize: size.main, fontWeight: 'bold', color: color.font.textTips },
  selectedTitle: { color: color.font.textMain },
  query: { margin: 12 },
});
