/*
 * Types the parameters of the workbench's routes and lists five of them for registration, each
 * loading its screen on demand. The declaration merges into the shared `RouteParams`.
 */
import { standardHeader } from '@/components/standardHeader';
import { route } from '@/core/navigation/defineRoute';

declare module '@/core/navigation/types' {
  interface RouteParams {
    Home: undefined;
    UserCenter: undefined;
    NotificationDetail: { module?: 'home' | 'mineTask'; title?: string } | undefined;
    EmergencyManagement: { title?: string } | undefined;
    /**
     * Parameters are required here, as the screen needs a file id.
     */
    DocumentViewPage: { title?: string; source: string };
    Task: undefined;
  }
}

/**
 * Both routes with this header may be opened without parameters, hence the optional access and the
 * default title.
 */
const noticeHeader = ({ route }: { route: { params?: { title?: string } } }) =>
  standardHeader(route.params?.title || '公告详情');

/** "Home" joins screens of several features, so the shell registers it. */
export const workbenchRoutes = [
  route(
    'UserCenter',
    () => import('./mine/UserCenterScreen'),
    () => standardHeader('用户中心'),
  ),
  route('NotificationDetail', () => import('./notices/NotificationScreen'), noticeHeader),
  route('EmergencyManagement', () => import('./notices/EmergencyManagementScreen'), noticeHeader),
  route('DocumentViewPage', () => import('./notices/DocumentViewPageScreen')),
  route('Task', () => import('./todo/TaskScreen')),
];
