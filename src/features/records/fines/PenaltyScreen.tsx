import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { ScreenRoot } from '@/components/ScreenRoot';
import { TabPages } from '@/components/tabs/TabPages';
import { color, fontSize } from '@/components/theme';
import { WHETHER_YES } from '@/core/enums';
import { dataOf } from '@/core/http/envelope';
import { selectCanAppeal } from './api';
import { fineKinds } from './fineKinds';
import { PenaltyList } from './PenaltyList';

const TABS = (['hourlyFine', 'behaviorFine'] as const).map((key) => ({ key, title: fineKinds[key].title }));

export default function PenaltyScreen() {
  const [index, setIndex] = useState(0);
  const { data: locks } = useQuery({
    queryKey: ['selectCanAppeal'],
    queryFn: async () => dataOf(await selectCanAppeal()),
  });

  return (
    <ScreenRoot noHeader>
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
            canAppeal={locks?.[fineKinds[key].lock]?.name === WHETHER_YES.name}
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
