/*
 * Puts secrets into headers, lists, queries and JSON text, and checks that they go while their
 * harmless neighbours stay.
 */
import { withoutSecrets } from './withoutSecrets';

test.each([
  { headers: { 'x-auth': 'SECRET', 'x-auth-id': 'kept' } },
  { list: [{ newPassword: 'SECRET', name: 'kept' }] },
  { url: 'https://maps/v3/geocode/regeo?key=SECRET&location=kept' },
  { message: 'failed: {"url":"/geo?key=SECRET","token":"SECRET","loginName":"kept"}' },
  { message: JSON.stringify(JSON.stringify({ password: 'SECRET', loginName: 'kept' })) },
])('hides the secrets of %j', (report) => {
  // Searching the whole report as text finds a leftover at whatever depth it lies.
  const text = JSON.stringify(withoutSecrets(report));
  expect(text).not.toContain('SECRET');
  expect(text).toContain('kept');
});
