import { keepQuiet } from '@/core/async/quietly';
import { dataOf, isAnswered, isSuccess } from '@/core/http/envelope';
import { users } from '@/core/models/users';
import { defineModel } from '@/core/store/defineModel';
import { toast } from '@/platform/toast';
import * as api from '../api';
import type { InspectionKind } from '../kinds';
import type { BatchBody, InspectionId } from '../types';
import { hasTaken } from './rules';

const idsOf = (drafts: readonly { checkId: InspectionId }[]) => drafts.map(({ checkId }) => checkId);

export const draftsBody = ({ dataType }: InspectionKind) => ({ page: 1, pageSize: 100, queryData: { dataType } });

/** While a batch is on its way, nobody can tell which drafts are left. */
let runningBatch: Promise<unknown> | undefined;

/** A batch takes copies: its drafts stay on the server until they are deleted, and must not go out again. */
export const inspectionDrafts = defineModel('inspectionDrafts', {
  state: {
    sent: [] as InspectionId[],
    /** In batches that got no answer. */
    maybeSent: [] as InspectionId[],
  },
  effects: ({ getState, update }) => ({
    async insertBatch(body: BatchBody) {
      const sending = api.insertBatch(body);
      runningBatch = sending;
      const answer = await sending;
      if (!isAnswered(answer)) update({ maybeSent: [...getState().maybeSent, ...body.tempIdList] });
      if (!isSuccess(answer)) return answer;
      update({ sent: [...getState().sent, ...body.tempIdList] });
      void api.deleteTemp(body.tempIdList);
      return { ...answer, message: answer.messge };
    },

    /** Gives the drafts that are still to be sent, and no answer while that is not known. */
    async selectPageTemp(kind: InspectionKind) {
      const start = keepQuiet();
      await runningBatch;
      const answer = await start(() => api.selectPageTemp(draftsBody(kind)));
      const rows = dataOf(answer)?.rows ?? [];
      const doubtful = rows.filter(({ checkId }) => getState().maybeSent.includes(checkId));
      const createCode = users.getState().userData?.code;
      if (doubtful.length > 0 && createCode) {
        const queryData = { dataType: kind.recordDataType, createCode };
        const own = await api.selectPage({ page: 1, pageSize: 10, queryData });
        if (!isAnswered(own)) return own && { ...own, data: null };
        if (hasTaken(doubtful, dataOf(own)?.rows ?? [])) {
          update({ sent: [...getState().sent, ...idsOf(doubtful)] });
          toast.success('上次提交已成功');
        }
      }

      const { sent } = getState();
      const left = rows.filter(({ checkId }) => sent.includes(checkId));
      if (left.length > 0) void api.deleteTemp(idsOf(left));
      return answer && { ...answer, data: dataOf(answer) && { rows: rows.filter((row) => !left.includes(row)) } };
    },
  }),
});
