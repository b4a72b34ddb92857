import { createLatest } from '@/core/async/latestOnly';
import type { SelectOption } from '@/core/helpers/options';
import { type Answer, dataOf, isAnswered, isSuccess } from '@/core/http/envelope';
import type { Id } from '@/core/id';
import { popToIfExistsElseNavigate } from '@/core/navigation/goBack';
import { currentRoute, navigationRef } from '@/core/navigation/root';
import { defineModel } from '@/core/store/defineModel';
import { toast } from '@/platform/toast';
import * as api from '../reports/api';
import { maintenance } from '../reports/model';
import { withEnumNames } from '../reports/rules';
import type { MaintainItem, MaintainReport, MaintainReportBody, Servicer } from '../reports/types';
import { idNameOption } from '../shared/idName';
import { type ItemTotals, keepLocalMarks } from './rules';

export const LedgerStatus = { editable: 0, readOnly: 1 } as const;
export const DrawerMode = { add: 0, edit: 1 } as const;

/** `implicit` marks a background save, which stays on the ledger. */
type Save = MaintainReportBody & { implicit?: boolean };

const toastMessage = (answer: Answer) => answer?.message && toast.success(answer.message);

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
    // Work that was begun for one ledger neither writes into the next nor closes it.
    let visit = beginVisit();

    function hold({ accountMaintainDetails: items, ...dataSource }: MaintainReport) {
      update({ dataSource, accountMaintainDetails: keepLocalMarks(items ?? [], getState().accountMaintainDetails) });
    }

    async function returnToList(isSameVisit: () => boolean) {
      await maintenance.reloadAfterChange();
      const isInView = currentRoute() === 'MaintenanceDetails' || currentRoute() === 'Maintenance';
      if (isSameVisit() && isInView) popToIfExistsElseNavigate(navigationRef, 'Maintenance', { refresh: true });
    }

    async function afterSave(id: Id | undefined, implicit: boolean | undefined, isSameVisit: () => boolean) {
      if (!implicit) return returnToList(isSameVisit);
      // The ledger is masked meanwhile, and has no use for the list.
      void maintenance.reloadAfterChange();
      if (id === undefined) return;
      // An answer without the report must not empty the ledger, or the next save would store it empty.
      const report = dataOf(await api.getMaintainReportDetail({ id }));
      if (report && isSameVisit()) hold(report);
    }

    async function finishWith(request: Promise<Answer>, isSameVisit = visit) {
      const answer = await request;
      if (!isSuccess(answer)) return;
      toastMessage(answer);
      await returnToList(isSameVisit);
    }

    async function present(body: MaintainReportBody, isSameVisit = visit) {
      if (body.accountMaintainDetails?.length) await finishWith(api.updateMaintainReportPresent(body), isSameVisit);
      else toast.error('提报内容必须包含维保项，请先添加维保项再提交');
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

      async getMaintainReportDetail({ id }: { id: Id }) {
        const isSameVisit = visit;
        const answer = await api.getMaintainReportDetail({ id });
        if (isSameVisit() && isSuccess(answer)) hold(answer.data ?? {});
        if (isSameVisit()) update({ isReportLost: !isAnswered(answer) });
      },

      async insertMaintainReport({ implicit, ...body }: Save) {
        const isSameVisit = visit;
        const answer = await api.insertMaintainReport(body);
        if (isSuccess(answer)) await afterSave(answer.data ?? undefined, implicit, isSameVisit);
        return answer;
      },

      async updateMaintainReport({ implicit, ...body }: Save) {
        const isSameVisit = visit;
        const answer = await api.updateMaintainReport(body);
        if (!isSuccess(answer)) return;
        toastMessage(answer);
        await afterSave(body.id, implicit, isSameVisit);
      },

      deleteMaintainReport: ({ id }: { id: Id }) => finishWith(api.deleteMaintainReport({ id })),

      updateMaintainReportPresent: (body: MaintainReportBody) => present(body),

      /** A card's "提报". A ledger that is opened while the report is read has nothing to do with it. */
      async presentStoredReport({ id }: { id: Id }) {
        const isSameVisit = visit;
        const answer = await api.getMaintainReportDetail({ id });
        if (isSuccess(answer)) await present(withEnumNames(answer.data ?? {}), isSameVisit);
      },

      async setAccountMaintainFormData({ detail, drawIndex }: { detail: MaintainItem; drawIndex: number }) {
        const accountMaintainFormData = { ...detail, index: drawIndex };
        update({ drawIndex, accountMaintainFormData, drawVisible: true, mode: DrawerMode.edit });
      },
    };
  },
});
