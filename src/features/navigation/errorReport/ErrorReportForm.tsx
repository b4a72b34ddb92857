/*
 * Takes the driver's feedback on an order's track: a type, a description and the current position.
 * The fields show the saved report with the driver's edits laid over it, so a report that arrives
 * late does not overwrite what has been touched. On confirm `prepare` checks the entries and
 * builds the body, `useSend` sends it, and `onClose` is called when that is done.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Pressable } from '@/components/kit/Pressable';
import { LoadAgain } from '@/components/LoadAgain';
import { QelButton } from '@/components/QelButton';
import { ScrollView } from '@/components/ScrollView';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import { useLookUp } from '@/core/hooks/useLookUp';
import { apiQuery, awaitingOf } from '@/core/http/apiQuery';
import { isAlike } from '@/core/isAlike';
import { usePositionWithCache } from '@/core/location/useMapWithCache';
import { basicData } from '@/core/models/basicData';
import { itsChange } from '@/core/send/marks';
import { useSend } from '@/core/send/useSend';
import { useModel } from '@/core/store/hooks';
import { TulvTextarea } from '@/forms/widgets/TulvTextarea';
import { toast } from '@/platform/toast';
import { selectTrackDesc, updateTrackDesc } from '../api';
import type { SavedFeedback, TrackFeedback } from '../types';

const FEEDBACK_GROUP = '88890';

type Entries = Pick<TrackFeedback, 'feedbackType' | 'problemDesc'>;

interface Props extends Pick<TrackFeedback, 'orderId' | 'orderSectionId'> {
  onClose(): void;
}

/**
 * When `basicData` already holds the group, no codes are passed to the look-up. Until the types
 * are there the list is empty, and the form shows no choices.
 */
function useFeedbackTypes() {
  const types = useModel(basicData, (state) => state.enumDatas[FEEDBACK_GROUP]);
  const lookUp = useLookUp(basicData.selectEnumsByCode, types ? undefined : { codes: FEEDBACK_GROUP });
  return { types: types ?? [], lookUp };
}

/**
 * The server gives the type as a record, of which the form holds and sends the `name`. Missing
 * parts become empty strings, which `prepare` turns down.
 */
const entriesOf = (saved: SavedFeedback | undefined): Entries => ({
  feedbackType: saved?.feedbackType?.name ?? '',
  problemDesc: saved?.problemDesc ?? '',
});
/**
 * Leaves out the ids and the position, so that a saved and a sent report are compared by what the
 * driver entered.
 */
const entriesSent = ({ feedbackType, problemDesc }: TrackFeedback): Entries => ({ feedbackType, problemDesc });

/** The report saved for the order, as the server gave it at this showing; nothing while that is not known. */
function useSavedReport(orderId: Props['orderId']) {
  // The query does not retry by itself; a failed read is passed on through `reading` to
  // `LoadAgain`.
  const query = useQuery({ ...apiQuery('selectTrackDesc', selectTrackDesc, { orderId }), retry: false });
  // A report cached from an earlier showing does not count, as someone may have changed it since.
  // An empty answer becomes `{}`, which tells "nothing saved" from the undefined of "not known
  // yet".
  const saved = query.isFetchedAfterMount && query.isSuccess ? (query.data ?? {}) : undefined;
  return { saved, reading: awaitingOf(query) };
}

export function ErrorReportForm({ orderId, orderSectionId, onClose }: Props) {
  const { types, lookUp } = useFeedbackTypes();
  const { getCurrentLocation } = usePositionWithCache();
  const [edits, setEdits] = useState<Partial<Entries>>({});
  const { saved, reading } = useSavedReport(orderId);
  // `edits` has just the touched fields. With a saved description and a newly chosen type, the
  // description still comes from the server; one the driver has emptied stays empty, since '' is
  // laid over it too.
  const { feedbackType, problemDesc } = { ...entriesOf(saved), ...edits };
  const edit = (patch: Partial<Entries>) => setEdits((earlier) => ({ ...earlier, ...patch }));

  // Gives undefined when there is nothing to send: an entry is missing, or finding the position
  // failed.
  async function prepare(): Promise<TrackFeedback | undefined> {
    if (!feedbackType) toast.warning('请选择异常类型！');
    else if (!problemDesc) toast.warning('异常描述不可为空！');
    else {
      // A failed location ends the attempt, while one that resolves to nothing lets the report go
      // without coordinates. The word 'failed' keeps the two apart.
      const fix = await getCurrentLocation().catch(() => 'failed' as const);
      if (fix === 'failed') return undefined;
      return { orderId, orderSectionId, problemDesc, feedbackType, latitude: fix?.latitude, longitude: fix?.longitude };
    }
  }

  // `mark` gets the report as it was read for this showing, a way to read it again, and a
  // comparison by type and description. With these, a report the server holds can be matched with
  // the one sent.
  const [confirm, sending] = useSend(updateTrackDesc, {
    prepare,
    about: orderId,
    entriesOf: entriesSent,
    mark: itsChange(
      () => selectTrackDesc({ orderId }),
      saved,
      (held, sent) => isAlike(entriesOf(held), entriesSent(sent)),
    ),
    tell: '上报成功！',
    onDone: onClose,
    // An answer without a message shows no toast from here. Closing hangs on `onDone`, so the
    // driver's entries are not dropped by this callback.
    onFailed: (answer) => answer?.message && toast.error(answer.message),
  });

  // `LoadAgain` stands for both reads, the types and the saved report. In the choices `name` is
  // compared and stored, and `value` is the text shown.
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.form}>
      <LoadAgain lookUps={[lookUp, reading]} />
      <View role="radiogroup" aria-label="异常类型" style={styles.types}>
        {types.map(({ name, value }) => (
          <View key={name} style={styles.cell}>
            <Pressable
              role="radio"
              aria-label={value}
              aria-checked={name === feedbackType}
              onPress={() => edit({ feedbackType: name })}
              style={[styles.tile, name === feedbackType && styles.chosen]}
            >
              <Text style={[styles.typeText, name === feedbackType && styles.chosenText]}>{value}</Text>
            </Pressable>
          </View>
        ))}
      </View>
      <Text style={styles.label}>反馈描述：</Text>
      <TulvTextarea
        aria-label="反馈描述"
        placeholder="请详细描述异常情况"
        maxLength={300}
        value={problemDesc}
        onChangeText={(text) => edit({ problemDesc: text })}
        containerStyle={styles.description}
      />
      <QelButton freezeTime={1} loading={sending} onPress={confirm}>
        确认
      </QelButton>
    </ScrollView>
  );
}

/**
 * Three cells of 33.33% fill a row. The negative margin takes back the 4 of padding around the
 * outer tiles, so their edges line up with the fields below.
 */
const styles = StyleSheet.create({
  form: { paddingHorizontal: 30, paddingBottom: 20, gap: 14 },
  types: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: -4 },
  cell: { width: '33.33%', padding: 4 },
  tile: {
    flexGrow: 1,
    minHeight: 40,
    padding: 4,
    justifyContent: 'center',
    borderRadius: 4,
    backgroundColor: '#F2F3F5',
  },
  chosen: { backgroundColor: '#0600F1' },
  typeText: { textAlign: 'center', fontSize: size.minor },
  chosenText: { color: color.font.textInBg },
  label: { fontWeight: 'bold' },
  description: { height: 160, paddingHorizontal: 10, borderWidth: 1, borderRadius: 4, borderColor: '#E5E5E5' },
});
