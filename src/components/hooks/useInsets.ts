import { createContext, use } from 'react';
import { type EdgeInsets, SafeAreaInsetsContext } from 'react-native-safe-area-context';

const NO_INSETS: EdgeInsets = { top: 0, right: 0, bottom: 0, left: 0 };

/** True inside a holder that ends above the system's bottom bar and the keyboard. */
export const AboveBarContext = createContext(false);

/** The safe-area insets; none where no provider measures them. */
export const useInsets = (): EdgeInsets => use(SafeAreaInsetsContext) ?? NO_INSETS;
