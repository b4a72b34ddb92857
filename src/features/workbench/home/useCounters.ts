/*
 * Loads the badge numbers of one audience and hands them out as one object. The rules pick the
 * counters, a table maps each to its loader, and the answers land in the feature models or, for
 * warranties, in the query cache, from where they are read back. Loading starts on focus, on a
 * change of audience, permissions or induction state, and when the app returns to the front.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useCallback } from 'react';
import { usePermission } from '@/components/hooks/usePermission';
import { useEvent } from '@/core/hooks/useEvent';
import { useOnForeground } from '@/core/hooks/useOnForeground';
import { answeredData } from '@/core/http/apiQuery';
import { users } from '@/core/models/users';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { useModel } from '@/core/store/hooks';
import { batchMaintenance } from '@/features/maintenance/batch/model';
import { beatButter } from '@/features/maintenance/greasing/model';
import { maintenance } from '@/features/maintenance/reports/model';
import { maintenanceTask } from '@/features/maintenance/tasks/model';
import { violationQuery } from '@/features/records/violations/model';
import { getWarrantyCountApi } from '@/features/repair/device/api';
import { mineTask } from '@/features/tasks/model';
import { type Audience, type Counter, countersOf } from './rules';

/** The numbers behind the badges, kept fresh while the workbench is in view. */
export function useCounters(audience: Audience) {
  const navigation = useAppNavigation();
  const { permissions } = usePermission();
  // Both flags are joined into one string, which compares by value, so a change of either
  // refreshes the counters.
  const induction = useModel(users, ({ examIsPass, riskIsSign }) => `${examIsPass} ${riskIsSign}`);
  // Being disabled, it does not fetch on mount: the `refetch` in the table below starts it. Until
  // the first answer its badge number is 0.
  const warranties = useQuery({
    queryKey: ['warrantyCount'],
    queryFn: async (query) => answeredData(await getWarrantyCountApi(), query),
    retry: false,
    enabled: false,
  });

  // The record type demands a loader for every counter named in the rules, so a new one there
  // fails to compile until it is added here.
  const loaders: Record<Counter, () => Promise<unknown>> = {
    fuelConfirm: users.selectDriverConfirmCount,
    violations: violationQuery.getViolationCount,
    taskTab: mineTask.selectOrderArriveClockDropByDriverQuantity,
    upkeepTasks: maintenanceTask.selectStayNum,
    batchRepairs: batchMaintenance.receiveStayMaintain,
    rejectedMaintenance: maintenance.selectRejectCount,
    rejectedGreasing: beatButter.selectButterRejectCount,
    deviceRepairs: warranties.refetch,
  };
  const getData = useEvent(() => {
    // The loaders are started in the order of the rules and not awaited, so a slow one does not
    // hold up the rest.
    for (const counter of countersOf(audience, permissions)) void loaders[counter]();
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: a change of any of these refreshes the counters
  useFocusEffect(useCallback(() => getData(), [getData, audience, permissions, induction]));
  // Returning to the app does not move the focus between screens, so the effect above would miss
  // it. The check skips the load while another screen is in front.
  useOnForeground(() => navigation.isFocused() && getData());

  // These are hook calls inside a literal, so no entry may become conditional.
  return {
    fuelConfirm: useModel(users, (state) => state.count),
    violations: useModel(violationQuery, (state) => state.violationQueryCount),
    deviceRepairs: warranties.data ?? 0,
    upkeepTasks: useModel(maintenanceTask, (state) => state.taskStayNum),
    batchRepairs: useModel(batchMaintenance, (state) => state.stayMaintainNum),
    rejectedMaintenance: useModel(maintenance, (state) => state.rejectedTipNum),
    rejectedGreasing: useModel(beatButter, (state) => state.butterRejectedTipNum),
  };
}
