import type { ReactNativeOptions } from '@sentry/react-native';
import { settings } from './settings';
import { withoutSecrets } from './withoutSecrets';

export const errorReportingOptions: ReactNativeOptions = {
  dsn: settings.SENTRY_DSN,
  environment: settings.APP_ENVIRONMENT,
  release: `${settings.ANDROID_APP_BUNDLE_ID}@${settings.ANDROID_APP_VERSION}+${settings.ANDROID_APP_BUILD_VERSION}`,
  sendDefaultPii: true,
  // The client's own bookkeeping is not sent, and is circular.
  beforeSend: ({ sdkProcessingMetadata, ...event }) => ({ ...withoutSecrets(event), sdkProcessingMetadata }),
  // Breadcrumbs also travel in native crash reports, which `beforeSend` never sees. A console line's raw arguments go.
  beforeBreadcrumb: (crumb) => withoutSecrets(crumb.category === 'console' ? { ...crumb, data: undefined } : crumb),
};
