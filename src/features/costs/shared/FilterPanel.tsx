import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { ChipSection } from '@/components/cards/chipSelection';
import { MultiSelectWithSections } from '@/components/cards/MultiSelectWithSections';
import { windowHeight } from '@/components/dimensions';
import { QelButton } from '@/components/QelButton';
import { ScrollView } from '@/components/ScrollView';
import { TulvModal } from '@/components/TulvModal';
import { choiceOf, type FilterChoice, withChoice } from './filterSections';

interface Props {
  visible: boolean;
  filterOptions: readonly ChipSection[];
  /** The chips that are lit at first. */
  initialChoice: FilterChoice;
  /** Chips that are tapped narrow nothing until this hands them over. */
  onQuery: (choice: FilterChoice) => void;
  onDismiss: () => void;
}

/** The chips that narrow a list. It covers its holder: put it after the list. */
export function FilterPanel({ visible, filterOptions, initialChoice, onQuery, onDismiss }: Props) {
  const [choice, setChoice] = useState(initialChoice);
  return (
    <TulvModal visible={visible} onDismiss={onDismiss}>
      <ScrollView style={styles.chips}>
        <MultiSelectWithSections
          options={withChoice(filterOptions, choice)}
          onChange={(sections) => setChoice(choiceOf(sections))}
        />
      </ScrollView>
      <QelButton type="primary" freezeTime={1} style={styles.button} onPress={() => onQuery(choice)}>
        查询
      </QelButton>
    </TulvModal>
  );
}

const styles = StyleSheet.create({
  chips: { paddingHorizontal: 16, maxHeight: windowHeight * 0.6 },
  button: { width: '100%', marginTop: 12 },
});
