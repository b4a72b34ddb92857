/*
 * Combines the form for reporting a tyre fault with the list of earlier reports on one scrolling
 * page. `useTyreForm` supplies the form, its choices and the sending flag, and the list fetches
 * its records through `tireService.selectReportRecord`. The two meet in the `list` ref, which
 * gives the form's hook a handle on the list below it.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useInsets } from '@/components/hooks/useInsets';
import { LoadAgain } from '@/components/LoadAgain';
import { TulvFlatList, type TulvFlatListHandle } from '@/components/paging/TulvFlatList';
import { QelButton } from '@/components/QelButton';
import { ScreenRoot } from '@/components/ScreenRoot';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import type { ScreenProps } from '@/core/navigation/types';
import { TulvForm } from '@/forms/schema/TulvForm';
import { ListItem } from './ListItem';
import { tireService } from './model';
import type { TyreReportRecord } from './types';
import { useTyreForm } from './useTyreForm';

const BAND_HEIGHT = 78;

export default function TireServiceScreen({ navigation }: ScreenProps<'TireService'>) {
  // Null until the list has mounted, so the hook can use it only from then on.
  const list = useRef<TulvFlatListHandle<TyreReportRecord>>(null);
  const insets = useInsets();
  // `sending` and `choices` are split off because the rest is spread into `TulvForm` as its props;
  // `report.form` also serves the submit button.
  const { sending, choices, ...report } = useTyreForm(list, () => navigation.goBack());

  // The coloured band lies behind the screen, which is why root, header, container and list are
  // all transparent: an opaque one would cover it. The form is the list's header, so it scrolls
  // away with the records instead of taking up fixed space. Rows are keyed by position, so a
  // record's key changes when another is put above it.
  return (
    <View style={styles.page}>
      <View style={[styles.band, { height: BAND_HEIGHT + insets.top }]} />
      <ScreenRoot
        title={
          <Text role="heading" style={[styles.heading, styles.title]}>
            轮胎服务
          </Text>
        }
        barStyle="light-content"
        backIconColor={color.icon.light}
        headerStyle={styles.clear}
        rootStyle={styles.clear}
        containerStyle={styles.clear}
        loading={sending}
      >
        <TulvFlatList<TyreReportRecord>
          ref={list}
          uncontrolled
          style={styles.clear}
          onFetch={tireService.selectReportRecord}
          keyExtractor={(_record, index) => index}
          renderItem={({ item }) => <ListItem record={item} />}
          ListHeaderComponent={
            <>
              <View style={styles.card}>
                <LoadAgain lookUps={[choices]} />
                <TulvForm {...report} />
                <QelButton style={styles.button} onPress={report.form.submit}>
                  确认上报
                </QelButton>
              </View>
              <Text style={[styles.heading, styles.listHeading]}>报修记录</Text>
            </>
          }
        />
      </ScreenRoot>
    </View>
  );
}

/**
 * `band` is positioned absolutely, so it takes no room in the layout and the content starts at the
 * top, over it.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: color.background.pageBg },
  band: { position: 'absolute', top: 0, left: 0, right: 0, backgroundColor: color.background.formBg },
  clear: { backgroundColor: 'transparent' },
  heading: { fontSize: size.main, fontWeight: 'bold' },
  title: { color: color.font.textInBg },
  listHeading: { margin: 16 },
  card: { marginHorizontal: 16, borderRadius: 2, backgroundColor: color.background.blockBg },
  button: { margin: 16, borderRadius: 30, backgroundColor: color.background.formBg },
});
