import { yesNo } from '../../framework/enums';
import { defineEndpoints } from '../../framework/feature';
import { inductionState, noticeState } from './state';

export const noticeEndpoints = defineEndpoints(({ form, use }) => {
  const { notices } = use(noticeState);

  form('/api/proclamation/selectQueryModule', ({ module }) => (module === '首页' ? notices.首页 : notices.我的任务));
  form('/api/proclamation/updateRead', ({ proclamationId }) => {
    if (String(notices.我的任务?.id) === proclamationId) notices.我的任务 = null;
  });
});

export const inductionEndpoints = defineEndpoints(({ json, none, use }) => {
  const induction = use(inductionState);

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
