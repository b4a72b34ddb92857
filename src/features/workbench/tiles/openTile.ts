import { CommonActions } from '@react-navigation/native';
import type { Navigation } from '@/core/navigation/types';
import type { GridItem } from './GridItem';

/** Every tile's screen is handed the tile's text as `title`, whether it reads it or not. */
export const openTile = (navigation: Navigation, { url, text }: GridItem) =>
  navigation.dispatch(CommonActions.navigate(url, { title: text }));
