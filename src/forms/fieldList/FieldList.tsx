import type { ReactNode } from 'react';
import type {
  Control,
  FieldErrors,
  FieldValues,
  Path,
  PathValue,
  UseFormSetValue,
  UseFormTrigger,
} from 'react-hook-form';
import { UploadBoundary } from '@/core/send/UploadBoundary';
import type { FormFieldItem } from '../FormFieldItem';
import { uploadsOf } from '../useForm';
import { FieldListContext, type FieldListState } from './FieldListContext';
import { FieldRow } from './FieldRow';
import { isPhotoSection } from './fieldValues';
import { MultiPhotoSection } from './MultiPhotoSection';
import { SinglePhotoBlock } from './SinglePhotoBlock';

/** The form state that the fields live in, as `useForm` gives it. */
export interface FormBinding<Values extends FieldValues> {
  control: Control<Values>;
  errors: FieldErrors<Values>;
  trigger: UseFormTrigger<Values>;
  /** Needed by multi-photo sections only. */
  setValue?: UseFormSetValue<Values>;
}

export interface FieldListProps<Values extends FieldValues> extends FormBinding<Values> {
  datas: readonly FormFieldItem<NoInfer<Values>>[];
  layout?: 'horizontal' | 'vertical';
  /** Whether the multi-photo sections stand above or below the single photos. */
  multiUploadPlacement?: 'top' | 'bottom';
  topExtra?: ReactNode;
  bottomExtra?: ReactNode;
  onItemChange?(name: string, value: unknown, handoverType?: string): void;
}

interface Variant {
  isView?: boolean;
  isLegacy?: boolean;
  uploadContainerTitle?: string;
}

const getMultiUploadList = (datas: readonly FormFieldItem[]) =>
  datas
    .filter(isPhotoSection)
    .filter((item) => !item.hide && item.limit > 0)
    .map((item) => <MultiPhotoSection key={item.name} item={item} />);

/** The one renderer behind `Forms` and `LegacyForms`: the rows, then the photos that are gathered apart. */
export function FieldList<Values extends FieldValues>({
  datas,
  control,
  errors,
  trigger,
  setValue,
  onItemChange,
  layout,
  multiUploadPlacement = 'bottom',
  topExtra,
  bottomExtra,
  isView = false,
  isLegacy = false,
  uploadContainerTitle = '照片',
}: FieldListProps<Values> & Variant) {
  // Descriptors name their fields at run time, so from here on the form state is a plain record.
  const state: FieldListState = {
    control: control as Control,
    errors,
    trigger: (name) => trigger(name as Path<Values>),
    setValue: (name, fileId) => setValue?.(name as Path<Values>, fileId as PathValue<Values, Path<Values>>),
    onItemChange,
    isView,
    isReadOnly: isView || datas.every(({ disabled, hide }) => disabled || hide),
    isLegacy,
    isVertical: layout === 'vertical' && !isView,
  };

  const rows = datas.filter((item) => item.type !== 'upload' && !item.hide);
  const tiles = datas.filter((item) => item.type === 'upload').filter((item) => item.mode !== 'multi');
  const sections = getMultiUploadList(datas);

  return (
    <FieldListContext value={state}>
      <UploadBoundary scope={uploadsOf(control)}>
        {topExtra}
        {rows.map((item) => (
          <FieldRow key={item.name} item={item} />
        ))}
        {multiUploadPlacement === 'top' ? sections : null}
        <SinglePhotoBlock title={uploadContainerTitle} items={tiles} />
        {multiUploadPlacement === 'bottom' ? sections : null}
        {bottomExtra}
      </UploadBoundary>
    </FieldListContext>
  );
}
