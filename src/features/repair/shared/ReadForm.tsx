import type { ComponentProps } from 'react';
import { TulvForm } from '@/forms/schema/TulvForm';
import { useXForm } from '@/forms/schema/useXForm';

type Props = Pick<ComponentProps<typeof TulvForm>, 'schema' | 'readOnly' | 'readOnlyVerticalLayout'> & {
  values: Record<string, unknown>;
};

function FilledForm({ values, ...props }: Props) {
  return <TulvForm {...props} form={useXForm(() => values)} />;
}

/** A form that only shows. Other values give a fresh one, so no photo of the former record can linger. */
export function ReadForm(props: Props) {
  return <FilledForm key={JSON.stringify(props.values)} {...props} />;
}
