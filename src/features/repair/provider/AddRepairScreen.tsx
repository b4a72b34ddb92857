/*
 * Shows nothing but an empty screen titled 维保项.
 */
import { ScreenRoot } from '@/components/ScreenRoot';

export default function AddRepairScreen() {
  return <ScreenRoot title="维保项" />;
}
