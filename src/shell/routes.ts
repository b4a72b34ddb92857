/*
 * Joins the route lists of the features into one table and splits it into the two lists from which
 * the navigators make their screens. `stackPageData` fills the main stack; `modalStack` goes into
 * the root stack, beside the main one. A feature's route therefore reaches a navigator by being in
 * its feature's list, and its `modal` flag decides which.
 */
import { everyRoute, route } from '@/core/navigation/defineRoute';
import { accountRoutes } from '@/features/account/routes';
import { attendanceRoutes } from '@/features/attendance/routes';
import { captureRoutes } from '@/features/capture/routes';
import { clockinRoutes } from '@/features/clockin/routes';
import { costsRoutes } from '@/features/costs/routes';
import { handoverRoutes } from '@/features/handover/routes';
import { inspectionsRoutes } from '@/features/inspections/routes';
import { inventoryRoutes } from '@/features/inventory/routes';
import { maintenanceRoutes } from '@/features/maintenance/routes';
import { navigationRoutes } from '@/features/navigation/routes';
import { ordersRoutes } from '@/features/orders/routes';
import { recordsRoutes } from '@/features/records/routes';
import { repairRoutes } from '@/features/repair/routes';
import { tasksRoutes } from '@/features/tasks/routes';
import { trailersRoutes } from '@/features/trailers/routes';
import { trainingRoutes } from '@/features/training/routes';
import { workbenchRoutes } from '@/features/workbench/routes';

// "Home" comes first: it is what opens when the native side asks for a route that does not exist.
const routes = everyRoute([
  route('Home', () => import('./tabs/HomePage')),
  ...workbenchRoutes,
  ...captureRoutes,
  ...accountRoutes,
  ...tasksRoutes,
  ...clockinRoutes,
  ...navigationRoutes,
  ...trailersRoutes,
  ...attendanceRoutes,
  ...costsRoutes,
  ...handoverRoutes,
  ...ordersRoutes,
  ...maintenanceRoutes,
  ...repairRoutes,
  ...inventoryRoutes,
  ...inspectionsRoutes,
  ...trainingRoutes,
  ...recordsRoutes,
]);

/**
 * The two filters are opposites, so each entry lands in exactly one list, and one without `modal`
 * in this one. Both keep the table's order, which leaves "Home" first here.
 */
export const stackPageData = routes.filter((entry) => !entry.modal);
export const modalStack = routes.filter((entry) => entry.modal);
