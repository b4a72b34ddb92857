import { isBehind, navigationHolder } from './root';

/** The `singleFlight` key of a record that has no id yet: the opening of the form in which it was entered. */
export const byScreen = () => navigationHolder.route?.key;

/**
 * Called before a send, gives the function that closes the sending screen. That gives false when the user has left it
 * meanwhile: then the screen in view and the store may hold another record, which must be left as it is.
 */
export function screenCloser() {
  const { navigation } = navigationHolder;
  return () => {
    if (!navigation?.isFocused() || isBehind(navigation)) return false;
    navigation.goBack();
    return true;
  };
}
