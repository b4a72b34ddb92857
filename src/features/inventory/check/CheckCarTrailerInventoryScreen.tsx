/*
 * Hands the route's params to the inventory form, which holds all the logic.
 */
import type { ScreenProps } from '@/core/navigation/types';
import { CheckCarTrailerInventory } from './CheckCarTrailerInventory';

export default function CheckCarTrailerInventoryScreen({ route }: ScreenProps<'CheckCarTrailerInventory'>) {
  return <CheckCarTrailerInventory params={route.params} />;
}
