/*
 * Serves drivers' fraud reports and the message thread kept with each one, from a list seeded with
 * a single report under investigation. The handlers share one array and change it in place, so a
 * new report or reply is there for the next listing or thread request. The listing is narrowed to
 * the reports whose reporter is the logged-in user.
 */
import type { FraudMessage, FraudReply, FraudReportRow, NewFraudReport } from '@/features/records/fraud/types';
import { success } from '../../framework/answers';
import { defineEnum } from '../../framework/enums';
import { defineEndpoints, defineState } from '../../framework/feature';
import { byId, nextId, type PageQuery, paged } from '../../framework/rows';

const status = defineEnum(94400, { FRAUD_WAIT: '待受理', FRAUD_CHECKING: '调查中' });
const sender = defineEnum(94500, { DRIVER: '司机', AUDIT_DEPT: '审计监察部' });

/**
 * Adds what the handlers need beyond the listed row. id and fraudReportId must stay equal, because
 * the endpoints pass either one to byId.
 */
interface Report extends FraudReportRow {
  id: number;
  reporter: string;
  attachInfo: string[];
  messages: FraudMessage[];
}

export const fraudState = defineState(({ clock, files }): { reports: Report[] } => ({
  reports: [
    {
      id: 301,
      fraudReportId: 301,
      reporter: 'driver01',
      status: status.FRAUD_CHECKING,
      reportName: '钱某某',
      readCount: 1,
      attachInfo: [files.picture('receipt', '装卸费收据')],
      messages: [
        {
          fraudMsgRecordId: 1,
          msgType: sender.DRIVER,
          content: '卸货时被要求另付50元装卸费，不付就排到最后。',
          createTime: clock.time(-3),
        },
        {
          fraudMsgRecordId: 2,
          msgType: sender.AUDIT_DEPT,
          content: '已受理，请补充付款的时间和转账记录。',
          createTime: clock.time(-1),
        },
      ],
    },
  ],
}));

export const fraudEndpoints = defineEndpoints(({ json, use, clock }) => {
  const { reports } = use(fraudState);

  json<PageQuery>('/api/fraudReport/selectMobilePage', (query, { user }) =>
    paged(
      reports.filter(({ reporter }) => reporter === user.loginName),
      query,
    ),
  );
  json<{ id: number }>('/api/fraudReport/selectDailyById', ({ id }) => byId(reports, id));
  json<{ id: number }>('/api/fraudReport/selectFraudMsgRecordByFraudReportId', ({ id }) => {
    const report = byId(reports, id);
    // Fetching the thread counts as reading it, so this read changes state: the seeded report goes
    // from 1 to 0.
    report.readCount = 0;
    return report.messages;
  });
  json<NewFraudReport>('/api/fraudReport/insert', (body, { user }) => {
    const id = nextId(reports);
    // The body is spread first, so the id, reporter, status and empty thread set here win over
    // anything it carries. unshift keeps the newest report on top.
    reports.unshift({
      ...body,
      id,
      fraudReportId: id,
      reporter: user.loginName,
      status: status.FRAUD_WAIT,
      messages: [],
    });
    return success({ message: '举报成功' });
  });
  json<FraudReply>('/api/fraudReport/insertDriverAppendFraud', ({ fraudReportId, content, attachInfo }) => {
    // Object.assign returns the stored report itself, so messages is the live thread. The
    // attachments sent replace the earlier list as a whole.
    const { messages } = Object.assign(byId(reports, fraudReportId), { attachInfo });
    // Numbering by length works because messages are never removed: after the two seeded ones the
    // next gets 3.
    messages.push({ fraudMsgRecordId: messages.length + 1, msgType: sender.DRIVER, content, createTime: clock.time() });
    return success({ message: '回复成功' });
  });
});
