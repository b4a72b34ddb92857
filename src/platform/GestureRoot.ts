/** What must lie around the whole app for gestures to be recognised. */
export { GestureHandlerRootView as GestureRoot } from 'react-native-gesture-handler';
