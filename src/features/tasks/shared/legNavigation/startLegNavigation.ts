import { QelAmapNavi } from '@/core/bridges/navi';
import { APP_ENVIRONMENT_ENUM } from '@/core/enums';
import { isSuccess } from '@/core/http/envelope';
import { getTrafficReportGps } from '@/features/navigation/api';
import { naviOnWay } from '@/features/navigation/model';
import { readMapTheme } from '@/features/workbench/shared/mapTheme';
import type { JamEvidenceRuntimeState } from '@/platform/navi/types';
import { settings } from '@/platform/settings';
import { holdOrder } from '../../model';
import { type LegStart, naviStartOptions } from './rules';

/** What is known from an earlier navigation counts only for the same order. */
async function jamEvidenceState({ orderId, order: { carId } }: LegStart) {
  const { order, obtainEvidenceEnable, obtainEvidenceTime } = naviOnWay.getState();
  const state: JamEvidenceRuntimeState =
    order.id === orderId ? { obtainEvidenceEnable, obtainEvidenceTime: obtainEvidenceTime ?? undefined } : {};
  const answer = carId ? await getTrafficReportGps({ carId }) : undefined;
  if (isSuccess(answer)) state.obtainEvidenceEnable = answer.data === 1;
  return state;
}

/**
 * Records the leg as the running one and opens the navigation page, with a choice of routes where there are two.
 * `isWanted` is false once the driver has left the leg's screen.
 */
export async function startLegNavigation(leg: LegStart, isWanted: () => boolean) {
  const { order, section, amapMpIdInfo, stopSeq, route } = leg;
  const [mapStyle, evidence] = await Promise.all([readMapTheme(), jamEvidenceState(leg)]);
  if (!isWanted()) return;
  const isTestBuild = settings.APP_ENVIRONMENT === APP_ENVIRONMENT_ENUM.Test;
  const options = naviStartOptions(leg, evidence, { mapStyle, isTestBuild });

  const { obtainEvidenceEnable } = evidence;
  const checkNoTraffic = route.checkNoTraffic?.name === 'WHETHER_YES';
  holdOrder(order);
  naviOnWay.update({ order, section, amapMpIdInfo, sectionNum: stopSeq ?? 0, checkNoTraffic, obtainEvidenceEnable });
  if (route.expandMpid) QelAmapNavi.selectRoute([route.standardMpid ?? '', route.expandMpid], options);
  else if (route.standardMpid) QelAmapNavi.startNavi(route.standardMpid, options);
}
