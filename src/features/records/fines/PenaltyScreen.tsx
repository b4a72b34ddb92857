/*
 * Puts the two fine lists under tabs and asks the server once for both whether appeals are open.
 * The answer holds one field per kind, and each list receives its own as a plain boolean. The
 * lists do their own loading; this screen only tells them which one is selected.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { LoadAgain } from '@/components/LoadAgain';
import { ScreenRoot } from '@/components/ScreenRoot';
import { TabPages } from '@/components/tabs/TabPages';
import { color, fontSize } from '@/components/theme';
import { WHETHER_YES } from '@/core/enums';
import { answeredData, awaitingOf } from '@/core/http/apiQuery';
import { selectCanAppeal } from './api';
import { fineKinds } from './fineKinds';
import { PenaltyList } from './PenaltyList';

/**
 * The order here is the order of the tabs, and `index` points into it, so the screen opens on
 * "hourlyFine".
 */
const TABS = (['hourlyFine', 'behaviorFine'] as const).map((key) => ({ key, title: fineKinds[key].title }));

export default function PenaltyScreen() {
  const [index, setIndex] = useState(0);
  // While this is loading or after it failed without data, the comparison below yields false and
  // no card offers an appeal.
  const locks = useQuery({
    queryKey: ['selectCanAppeal'],
    // The query is passed along because `answeredData` takes it next to the answer.
    queryFn: async (query) => answeredData(await selectCanAppeal(), query),
    retry: false,
  });

  return (
    <ScreenRoot noHeader>
      <LoadAgain lookUps={[awaitingOf(locks)]} />
      <TabPages
        routes={TABS}
        index={index}
        onIndexChange={setIndex}
        commonOptions={{ labelStyle: styles.label }}
        bar={{ activeColor: color.label.main, inactiveColor: color.font.textTips, indicatorStyle: styles.indicator }}
        renderScene={({ route: { key } }) => (
          <PenaltyList
            kind={key}
            selected={key === TABS[index]?.key}
            canAppeal={locks.data?.[fineKinds[key].lock]?.name === WHETHER_YES.name}
          />
        )}
      />
    </ScreenRoot>
  );
}

const styles = StyleSheet.create({
  label: { fontSize: fontSize.common, textAlign: 'center' },
  indicator: { backgroundColor: color.theme },
});
