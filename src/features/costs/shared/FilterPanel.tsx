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
  /** Decides which chips are lit, so that the panel never shows other than what is asked for. */
  queryData: FilterChoice;
  onChange: (queryData: FilterChoice) => void;
  onQuery: () => void;
  onDismiss: () => void;
}

/** The chips that narrow a list. It covers its holder: put it after the list. */
export function FilterPanel({ visible, filterOptions, queryData, onChange, onQuery, onDismiss }: Props) {
  return (
    <TulvModal visible={visible} onDismiss={onDismiss}>
      <ScrollView style={styles.chips}>
        <MultiSelectWithSections
          options={withChoice(filterOptions, queryData)}
          onChange={(sections) => onChange(choiceOf(sections))}
        />
      </ScrollView>
      <QelButton type="primary" freezeTime={1} style={styles.button} onPress={onQuery}>
        查询
      </QelButton>
    </TulvModal>
  );
}

const styles = StyleSheet.create({
  chips: { paddingHorizontal: 16, maxHeight: windowHeight * 0.6 },
  button: { width: '100%', marginTop: 12 },
});
