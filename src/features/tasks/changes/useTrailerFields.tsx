/*
 * Joins two sources of recognised trailer numbers: QR results live in this hook's state by slot
 * name, photo results in `globalModel` by `saveKey`. `readingsOf` pairs them for a slot, and
 * `fieldOf` builds the search field with both recognition buttons beside it. A recognised number
 * goes back into the form through `fill`.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDebounced } from '@/core/hooks/useDebounced';
import { useEvent } from '@/core/hooks/useEvent';
import { basicData } from '@/core/models/basicData';
import { globalModel } from '@/core/models/global';
import { recognitionEntry } from '@/core/recognition';
import { useLoading, useModel } from '@/core/store/hooks';
import type { SearchBarField } from '@/forms/FormFieldItem';
import { ChassisNumRecognition, type QrRecognitionResult } from '@/forms/widgets/plate/ChassisNumRecognition';
import { OcrButton } from '@/forms/widgets/plate/OcrButton';
import { isUnlocked, type Readings, type TrailerSlot } from './rules';

/** Form fields whose trailer is read from its plate or its QR code, and searched for only when that fails. */
export function useTrailerFields(fill: (name: string, trailerNo: string) => void) {
  const [qrResults, setQrResults] = useState<Partial<Record<string, QrRecognitionResult>>>({});
  const ocrResults = useModel(globalModel, (state) => state.recognitionResult);
  const options = useModel(basicData, (state) => state.trailerList);
  const loading = useLoading(basicData, 'selectTrailerId');
  const search = useDebounced((id: string) => basicData.selectTrailerId({ id }));

  // Photo results are shared state that outlives the form, so they are reset on unmount; otherwise
  // the next form could start with this one's reading.
  useEffect(() => () => globalModel.resetState('recognitionResult'), []);

  const readingsOf = ({ name, saveKey }: TrailerSlot): Readings => ({
    qr: qrResults[name],
    ocr: recognitionEntry(ocrResults, saveKey),
  });

  const fieldOf = <Name extends string>(slot: TrailerSlot<Name>): SearchBarField & { name: Name } => ({
    type: 'searchBar',
    name: slot.name,
    label: slot.label,
    initValue: slot.current,
    disabled: !isUnlocked(readingsOf(slot)),
    options,
    loading,
    // Focus searches with an empty text, so the options don't wait for typing.
    onFocus: () => search(''),
    onChangeText: search,
    extra: (
      <RecognitionButtons
        {...readingsOf(slot)}
        saveKey={slot.saveKey}
        onQrChange={(qr) => setQrResults((held) => ({ ...held, [slot.name]: qr }))}
        onNumber={(trailerNo) => fill(slot.name, trailerNo)}
      />
    ),
  });

  return { fieldOf, readingsOf };
}

interface ButtonsProps extends Readings {
  saveKey?: string;
  onQrChange: (qr: QrRecognitionResult | undefined) => void;
  onNumber: (trailerNo: string) => void;
}

function RecognitionButtons({ qr, ocr, saveKey, onQrChange, onNumber }: ButtonsProps) {
  // `onNumber` is a new closure on each render. As a dependency it would rerun the effect every
  // time and write a photo's number over one picked by hand.
  const report = useEvent(onNumber);
  useEffect(() => {
    // The scan goes before the photo, the same order in which `recognisedChange` chooses what to
    // send.
    const trailerNo = qr?.carChangeAfter ?? ocr?.carChangeAfter;
    if (trailerNo) report(trailerNo);
  }, [qr, ocr, report]);

  // Opening the photo button drops the slot's QR result, which would otherwise keep hiding the new
  // photo's number.
  return (
    <View style={styles.buttons}>
      <OcrButton saveKey={saveKey} onOpen={() => onQrChange(undefined)} />
      <ChassisNumRecognition carType="HANGING" onRecognitionResult={onQrChange} />
    </View>
  );
}

const styles = StyleSheet.create({ buttons: { flexDirection: 'row', gap: 6 } });
