import type { TextStyle } from 'react-native';

/** For an input that is as high as its text, however large the user has set the font. Android's is so by itself. */
export const growsWithText: TextStyle = {};
