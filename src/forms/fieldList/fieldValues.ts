import type { FormFieldItem, PhotoSectionField } from '../FormFieldItem';

export const isPhotoSection = (item: FormFieldItem): item is PhotoSectionField =>
  item.type === 'upload' && item.mode === 'multi';

/** False values count as no value, except 0, which is a count like any other. */
export const hasValue = (value: unknown) => Boolean(value) || value === 0;

export const initialValue = ({ initValue }: FormFieldItem): unknown => (hasValue(initValue) ? initValue : '');

/** The field's name for a screen reader. */
export const spokenName = ({ label, placeholder }: FormFieldItem) =>
  typeof label === 'string' && label ? label : placeholder;
