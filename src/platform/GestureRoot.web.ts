/** A browser's gestures need no root, so their library is loaded only with the screens that use it. */
export { View as GestureRoot } from 'react-native';
