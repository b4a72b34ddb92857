/*
 * Lets a driver file, correct, scrap and look up daily expense claims. The claims sit in one
 * shared list, and reading or changing them starts from his, which keeps a user to the claims
 * under his own login name. Filing and correcting both pass through kept, which sets the claim to
 * wait for audit; rowOf derives the fields that the list shows but the claim does not store.
 */
import type { BankQuery, ClaimBody, ClaimQuery } from '@/features/costs/daily/types';
import { refuse, success } from '../../framework/answers';
import { enumOf } from '../../framework/enums';
import { defineEndpoints } from '../../framework/feature';
import { byId, like, nextId, paged } from '../../framework/rows';
import type { User } from '../../framework/User';
import { BRANCHES, CARD, type Claim, dailyCostItems, dailyState } from './dailyState';
import { auditStatus, payStatus } from './reportState';

const CITIES = '北京 长沙 常州 成都 广州 杭州 合肥 济南 嘉兴 南昌 南京 宁波 上海 深圳 苏州 无锡 武汉 西安 郑州'.split(
  ' ',
);

const isRejected = (claim: Claim) => claim.auditStatus === auditStatus.AUDITSTATUS_LOSE;
/**
 * Without a list of choices everything passes; an empty list lets nothing through.
 */
const isAmong = (chosen: string[] | undefined, { name }: { name: string }) => !chosen || chosen.includes(name);
/**
 * The later fields win over the body: the name of the cost item becomes its enum record, and a
 * status sent along is overwritten.
 */
const kept = (body: ClaimBody) => ({
  ...body,
  costItem: enumOf(dailyCostItems, body.costItem),
  auditStatus: auditStatus.AUDITSTATUS_WAIT,
});

/**
 * Costs are added in whole cents, so that fractions do not drift: 139.5 and 67 give 13950 + 6700,
 * shown as 206.5. An approved claim counts as paid. The route joins the first departure to each
 * destination, as in 上海-南京-合肥, and the period runs from the first block's start to the last one's
 * end.
 */
function rowOf({ id, dailyCostApplyDetailList: blocks, ...claim }: Claim) {
  return {
    ...claim,
    dailyCostApplyId: id,
    payStatus: claim.auditStatus === auditStatus.AUDITSTATUS_ALREADY ? payStatus.PAY_ALREADY : payStatus.PAY_WAIT,
    totalCost: blocks.reduce((cents, { cost }) => cents + Math.round(Number(cost) * 100), 0) / 100,
    dailyCostApplyDetailGroupVo: {
      startTime: blocks[0]?.startTime,
      endTime: blocks.at(-1)?.endTime,
      location: [blocks[0]?.departure, ...blocks.map(({ destination }) => destination)].join('-'),
    },
  };
}

export const dailyClaimEndpoints = defineEndpoints(({ json, form, none, use, clock }) => {
  const { claims } = use(dailyState);
  const his = (user: User) => claims.filter(({ empId }) => empId === user.loginName);

  json<ClaimQuery>('/api/dailyCostApply/selectMobilePage', ({ queryData: filter, ...page }, { user }) => {
    // Rows are built before filtering, because payStatus exists only on the row.
    const rows = his(user)
      .map(rowOf)
      .filter(
        (row) =>
          row.createTime >= (filter.startCreateTime ?? '') &&
          isAmong(filter.costItemList, row.costItem) &&
          isAmong(filter.payStatusList, row.payStatus) &&
          isAmong(filter.auditStatusList, row.auditStatus),
      );
    return paged(rows, page);
  });
  json<ClaimBody>('/api/dailyCostApply/insert', (body, { user }) => {
    // These fields follow the body, so the server decides the id, the owner and the time.
    claims.unshift({ ...kept(body), id: nextId(claims), empId: user.loginName, createTime: clock.time() });
    return success({ message: '上报成功' });
  });
  json<ClaimBody & { dailyCostApplyId: number }>('/api/dailyCostApply/update', (body, { user }) => {
    const claim = byId(his(user), body.dailyCostApplyId);
    if (!isRejected(claim)) refuse('只有不通过的报销可以修改');
    // The claim is changed in place, so the shared list sees it. It now waits for audit, and a
    // second update is refused.
    Object.assign(claim, kept(body));
    return success({ message: '修改成功' });
  });
  json<{ id: number }>('/api/dailyCostApply/updateDailyCostApplyToScrap', ({ id }, { user }) => {
    // his returns a filtered copy, so the position has to be looked up in claims itself.
    claims.splice(claims.indexOf(byId(his(user), id)), 1);
    return success({ message: '已废弃' });
  });
  form('/api/dailyCostApply/selectDailyCostApplyById', ({ dailyCostApplyId }, { user }) => {
    const claim = byId(his(user), dailyCostApplyId);
    return { ...claim, dailyCostApplyId: claim.id };
  });
  json<{ id: number }>('/api/dailyCostApply/selectDailyCostContainOaApproveById', ({ id }, { user }) => {
    const claim = byId(his(user), id);
    // The verdict is spread into the node only once the claim no longer waits. Claim 1 gets the
    // number BX202601.
    const verdict = { time: claim.createTime, operate: isRejected(claim) ? '驳回' : '同意', note: claim.auditRemark };
    const isWaiting = claim.auditStatus === auditStatus.AUDITSTATUS_WAIT;
    return {
      oaId: `BX${202600 + claim.id}`,
      auditStatus: claim.auditStatus,
      createName: claim.accountName,
      createTime: claim.createTime,
      oaDataList: [{ nodeName: '车队长审核', handlerName: '周海峰', ...(isWaiting ? {} : verdict) }],
    };
  });
  none('/api/dailyCostApply/selectDailyCostApplyToWarnQuantity', (_, { user }) => his(user).filter(isRejected).length);
  none('/api/dailyCostApply/getDomesticCity', () => CITIES.map((name) => ({ name })));
  json('/api/driverBankInfo/selectDriverBankInfo', (_, { user }) => ({ ...CARD, name: user.userName }));
  json<BankQuery>('/api/bankConfig/selectPage', (query) =>
    paged(like<(typeof BRANCHES)[number]>(BRANCHES, query.queryData.accountBank, 'accountBank'), query),
  );
});
