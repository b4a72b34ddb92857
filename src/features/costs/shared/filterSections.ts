import { type Chip, type ChipSection, selectedSections } from '@/components/cards/chipSelection';
import type { EnumGroups } from '@/core/enums';
import { enumToOptions } from '@/core/helpers/options';

/** The chosen values by the key of their section. A section without a choice is left out. */
export type FilterChoice = Partial<Record<string, readonly Chip['value'][]>>;

export const chipSection = (title: string, key: string, items: Chip[]): ChipSection => ({
  section: { title, value: key },
  items,
});

export const enumSection = (title: string, key: string, groups: EnumGroups, code: number) =>
  chipSection(title, key, enumToOptions(groups, code));

/** The two sections that cost reports and daily claims have in common. */
export const statusSections = (groups: EnumGroups): [payment: ChipSection, audit: ChipSection] => [
  enumSection('付款状态', 'payStatusList', groups, 86100),
  enumSection('审核状态', 'auditStatusList', groups, 40200),
];

export const choiceOf = (sections: readonly ChipSection[]): FilterChoice =>
  Object.fromEntries(
    selectedSections(sections).map(({ section, items }) => [section?.value, items.map(({ value }) => value)]),
  );

export const withChoice = (sections: readonly ChipSection[], choice: FilterChoice): ChipSection[] =>
  sections.map((option) => {
    const chosen = choice[option.section?.value ?? ''] ?? [];
    return { ...option, items: option.items?.map((chip) => ({ ...chip, selected: chosen.includes(chip.value) })) };
  });
