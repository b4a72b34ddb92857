import type { ControllerRenderProps } from 'react-hook-form';

/** What ties a widget to its field in the form state. */
export interface FieldBinding {
  /** The form state is untyped: the descriptor's `type` says what this is. */
  value: ControllerRenderProps['value'];
  isView: boolean;
  accessibilityLabel: string | undefined;
  write: (value: unknown) => void;
  validate: () => void;
  /** Tells the screen's `onItemChange`. */
  report: (value: unknown, handoverType?: string) => void;
}

/** The usual steps after a pick. Writing comes first, so that the rules judge the new value. */
export const commit = (field: FieldBinding) => (value: unknown) => {
  field.write(value);
  field.validate();
  field.report(value);
};
