/*
 * Splits an entry's mixed options into objects and plain strings; options that are not a list
 * count as none.
 */
import type { ResolvedEntry, XFormOption } from '../types';

const listOf = ({ options }: ResolvedEntry): readonly (XFormOption | string)[] =>
  Array.isArray(options) ? options : [];

export const optionsOf = (entry: ResolvedEntry) => listOf(entry).filter((option) => typeof option !== 'string');

export const segmentsOf = (entry: ResolvedEntry) => listOf(entry).filter((option) => typeof option === 'string');
