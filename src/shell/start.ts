import { registerRootComponent } from 'expo';
import { AppRegistry, LogBox } from 'react-native';
import { enableFreeze } from 'react-native-screens';
import { withErrorReporting } from '@/platform/errorReporting';
import { files } from '@/platform/files';
import { holdSplash } from '@/platform/splash';
import { App } from './App';
import { AppLight } from './AppLight';

export function start() {
  LogBox.ignoreLogs(['Setting a timer', 'VirtualizedLists should never be nested', 'Support for defaultProps']);
  enableFreeze();
  holdSplash();
  files.removeLeftCopies();

  const Root = withErrorReporting(App);
  // The launcher opens the root that Expo names; the navigation page opens the same one as "zuvAva".
  registerRootComponent(Root);
  AppRegistry.registerComponent('zuvAva', () => Root);
  AppRegistry.registerComponent('AppLight', () => AppLight);
}
