/*
 * Draws sections of chips under their headings and reports presses without holding the selection
 * itself. A press runs through pressChip, which builds the next sections, and selectedSections,
 * which reduces those to the sections with a chosen chip; `onChange` gets both. A chip changes its
 * look only when the holder passes the new options back in.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '../Text';
import { TouchableOpacityEm } from '../TouchableOpacityEm';
import { color, fontSize, size, themeVars } from '../theme';
import { type ChipSection, pressChip, type SelectedSection, selectedSections } from './chipSelection';

interface Props {
  options?: readonly ChipSection[];
  /** The holder hands the new `options` back; the component keeps nothing. */
  onChange?: (options: ChipSection[], selected: SelectedSection[]) => void;
  /** Despite its name, the space left and right of a chip's label. */
  itemsPaddingVertical?: number;
}

export function MultiSelectWithSections({ options = [], onChange, itemsPaddingVertical = 5 }: Props) {
  function press(sectionIndex: number, chipIndex: number) {
    // With `muilt` false the pressed chip is selected and its neighbours are cleared, so pressing
    // the chosen chip again leaves it chosen. Otherwise the press toggles that chip alone. With a
    // selected out of a and b, pressing b gives b in the first case, and a and b in the second.
    const next = pressChip(options, sectionIndex, chipIndex);
    onChange?.(next, selectedSections(next));
  }

  return (
    <View>
      {options.map(({ section, items, muilt }, sectionIndex) => (
        <View key={section?.value ?? sectionIndex}>
          <Text style={styles.heading}>{section?.title}</Text>
          <View style={styles.chips}>
            {items?.map(({ label, value, selected = false }, chipIndex) => (
              <TouchableOpacityEm
                key={value || label}
                role={muilt === false ? 'radio' : 'checkbox'}
                aria-label={label}
                aria-checked={selected}
                onPress={() => press(sectionIndex, chipIndex)}
                style={[styles.chip, { paddingHorizontal: itemsPaddingVertical }, selected && styles.selectedChip]}
              >
                <Text style={[styles.label, selected && styles.selectedLabel]}>{label}</Text>
              </TouchableOpacityEm>
            ))}
          </View>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  heading: {
    paddingVertical: 10,
    borderBottomWidth: size.hairlineWidth,
    borderColor: themeVars.gray,
    fontWeight: 'bold',
    color: color.navy,
  },
  chips: { flexDirection: 'row', flexWrap: 'wrap' },
  chip: { margin: 8, paddingVertical: 6, borderRadius: 18 },
  selectedChip: { backgroundColor: color.navy },
  label: { fontSize: fontSize.common, color: '#666666' },
  selectedLabel: { color: color.font.textInBg },
});
