/*
 * Lists the unsent drafts of the kind that the route name stands for, and leads on to adding,
 * deleting and submitting them. The rows come from `useDrafts`, which fetches again on focus, so a
 * draft saved in the form turns up on return. Submitting sends nothing from here: the draft ids
 * travel as route params to the submit screen.
 */
import { StyleSheet } from 'react-native';
import { HeaderLink } from '@/components/HeaderLink';
import { LoadAgain } from '@/components/LoadAgain';
import { List } from '@/components/list/List';
import { QelButton } from '@/components/QelButton';
import { ScreenRoot } from '@/components/ScreenRoot';
import { requireAnswers } from '@/core/hooks/useLookUp';
import type { ScreenProps } from '@/core/navigation/types';
import type { ScanPageResult } from '@/core/scanPage';
import { type KindRoute, kindOf } from '../kinds';
import { DraftItem } from './DraftItem';
import { useDrafts } from './useDrafts';

const FREEZE_MS = 100;

export default function DraftsScreen({ navigation, route }: ScreenProps<KindRoute<'drafts'>>) {
  const kind = kindOf(route.name);
  const { drafts, lookUp, isLoading, remove } = useDrafts(kind);

  // An undefined or unsuccessful scan result opens no form, so the user stays with the drafts.
  function inspectScanned(result: ScanPageResult | undefined) {
    // The scan page closes itself after this call, and would close the form instead if that were open already.
    if (result?.success) setTimeout(() => navigation.navigate('CarForm', { carTrailerId: result.data }), 1);
  }

  // A vehicle must be identified first, so its form is opened by the scan result; the other kinds
  // go straight to their form.
  function add() {
    if (kind.id === 'car')
      navigation.navigate('ScanPage', { manual: true, scanType: 'carId', onResult: inspectScanned });
    else navigation.navigate(kind.routes.form);
  }

  // The check comes before the ids are collected: during a refetch `lookUp` is pending, and
  // `drafts` may not match what the server holds.
  function submit() {
    if (!requireAnswers(lookUp)) return;
    navigation.navigate(kind.routes.submit, { tempIdList: drafts.map(({ checkId }) => checkId) });
  }

  const history = <HeaderLink label="历史" onPress={() => navigation.navigate(kind.routes.history)} />;

  return (
    <ScreenRoot title={kind.title} headerRight={history} loading={isLoading}>
      <LoadAgain lookUps={[lookUp]} />
      <List
        data={drafts}
        keyExtractor={({ checkId }) => String(checkId)}
        renderItem={({ item }) => (
          <DraftItem {...kind.describeDraft(item)} savedAt={item.createTime} onDelete={() => remove(item.checkId)} />
        )}
        ListFooterComponent={
          <QelButton type="cancel" freezeTime={FREEZE_MS} style={styles.button} onPress={add}>
            {kind.addLabel}
          </QelButton>
        }
      />
      {drafts.length > 0 ? (
        <QelButton freezeTime={FREEZE_MS} style={styles.button} onPress={submit}>
          提交
        </QelButton>
      ) : null}
    </ScreenRoot>
  );
}

const styles = StyleSheet.create({
  button: { margin: 16 },
});
