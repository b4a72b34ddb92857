/*
 * Serves the workbench: notices, the induction exam and signature, and the driver's to-do items.
 * Each group reads its own shared state and changes it in place, so a read notice, a signature or
 * a submitted certificate shows at the next query.
 */
import type { CertificateReport } from '@/features/workbench/todo/types';
import { success } from '../../framework/answers';
import { yesNo } from '../../framework/enums';
import { defineEndpoints } from '../../framework/feature';
import { byId } from '../../framework/rows';
import { inductionState, noticeState } from './state';
import { todoState } from './todoState';

export const noticeEndpoints = defineEndpoints(({ form, use }) => {
  const { notices } = use(noticeState);

  // Any module other than 首页 gets the task notice, which may be null.
  form('/api/proclamation/selectQueryModule', ({ module }) => (module === '首页' ? notices.首页 : notices.我的任务));
  form('/api/proclamation/updateRead', ({ proclamationId }) => {
    // The form sends the id as text, hence String. Once read, the task notice is gone for all
    // users.
    if (String(notices.我的任务?.id) === proclamationId) notices.我的任务 = null;
  });
});

export const inductionEndpoints = defineEndpoints(({ json, none, use }) => {
  const induction = use(inductionState);

  // The exam is the same for everyone; the two flags are worked out from the user's login name.
  none('/api/inductionTraining/selectExamAndSignResult', (_, { user }) => ({
    ...induction.exam,
    isPass: yesNo(!induction.failedExam.has(user.loginName)),
    isSign: yesNo(!induction.unsigned.has(user.loginName)),
  }));
  none('/api/inductionTraining/selectNotify', () => ({ notifyId: induction.notifyId }));
  json(
    '/api/inductionTraining/saveOrUpdateSignResult',
    (_, { user }) => void induction.unsigned.delete(user.loginName),
  );
});

export const todoEndpoints = defineEndpoints(({ json, form, none, use }) => {
  const { todos } = use(todoState);

  // The report is left out of the list and fetched by id instead.
  none('/api/appTodolist/selectList', (_, { user }) =>
    todos.filter(({ driverEmpId }) => driverEmpId === user.loginName).map(({ report: _report, ...item }) => item),
  );
  form('/api/appTodolist/selectById', ({ id }) => byId(todos, id).report);
  json<CertificateReport>('/api/appTodolist/insertCertificateReport', ({ todolistId, expireDate, annexInfo }) => {
    // Sending a certificate again replaces the earlier report and clears a rejection.
    Object.assign(byId(todos, todolistId), {
      isHandled: yesNo(true),
      isHavedReject: yesNo(false),
      report: { expireDate, annexInfo },
    });
    return success({ message: '已提交审核' });
  });
});
