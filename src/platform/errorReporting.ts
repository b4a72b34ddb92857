import type { ComponentType } from 'react';
import { errorReportingOptions } from './errorReportingOptions';

/** Starts error reporting and wraps the root in it. Without `SENTRY_DSN` the client is not even loaded. */
export function withErrorReporting<Props extends Record<string, unknown>>(
  Root: ComponentType<Props>,
): ComponentType<Props> {
  if (!errorReportingOptions.dsn) return Root;
  const Sentry: typeof import('@sentry/react-native') = require('@sentry/react-native');
  Sentry.init(errorReportingOptions);
  return Sentry.wrap(Root);
}
