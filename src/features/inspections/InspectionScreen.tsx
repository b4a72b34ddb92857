/*
 * The entry screen for inspections: a banner and one row for each of KINDS, leading to that kind's
 * list. The user's organisation is queried by employee code, and the fleet name derived from it
 * travels along as a route parameter. The rows do not wait for the query.
 */
import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { Glyph } from '@/components/kit/Glyph';
import { Touchable } from '@/components/kit/Touchable';
import { LoadAgain } from '@/components/LoadAgain';
import { ScreenRoot } from '@/components/ScreenRoot';
import { Text } from '@/components/Text';
import { color, flexStyles, size } from '@/components/theme';
import { useUser } from '@/core/hooks/useUser';
import { answeredData, awaitingOf } from '@/core/http/apiQuery';
import type { ScreenProps } from '@/core/navigation/types';
import { getVqInfoVoByEmpId } from './api';
import { KINDS } from './kinds';
import { coBuiltFleetOf } from './records/rules';

export default function InspectionScreen({ navigation }: ScreenProps<'Inspection'>) {
  const empId = useUser()?.code;
  // The employee code is part of the key, so another user's answer is cached apart. With retries
  // off, a failed request goes straight to LoadAgain.
  const organisation = useQuery({
    queryKey: ['getVqInfoVoByEmpId', { empId }],
    queryFn: async (query) => answeredData(await getVqInfoVoByEmpId({ empId }), query),
    retry: false,
  });
  // The data is undefined until the query succeeds, so coBuiltFleetOf has to cope with that. A row
  // pressed early passes on the name as it stands at that moment.
  const fleetName = coBuiltFleetOf(organisation.data);

  return (
    <ScreenRoot headerStyle={styles.white}>
      <LoadAgain lookUps={[awaitingOf(organisation)]} />
      <View style={[styles.white, styles.banner]}>
        <Glyph name="safety" size={56} color={color.theme} />
        <Text role="heading" style={styles.heading}>
          巡检
        </Text>
        <Text style={styles.line}>安全驾驶 人人有责</Text>
      </View>
      {KINDS.map(({ title, motto, routes }) => (
        <Touchable
          key={title}
          aria-label={title}
          style={[styles.white, styles.row]}
          onPress={() => navigation.navigate(routes.list, { fleetName })}
        >
          <Glyph name="star-on" size={22} color={color.font.textWarn} />
          <View style={flexStyles.flex1}>
            <Text style={styles.title}>{title}</Text>
            <Text style={styles.line}>{motto}</Text>
          </View>
          <Glyph name="right" size={16} color={color.font.textTips} />
        </Touchable>
      ))}
    </ScreenRoot>
  );
}

/**
 * The header, banner and rows share one background style, and the top margin of each row leaves
 * the gap that separates them.
 */
const styles = StyleSheet.create({
  white: { backgroundColor: color.background.blockBg },
  banner: { alignItems: 'center', paddingTop: 8, paddingBottom: 32 },
  heading: { marginTop: 12, fontSize: size.H3, fontWeight: size.midWeight },
  row: { marginTop: 10, padding: 16, flexDirection: 'row', alignItems: 'center', gap: 14 },
  title: { fontWeight: size.midWeight },
  line: { marginTop: 6, fontSize: size.minor, color: color.font.textTips },
});
