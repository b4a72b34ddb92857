import { createLatest } from '@/core/async/latestOnly';
import type { SelectOption } from '@/core/helpers/options';
import { dataOf, isAnswered, isSuccess } from '@/core/http/envelope';
import type { Id } from '@/core/id';
import { defineModel } from '@/core/store/defineModel';
import * as api from '../reports/api';
import type { MaintainItem, MaintainReport, Servicer } from '../reports/types';
import { idNameOption } from '../shared/idName';
import { type ItemTotals, keepLocalMarks } from './rules';

export const LedgerStatus = { editable: 0, readOnly: 1 } as const;
export const DrawerMode = { add: 0, edit: 1 } as const;

/** The open maintenance ledger, and the service provider's sites and business natures. */
export const maintenanceDetails = defineModel('maintenanceDetails', {
  state: {
    status: LedgerStatus.editable as 0 | 1,
    mode: DrawerMode.add as 0 | 1,
    drawVisible: false,
    /** The position of the edited item, or of the first one added. */
    drawIndex: 0,
    accountMaintainFormData: {} as MaintainItem & { index?: number },
    accountMaintainDetails: [] as MaintainItem[],
    accountMaintainTotal: {} as ItemTotals,
    /** The loaded report, without its items. */
    dataSource: {} as MaintainReport,
    isReportLost: false,
    userServicerAndZones: {} as Servicer,
    servicerZoneOptions: [] as SelectOption[],
    carCostApplyConfigNameOptions: [] as SelectOption[],
  },
  effects: ({ update, getState, resetState }) => {
    const beginVisit = createLatest();
    // A read that was begun for one ledger does not write into the next.
    let visit = beginVisit();

    function hold({ accountMaintainDetails: items, ...dataSource }: MaintainReport) {
      update({ dataSource, accountMaintainDetails: keepLocalMarks(items ?? [], getState().accountMaintainDetails) });
    }

    return {
      /** Runs when the ledger screen opens and when it closes. */
      async clearLedger() {
        visit = beginVisit();
        resetState('dataSource', 'isReportLost', 'accountMaintainDetails', 'accountMaintainTotal', 'drawVisible');
      },

      async getUserServicerAndZones() {
        const answer = await api.getUserServicerAndZones();
        if (!isSuccess(answer)) return answer;
        const servicerZoneOptions = (answer.data?.servicerZoneList ?? []).flatMap(({ id, servicerSiteName }) =>
          servicerSiteName ? [idNameOption(id, servicerSiteName)] : [],
        );
        update({ userServicerAndZones: answer.data ?? {}, servicerZoneOptions });
        return answer;
      },

      async getMaintainOptions() {
        const answer = await api.getMaintainOptions();
        if (!isSuccess(answer)) return answer;
        const natures = answer.data ?? [];
        update({
          carCostApplyConfigNameOptions: natures.map(({ id, costItemName }) => idNameOption(id, costItemName)),
        });
        return answer;
      },

      /** `formerSends` is what an earlier visit may still be saving. */
      async getMaintainReportDetail({ id, formerSends }: { id: Id; formerSends?: Promise<void> }) {
        const isSameVisit = visit;
        await formerSends;
        const answer = await api.getMaintainReportDetail({ id });
        if (isSameVisit() && isSuccess(answer)) hold(answer.data ?? {});
        if (isSameVisit()) update({ isReportLost: !isAnswered(answer) });
      },

      /** After a background save. An answer without the report must not empty the ledger: it would be stored so next. */
      async reloadLedger({ id }: { id: Id }) {
        const isSameVisit = visit;
        const report = dataOf(await api.getMaintainReportDetail({ id }));
        if (report && isSameVisit()) hold(report);
      },

      async setAccountMaintainFormData({ detail, drawIndex }: { detail: MaintainItem; drawIndex: number }) {
        const accountMaintainFormData = { ...detail, index: drawIndex };
        update({ drawIndex, accountMaintainFormData, drawVisible: true, mode: DrawerMode.edit });
      },
    };
  },
});
