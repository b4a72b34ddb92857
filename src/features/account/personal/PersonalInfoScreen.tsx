/*
 * Shows the driver's emergency contact and leads to the screen that edits it. The data comes from
 * driverInfoQuery, which the edit screen invalidates after a save, so the values here follow the
 * change. The edit button passes on the two values shown, and the form starts from them.
 */
import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/kit/Button';
import { LoadAgain } from '@/components/LoadAgain';
import { ScreenRoot } from '@/components/ScreenRoot';
import { Text } from '@/components/Text';
import { cardSurface, color, size } from '@/components/theme';
import { awaitingOf } from '@/core/http/apiQuery';
import type { ScreenProps } from '@/core/navigation/types';
import { driverInfoQuery } from './api';

export default function PersonalInfoScreen({ navigation }: ScreenProps<'PersonalInfo'>) {
  // Without retries a failed read is reported at once, and LoadAgain gets its state, instead of
  // the loading display lasting through React Query's own repeats.
  const info = useQuery({ ...driverInfoQuery, retry: false });
  // Before the first answer and after a failed first read there is no data; both values are then
  // undefined and appear as "-". Null and empty text look the same.
  const { emergencyContact, emergencyPhone } = info.data ?? {};

  return (
    <ScreenRoot title="我的信息" loading={info.isLoading}>
      <LoadAgain lookUps={[awaitingOf(info)]} />
      <View style={styles.card}>
        <View style={styles.heading}>
          <Text style={styles.title}>紧急联系人信息</Text>
          <Button
            size="small"
            style={styles.edit}
            textStyle={styles.editText}
            onPress={() => navigation.navigate('EmergencyContactEdit', { emergencyContact, emergencyPhone })}
          >
            修改
          </Button>
        </View>
        <Text style={styles.label}>
          紧急联系人：<Text style={styles.value}>{emergencyContact || '-'}</Text>
        </Text>
        <Text style={styles.label}>
          紧急联系电话：<Text style={styles.value}>{emergencyPhone || '-'}</Text>
        </Text>
      </View>
    </ScreenRoot>
  );
}

const styles = StyleSheet.create({
  card: { ...cardSurface, gap: 14, margin: 12, padding: 16 },
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { fontWeight: size.midWeight },
  edit: { paddingHorizontal: 14, borderColor: color.theme },
  editText: { color: color.theme },
  label: { color: color.font.textTips },
  value: { color: color.font.textMain },
});
