import { toWhether } from '@/core/enums';
import type { Navigation } from '@/core/navigation/types';
import { costApply, FIRST_PAGE } from '../report/model';
import type { ListKind } from './rules';

export const loadServiceList = (kind: Pick<ListKind, 'whetherSupplement' | 'allowModifyPicture'>, page: number) =>
  costApply.selectServiceCarCostApplyAppList({
    ...FIRST_PAGE,
    page,
    whetherSupplement: toWhether(kind.whetherSupplement),
    allowModifyPicture: kind.allowModifyPicture ? 'WHETHER_YES' : undefined,
  });

/** Leaves a list screen for the workbench, giving up a report that was begun but not sent. */
export function leaveList(navigation: Pick<Navigation, 'popToTop'>) {
  void costApply.deleteServerAppplay();
  void costApply.closeList();
  costApply.resetState('isServiceView', 'queryInfo');
  navigation.popToTop();
}
