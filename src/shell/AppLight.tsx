import { loadOnUse } from '@/core/navigation/loadOnUse';
import { Providers } from './Providers';

const Drawer = loadOnUse(async () => ({
  default: (await import('@/features/navigation/drawer/NBCNaviExpendDrawer')).NBCNaviExpendDrawer,
}));

/** The second root: the in-transit drawer, which the navigation page hosts. It shares the app's store and queries. */
export function AppLight() {
  return (
    <Providers>
      <Drawer />
    </Providers>
  );
}
