/*
 * Gives the shared drawer and its close icon the wide variant; the drawer's type keeps callers
 * from passing `variant` or `showBlockBottom`.
 */
import { CloseIcon as BaseCloseIcon, NewDrawer as BaseDrawer, type NewDrawerProps } from '@/components/NewDrawer';

export function NewDrawer(props: Omit<NewDrawerProps, 'variant' | 'showBlockBottom'>) {
  return <BaseDrawer {...props} variant="wide" />;
}

export function CloseIcon({ closeIcon }: { closeIcon: () => void }) {
  return <BaseCloseIcon closeIcon={closeIcon} variant="wide" />;
}
