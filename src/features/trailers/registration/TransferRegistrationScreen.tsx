/*
 * Draws the registration form: the plate, then a number and a photo field for each side of the
 * move. The state lives in useRegistration; this screen turns it into field rules, locks and
 * messages, and reports back what scanning, searching and photographing have found. The form
 * appears only once the saved draft has been read, so that it can be filled from it. Pressing save
 * or submit first changes the mode, which redraws the rules, and the hook sends afterwards.
 */
import { StyleSheet, View } from 'react-native';
import { HeaderLink } from '@/components/HeaderLink';
import { LoadAgain } from '@/components/LoadAgain';
import { ScreenRoot } from '@/components/ScreenRoot';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import { useDebounced } from '@/core/hooks/useDebounced';
import { basicData } from '@/core/models/basicData';
import type { ScreenProps } from '@/core/navigation/types';
import { useModel } from '@/core/store/hooks';
import type { FormFieldItem } from '@/forms/FormFieldItem';
import { QuickForm } from '@/forms/QuickForm';
import { ChassisNumRecognition } from '@/forms/widgets/plate/ChassisNumRecognition';
import { OcrButton } from '@/forms/widgets/plate/OcrButton';
import { NUMBER_FIELD, PHOTOS_PER_SIDE, photoRules, SIDE_TITLE, SIDES } from './rules';
import type { RegistrationValues, Side } from './types';
import { useRegistration } from './useRegistration';

/**
 * The names of the `basicData` effects, used to index the model directly.
 */
type Search = 'selectByCarLike' | 'selectTrailerId';

const PHOTO_SIZE = { width: 62, height: 62 };
// Said outright, since the form keeps a rule that is merely left out.
const NO_RULES = { required: false };

export default function TransferRegistrationScreen({ navigation }: ScreenProps<'TransferRegistration'>) {
  const { form, draft, isLoaded, loading, visit, mode, note, takeNumber, gaveUpRecognition, send, clear } =
    useRegistration();
  const options = useModel(basicData, ({ carIdList, trailerList }) => ({ carIdList, trailerList }));

  const search = useDebounced((effect: Search, id: string) => void basicData[effect]({ id }));
  // Both trailer fields offer the same `trailerList`, so gaining focus searches afresh with an
  // empty id instead of leaving the results of the other field's text.
  const searching = (effect: Search) => ({
    onFocus: () => search(effect, ''),
    onChangeText: (text: string) => search(effect, text),
  });

  // Position 0 is labelled 车挂号1 and position 1 车挂号2, following the order of SIDES.
  function sideFields(side: Side, position: number): FormFieldItem<RegistrationValues>[] {
    // The side before the move is required in both modes, the one after it only for submitting.
    // Until the first press `mode` is undefined, so the second side starts as optional.
    const isRequired = side === 'before' || mode === 'submit';
    // After many failed recognitions the search opens even for a locked number, and the message
    // asks to choose instead of to scan.
    const gaveUp = gaveUpRecognition(side);
    return [
      {
        type: 'searchBar',
        name: NUMBER_FIELD[side],
        label: `车挂号${position + 1}`,
        options: options.trailerList,
        disabled: Boolean(visit[side].locked) && !gaveUp,
        rules: isRequired ? { required: gaveUp ? '请选择车挂号' : '请扫瞄车挂号' } : NO_RULES,
        ...searching('selectTrailerId'),
        // Picking from the search replaces an earlier OCR or QR_CODE as the way the number was
        // entered.
        onSelected: () => note(side, { kind: 'MANUAL_WRITE' }),
        extra: (
          <View style={styles.recognisers}>
            <OcrButton saveKey={NUMBER_FIELD[side]} />
            <ChassisNumRecognition
              carType="HANGING"
              onRecognitionResult={(result) => {
                // A successful scan fills the field and locks it. A failed one keeps the number
                // and its kind but lifts the lock, so the number can be searched for again.
                if (result.success) takeNumber(side, result.carChangeAfter, 'QR_CODE');
                note(side, { locked: result.success });
              }}
            />
          </View>
        ),
      },
      {
        type: 'muilityUpload',
        name: `${side}Image`,
        label: `${SIDE_TITLE[side]}图片`,
        contentStyle: styles.photoRow,
        placeholder: `请上传${SIDE_TITLE[side]}图片`,
        title: <Text style={styles.tips}>正面/左侧/右侧</Text>,
        limit: PHOTOS_PER_SIDE,
        onlyCamera: true,
        uploadNeedMark: true,
        uploadSize: PHOTO_SIZE,
        rules: isRequired ? photoRules(side) : NO_RULES,
        onValueChange(_, photoReport) {
          // A change without a report keeps the time and place of the photo before it.
          if (photoReport) note(side, { photoReport });
        },
      },
    ];
  }

  const plateField: FormFieldItem<RegistrationValues> = {
    type: 'searchBar',
    name: 'carId',
    label: '车牌号',
    options: options.carIdList,
    rules: { required: '请选择车牌号' },
    ...searching('selectByCarLike'),
  };

  const recordsLink = (
    <HeaderLink label="挪挂记录" style={styles.link} onPress={() => navigation.navigate('TransferRecords')} />
  );

  // The buttons pass on just the mode, since validating at once would still use the rules of the
  // previous one. The form stays unmounted until the draft is loaded.
  return (
    <ScreenRoot title="挪挂登记" headerRight={recordsLink} loading={loading}>
      <LoadAgain lookUps={[draft]} />
      {isLoaded ? (
        <QuickForm
          ref={form}
          layout="horizontal"
          data={[plateField, ...SIDES.flatMap(sideFields)]}
          buttons={[
            { label: '暂存', type: 'primary', onPress: () => send('save') },
            { label: '清除', type: 'primary', onPress: () => clear() },
            { label: '提交', type: 'primary', onPress: () => send('submit') },
          ]}
        />
      ) : null}
    </ScreenRoot>
  );
}

const styles = StyleSheet.create({
  link: { color: color.font.textLink },
  recognisers: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  photoRow: { gap: 6 },
  tips: { fontSize: size.tips, color: color.font.textTips },
});
