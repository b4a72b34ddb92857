import { widgets } from './registry';
import { XForm, type XFormProps } from './XForm';

/** The schema form with the app's widgets. A widget that the screen passes replaces its namesake. */
export function FR<Values extends object>(props: XFormProps<Values>) {
  return <XForm {...props} widgets={{ ...widgets, ...props.widgets }} />;
}

export { FR as TulvForm };
