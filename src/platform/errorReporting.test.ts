/*
 * Checks when error reporting starts and what its reports may contain. The first half expects the
 * root back untouched while there is no address. The second sets one on the shared options, then
 * takes the two hooks from the `init` call and runs them on samples.
 */
import * as Sentry from '@sentry/react-native';
import { withErrorReporting } from './errorReporting';
import { errorReportingOptions } from './errorReportingOptions';

const Root = () => null;
/**
 * Jest moves the mock above this line and lets its factory name outer variables only if they begin
 * with `mock`.
 */
const mockWrapped = () => null;
jest.mock('@sentry/react-native', () => ({ init: jest.fn(), wrap: () => mockWrapped }));

test('nothing is reported without an address; with one, reports leave without their secrets', () => {
  expect(withErrorReporting(Root)).toBe(Root);
  expect(Sentry.init).not.toHaveBeenCalled();

  errorReportingOptions.dsn = 'https://key@reports.example/1';
  expect(withErrorReporting(Root)).toBe(mockWrapped);
  const { dsn, beforeSend, beforeBreadcrumb } = jest.mocked(Sentry.init).mock.lastCall?.[0] ?? {};
  expect(dsn).toBe('https://key@reports.example/1');

  // Refers to itself, so `JSON.stringify` below would throw if a hook left it in a breadcrumb.
  const circular: Record<string, unknown> = {};
  circular.scope = circular;
  const request = { headers: { 'x-auth': 'SECRET', 'x-appid': 'kept' } };
  const sent = [
    { ...beforeSend?.({ type: undefined, request, sdkProcessingMetadata: circular }, {}), sdkProcessingMetadata: null },
    beforeBreadcrumb?.({ category: 'console', message: 'kept', data: { arguments: ['SECRET', circular] } }),
    beforeBreadcrumb?.({ category: 'fetch', data: { url: 'https://maps.example/geo?key=SECRET&location=kept' } }),
  ].map((report) => JSON.stringify(report));
  for (const text of sent) expect([text.includes('kept'), text.includes('SECRET')]).toEqual([true, false]);
});
