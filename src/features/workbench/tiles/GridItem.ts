import type { ReactNode } from 'react';
import type { RouteName } from '@/core/navigation/types';

/** One tile of a grid or of the menu list. */
export interface GridItem {
  text: string;
  icon: ReactNode;
  /** The route that a press opens, or an action of the mine tab. */
  url: RouteName | 'RefreshPremission' | 'Logout';
  /** The permission that the tile needs; without one everybody sees it. */
  path?: string;
  tipNum?: number | null;
}
