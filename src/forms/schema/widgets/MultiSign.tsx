/*
 * Connects the signature widget to the form, passing the entry's settings through.
 */
import { type MultiSignSettings, MultiSign as Signatures } from '../../widgets/signature/MultiSign';
import type { Signature } from '../../widgets/signature/signatures';
import type { XFormWidgetProps } from '../types';
import { settingsOf } from './widgetBasics';

export function MultiSign(props: XFormWidgetProps<Signature[]> & MultiSignSettings) {
  const { value, onChange, readOnly, disabled } = props;
  // The named props follow the spread and so win over equal names in it. Read-only is handed on as
  // disabled.
  return <Signatures {...settingsOf(props)} value={value} onChange={onChange} disabled={disabled || readOnly} />;
}
