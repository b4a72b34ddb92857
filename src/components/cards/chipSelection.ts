export interface Chip {
  label: string;
  value: string | number;
  selected?: boolean;
}

export interface ChipSection {
  /** `value` is the name under which the holder files this section's selection. */
  section?: { title: string; value: string };
  items?: Chip[];
  /** False allows one choice only. */
  muilt?: boolean;
}

export interface SelectedSection {
  section: ChipSection['section'];
  items: Chip[];
}

/** The sections after a press on one chip. They are copies, since holders keep theirs in the frozen store. */
export function pressChip(options: readonly ChipSection[], sectionIndex: number, chipIndex: number): ChipSection[] {
  return options.map((option, index) => {
    if (index !== sectionIndex) return option;
    const items = option.items?.map((chip, position) => {
      if (option.muilt === false) return { ...chip, selected: position === chipIndex };
      return position === chipIndex ? { ...chip, selected: !chip.selected } : chip;
    });
    return { ...option, items };
  });
}

export function selectedSections(options: readonly ChipSection[]): SelectedSection[] {
  return options
    .map(({ section, items = [] }) => ({ section, items: items.filter((chip) => chip.selected) }))
    .filter(({ items }) => items.length > 0);
}
