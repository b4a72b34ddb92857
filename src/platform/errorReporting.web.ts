import type { ComponentType } from 'react';
import { errorReportingOptions } from './errorReportingOptions';

/** The client is large, so it is fetched beside the app; it hears of errors through the window. */
export function withErrorReporting<Props>(Root: ComponentType<Props>): ComponentType<Props> {
  if (errorReportingOptions.dsn) void import('@sentry/react-native').then(({ init }) => init(errorReportingOptions));
  return Root;
}
