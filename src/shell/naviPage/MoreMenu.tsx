/*
 * Shows the extra entries of a running navigation as tiles in a drawer and opens the pressed one
 * in the main app. `refusalOf` governs both the look of a tile and the press on it: undefined
 * means allowed, and any string means refused.
 */
import { GridLayout } from '@/components/cards/GridLayout';
import { Icons } from '@/components/Icons';
import { NewDrawer } from '@/components/NewDrawer';
import { PageControl } from '@/core/bridges/pageControl';
import { jamRefusal } from '@/features/navigation/rules';
import { shortcutIcons } from '@/icons/inTransit';
import type { NaviMoreMenuItem, NaviOverlayContext } from '@/platform/navi/types';
import { toast } from '@/platform/toast';

const ICONS: Partial<Record<string, string>> = shortcutIcons;

/** The entries were built when the navigation started; the jam entry has to follow the state since then. */
function refusalOf(item: NaviMoreMenuItem, context: NaviOverlayContext) {
  // Without both ids the jam entry is judged by its own `enabled` flag, like the others.
  if (item.id === 'jam_evidence' && context.orderId && context.carId) return jamRefusal(context);
  // A disabled entry without a reason must still give a string, since undefined would allow it.
  return item.enabled ? undefined : (item.disabledReason ?? '');
}

function open({ actionType, routeName, routeParams, ...item }: NaviMoreMenuItem) {
  const { targetRoute, targetParams, bootstrapType, bootstrapPayload } = item;
  const bridged = { targetRoute, targetParams, bootstrapType, bootstrapPayload };
  // An `overlay_bridge` entry passes on its four target and bootstrap fields, and other types pass
  // their `routeParams`.
  PageControl.navigateToMainWithRoute(routeName, actionType === 'overlay_bridge' ? bridged : routeParams);
}

export function MoreMenu({
  isOpen,
  context,
  onClose,
}: {
  isOpen: boolean;
  context: NaviOverlayContext;
  onClose(): void;
}) {
  // Refused tiles are only dimmed and still take a press, so that the user can learn the reason.
  const tiles = (context.moreMenuItems ?? []).map((item) => ({
    item,
    text: item.title,
    icon: <Icons xml={ICONS[item.iconName]} size={30} />,
    opacity: refusalOf(item, context) === undefined ? 1 : 0.2,
  }));

  function press({ item }: { item: NaviMoreMenuItem }) {
    const refusal = refusalOf(item, context);
    if (refusal !== undefined) return toast.info(refusal);
    onClose();
    open(item);
  }

  return (
    <NewDrawer isOpen={isOpen} drawerHeight={150} closeDrawer={onClose}>
      <GridLayout data={tiles} onPress={press} />
    </NewDrawer>
  );
}
