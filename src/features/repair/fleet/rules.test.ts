/*
 * Pins when a decision whose answer was lost counts as taken: the status read afterwards must fit
 * the result that was sent, and the order's remark must match the decision's.
 */
import type { AuditResult, RepairStatus } from '../orders/types';
import { isDecided } from './rules';

// REJECT_QUOTED_PRICE appears with both results because the status alone does not settle it: it
// confirms AUDIT_RESULT_UNPASS but not AUDIT_RESULT_PASS.
test.each<[RepairStatus, string | null, AuditResult, boolean]>([
  ['FINISH', '同意', 'AUDIT_RESULT_PASS', true],
  ['STAY_AUDIT', '同意', 'AUDIT_RESULT_PASS', false],
  ['REJECT_QUOTED_PRICE', '同意', 'AUDIT_RESULT_PASS', false],
  ['REJECT_QUOTED_PRICE', '同意', 'AUDIT_RESULT_UNPASS', true],
  ['FINISH', null, 'AUDIT_RESULT_PASS', false],
])(
  'an order in %s with the remark %s, after a lost %s: taken as decided %s',
  (name, handleRemark, auditResult, done) => {
    const order = { repairId: 'WX1', repairStatus: { key: 1, name, value: '' }, handleRemark };
    const decision = { repairId: 'WX1', repairStatus: 'STAY_AUDIT', auditResult, handleRemark: '同意' } as const;
    expect(isDecided(order, decision)).toBe(done);
  },
);
