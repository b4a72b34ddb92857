/*
 * Reads and changes a user's emergency contact and resignation requests, both found by login name
 * in the shared account state. A submitted request starts as waiting, and withdrawing changes that
 * same record, so the next list shows its new status.
 */
import type { EmergencyContact } from '@/features/account/personal/types';
import type { ResignApplication } from '@/features/account/resignation/types';
import { refuse } from '../../framework/answers';
import { defineEndpoints } from '../../framework/feature';
import { nextId, type PageQuery, paged } from '../../framework/rows';
import type { User } from '../../framework/User';
import { accountState, resignStatus } from './state';

export const accountEndpoints = defineEndpoints(({ json, query, use, clock }) => {
  const { contacts, resignations } = use(accountState);
  const resignationsOf = (user: User) => resignations.filter(({ empId }) => empId === user.loginName);

  json('/api/driverPersonInfo/select', (_, { user }) => contacts.get(user.loginName));
  json<EmergencyContact>(
    '/api/driverPersonInfo/updateById',
    (contact, { user }) => void contacts.set(user.loginName, contact),
  );

  json<PageQuery>('/api/driverResignApplyMobile/selectList', (page, { user }) => paged(resignationsOf(user), page));
  json<ResignApplication>('/api/driverResignApplyMobile/submit', (application, { user }) => {
    const applyStatus = resignStatus.RESIGN_APPLY_WAIT;
    // Only a waiting request blocks another; after a withdrawal the driver may apply again.
    if (resignationsOf(user).some((record) => record.applyStatus === applyStatus)) refuse('已有待审核的离职申请');
    const id = nextId(resignations);
    // Id 2 becomes `LZ0002`.
    const applyNo = `LZ${String(id).padStart(4, '0')}`;
    // The server's fields follow the spread, so they win over any of the same name in the body.
    resignations.unshift({ ...application, id, applyNo, applyStatus, empId: user.loginName, applyTime: clock.time() });
  });
  query('/api/driverResignApplyMobile/withdraw', ({ applyNo }, { user }) => {
    // The search covers the user's own requests, so another driver's number is refused as not
    // found.
    const record = resignationsOf(user).find((own) => own.applyNo === applyNo) ?? refuse('申请不存在');
    record.applyStatus = resignStatus.RESIGN_APPLY_WITHDRAW;
  });
});
