/*
 * Draws a radio group and, under it, sub-fields built from descriptors, all kept in one flat
 * record. The choice sits under `value` and each sub-field under its own name, so every edit
 * reports a new record made from the current one. Moving to a choice that reveals nothing reports
 * that choice alone, which drops the sub-field values. The photo limit can follow the choice
 * itself.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { isSameIdList } from '@/media/finishedFileIds';
import { NewMultiUpload, type NewMultiUploadProps } from '@/media/photo/NewMultiUpload';
import { CheckBoxGroup, RadioGroup } from './ChoiceGroups';
import type { OptionValue, SelectOption } from './options';
import { TulvTextarea, type TulvTextareaProps } from './TulvTextarea';

/** The chosen option's `value`, beside the value of each sub-field under its name. */
export interface SwitchRadioValue {
  value?: OptionValue;
  [subField: string]: OptionValue | OptionValue[] | undefined;
}

type PhotoProps = Omit<NewMultiUploadProps, 'value' | 'onChange'>;

/**
 * The name is both the key in the record and the React key. It must be unique among the children
 * and must not be `value`, which would overwrite the choice.
 */
export type SwitchRadioChild = { name: string; label?: string } & (
  | ({ type: 'muilityUpload' } & PhotoProps)
  | ({ type: 'textarea' } & Pick<TulvTextareaProps, 'placeholder' | 'maxLength' | 'containerStyle'>)
  | { type: 'checkbox'; options: readonly SelectOption[] }
);

export interface SwitchRadioSettings {
  options: readonly SelectOption[];
  /** The choice that reveals the sub-fields. */
  showRadio?: OptionValue;
  /** A second such choice. "2" makes the choice a count, which also limits the photos. */
  showRadio2?: OptionValue;
  /** Shows the sub-fields whatever is chosen. */
  needUploadPhoto?: boolean;
  /** Descriptors, not elements. */
  children?: readonly SwitchRadioChild[];
  disabled?: boolean;
}

interface SwitchRadioProps extends SwitchRadioSettings {
  value?: SwitchRadioValue | '' | null;
  onChange: (value: SwitchRadioValue) => void;
  accessibilityLabel?: string;
}

/** A radio group in which some choices reveal photos, a remark or check boxes. */
export function SwitchRadio(props: SwitchRadioProps) {
  const { options, onChange, disabled, showRadio, showRadio2, needUploadPhoto, children = [] } = props;
  // An empty string, null or an absent value all start as an empty record, with no choice made.
  const record = props.value || {};
  // Without the first test, an unset `showRadio` would equal an unset choice and reveal the
  // sub-fields before anything is chosen.
  const reveals = (choice?: OptionValue) => choice !== undefined && (choice === showRadio || choice === showRadio2);
  const change = (name: string, value: OptionValue | OptionValue[]) => onChange({ ...record, [name]: value });

  // Used only when `showRadio2` is the string "2". A choice of "3" allows 3 photos. A choice of
  // "0" or one that is not a number allows none, or one with `needUploadPhoto`.
  const photoLimit = (held: number) => {
    // No photo can be added before a count is chosen.
    if (record.value === undefined) return held;
    return Number(record.value) || (needUploadPhoto ? 1 : 0);
  };

  const renderSubField = (child: SwitchRadioChild) => {
    const held = record[child.name];
    switch (child.type) {
      case 'muilityUpload': {
        const photos = Array.isArray(held) ? held.map(String) : [];
        // The descriptor is spread after `disabled`, so its own `disabled` wins, but before the
        // value, limit and `onChange`, which it cannot replace.
        return (
          <NewMultiUpload
            disabled={disabled}
            {...child}
            value={photos}
            limit={showRadio2 === '2' ? photoLimit(photos.length) : child.limit}
            onChange={(fileIds) => {
              // The control echoes its value, which must not pass for an answer.
              if (!isSameIdList(fileIds, photos)) change(child.name, fileIds);
            }}
          />
        );
      }
      case 'textarea':
        return (
          <TulvTextarea
            aria-label={child.label ?? '备注'}
            value={String(held ?? '')}
            disabled={disabled}
            placeholder={child.placeholder ?? '备注'}
            maxLength={child.maxLength}
            containerStyle={[styles.remark, child.containerStyle]}
            onChangeText={(text) => change(child.name, text)}
          />
        );
      case 'checkbox':
        return (
          <>
            {child.label ? <Text style={styles.label}>{child.label}</Text> : null}
            <CheckBoxGroup
              options={child.options}
              value={held}
              accessibilityLabel={child.label}
              disabled={disabled}
              onChange={(checked) => change(child.name, checked)}
            />
          </>
        );
    }
  };

  // The group hands over the new choice before the record holds it, so `reveals` is asked about
  // that new choice when deciding whether to keep the sub-fields, and about the recorded one when
  // drawing them.
  return (
    <View style={styles.group}>
      <RadioGroup
        options={options}
        value={record.value}
        accessibilityLabel={props.accessibilityLabel}
        disabled={disabled}
        onChange={(value) => onChange(reveals(value) ? { ...record, value } : { value })}
      />
      {needUploadPhoto || reveals(record.value)
        ? children.map((child) => (
            <View key={child.name} style={styles.subField}>
              {renderSubField(child)}
            </View>
          ))
        : null}
    </View>
  );
}

const styles = StyleSheet.create({
  group: { paddingVertical: 4 },
  subField: { marginTop: 10 },
  remark: { height: 60 },
  label: { color: '#797979' },
});
