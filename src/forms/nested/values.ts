/*
 * Pure helpers for lists of yes/no options and for telling whether a rectification has content;
 * the list helpers return new arrays.
 */
import { WHETHER_NO, WHETHER_YES } from '@/core/enums';
import type { ChoiceOption, Rectification } from './types';

export const isChosen = (option: ChoiceOption) => option.selectedCurrent?.key === WHETHER_YES.key;

const marked = (option: ChoiceOption, chosen: boolean) => ({
  ...option,
  selectedCurrent: chosen ? WHETHER_YES : WHETHER_NO,
});

/**
 * An index outside the list, such as -1, leaves all options at no.
 */
export const chooseOnly = (options: readonly ChoiceOption[], pressed: number) =>
  options.map((option, index) => marked(option, index === pressed));

/**
 * Options other than the pressed one are passed on as the same objects.
 */
export const toggle = (options: readonly ChoiceOption[], pressed: number) =>
  options.map((option, index) => (index === pressed ? marked(option, !isChosen(option)) : option));

/** Whether a rectification holds a text or a photo. An empty photo list is no content. */
export const hasContent = (value: Rectification | null | undefined) =>
  Object.values(value ?? {}).some((part) => (Array.isArray(part) ? part.length > 0 : Boolean(part)));
