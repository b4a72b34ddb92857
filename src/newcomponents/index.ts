// The second catalogue. A name that it shares with the first stands for this library's variant.
export { Loading } from '@/components/Loading';
export { ListEmptyComponent } from '@/components/list/ListEmptyComponent';
export { LoadingFooter } from '@/components/list/LoadingFooter';
export { RenderHtmlModal } from '@/components/RenderHtmlModal';
export { CopyButton, CopyButtonProvider } from './CopyButton';
export { Gird } from './Gird';
export { List } from './List';
export { ListEm } from './ListEm';
export { CloseIcon, NewDrawer as Drawer } from './NewDrawer';
export { QelButton } from './QelButton';
export { SafeToast } from './SafeToast';
