import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useEvent } from '@/core/hooks/useEvent';
import { globalModel } from '@/core/models/global';
import { recognitionEntry } from '@/core/recognition';
import type { CarType } from '@/core/scanPage';
import { useModel } from '@/core/store/hooks';
import { PickerRow } from '../PickerRow';
import { Suffix } from '../Suffix';
import { type Picks, picksText } from '../search/picks';
import { RemoteSearchLayer, type RemoteSearchProps, type RemoteSearchSettings } from '../search/RemoteSearchLayer';
import { ChassisNumRecognition } from './ChassisNumRecognition';
import { OcrButton } from './OcrButton';

export interface PlateSearchSettings extends RemoteSearchSettings {
  placeholder?: string;
  /** Replaces `placeholder` while the field cannot be opened. */
  disablePlaceholder?: string;
  showClear?: boolean;
  hideValueContent?: boolean;
  /** Draws in place of the right-hand controls. */
  extra?: () => ReactNode;
  disabled?: boolean;
  isView?: boolean;
  /** The number is read from the vehicle; searching opens only after that has failed. */
  scanCarId?: boolean;
  /** Where plate recognition leaves this field's result. Required with `scanCarId`. */
  recognitionKey?: string;
  /** Offers plate recognition beside the QR scanner. */
  ocr?: boolean;
  carType?: CarType;
}

interface Props extends PlateSearchSettings, RemoteSearchProps {
  onChange: (value: Picks | null | undefined) => void;
  readOnly?: boolean;
  accessibilityLabel?: string;
}

/** A field filled from a search on the server or, for a vehicle, by reading its plate or QR code. */
export function PlateSearchBar(props: Props) {
  const { value, onChange, readOnly, isView, extra, scanCarId, recognitionKey, ocr = true } = props;
  const [isOpen, setOpen] = useState(false);
  const [hasGivenUp, setGivenUp] = useState(false);
  const isDisabled = props.disabled || (scanCarId && !hasGivenUp);
  const text = picksText(value);
  const canClear = props.showClear && text !== '' && !readOnly;

  const takeReading = (plate: string | undefined, givesUp: boolean) => {
    if (plate && !givesUp && !readOnly) onChange(plate);
    setGivenUp(givesUp);
  };

  function renderTrailing() {
    if (extra) return <Suffix>{extra()}</Suffix>;
    if (canClear) return undefined;
    if (!scanCarId || readOnly) return isView || readOnly ? null : undefined;
    return (
      <View style={styles.readers}>
        {ocr ? <OcrButton saveKey={recognitionKey} /> : null}
        <ChassisNumRecognition
          carType={props.carType}
          onRecognitionResult={({ success, carChangeAfter }) => takeReading(carChangeAfter, !success)}
        />
      </View>
    );
  }

  return (
    <>
      <PickerRow
        text={text}
        placeholder={isDisabled ? props.disablePlaceholder : props.placeholder}
        accessibilityLabel={props.accessibilityLabel}
        hideText={props.hideValueContent}
        disabled={isDisabled || readOnly}
        minHeight={isView ? 0 : 48}
        trailing={renderTrailing()}
        onClear={canClear ? () => onChange(null) : undefined}
        onPress={() => setOpen(true)}
      />
      {scanCarId ? <RecognitionListener recognitionKey={recognitionKey} onReading={takeReading} /> : null}
      {isOpen ? (
        <RemoteSearchLayer
          {...props}
          onCancel={() => setOpen(false)}
          onConfirm={(picks) => {
            onChange(picks);
            setOpen(false);
          }}
        />
      ) : null}
    </>
  );
}

interface ListenerProps {
  recognitionKey?: string;
  onReading: (plate: string | undefined, givesUp: boolean) => void;
}

function RecognitionListener({ recognitionKey, onReading }: ListenerProps) {
  const result = useModel(globalModel, (state) => state.recognitionResult);
  const entry = recognitionKey ? recognitionEntry(result, recognitionKey) : undefined;
  const report = useEvent(onReading);

  // Only this field's entry counts: another field's reading must not undo what was picked here since.
  useEffect(() => report(entry?.carChangeAfter, Boolean(entry?.isManyFailures)), [entry, report]);
  useEffect(() => {
    if (!recognitionKey) console.error('启用‘扫码或识别车牌’功能，recognitionKey 为必传字段');
  }, [recognitionKey]);
  return null;
}

const styles = StyleSheet.create({ readers: { flexDirection: 'row', gap: 8 } });
