/*
 * Leads a driver through the induction exam and the risk notice. The shared `users` store holds
 * the state: the fetched results arrive there, and prompts and notice react to it. Within this
 * hook `riskIsSign` moves from false to 'showRisk' to 'toRiskSign', and the notice is shown in the
 * middle state alone.
 */
import { useEffect } from 'react';
import { useOnFocus } from '@/core/hooks/useOnFocus';
import { users } from '@/core/models/users';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { useReadAgain } from '@/core/send/useReadAgain';
import { useModel } from '@/core/store/hooks';
import { alert } from '@/platform/alert';

function showNoticeIfUnsigned() {
  // The strict comparison leaves an unknown result alone, as well as a notice already shown or
  // being signed.
  if (users.getState().riskIsSign === false) users.update({ riskIsSign: 'showRisk' });
}

/** What a new driver owes: the induction exam, and his signature under the job-risk notice. */
export function useInduction(isInternalDriver: boolean, fleetRole: string | undefined) {
  const navigation = useAppNavigation();
  const { examIsPass, examInfo, riskIsSign, notifyId } = useModel(
    users,
    ({ examIsPass, examInfo, riskIsSign, notifyId }) => ({ examIsPass, examInfo, riskIsSign, notifyId }),
  );

  // biome-ignore lint/correctness/useExhaustiveDependencies: an unanswered prompt is raised again when the notice flag moves
  useEffect(() => {
    if (examIsPass || !examInfo || fleetRole !== 'DRIVER') return;
    const choice = (text: string, then: () => void) => ({
      text,
      onPress() {
        // Marks the prompt as answered, whichever button was pressed, and not the exam as passed.
        // Without it the effect would raise the prompt again at the next change. It comes before
        // the follow-up step.
        users.update({ examIsPass: true });
        then();
      },
    });
    alert({
      title: '入职考试未通过，是否现在考试',
      buttons: [
        choice('取消', showNoticeIfUnsigned),
        choice('确定', () => navigation.navigate('DriverExam', examInfo)),
      ],
    });
  }, [examIsPass, examInfo, riskIsSign, fleetRole, navigation]);

  const readResult = useReadAgain(users.selectExamAndSignResult);
  useEffect(() => {
    if (!isInternalDriver) return;
    void readResult();
    void users.selectNotify();
  }, [isInternalDriver, readResult]);

  useOnFocus(showNoticeIfUnsigned);

  function goToSign() {
    // Takes the notice away before the signing page opens. As the value is no longer false, coming
    // back into focus does not raise the notice by itself.
    users.update({ riskIsSign: 'toRiskSign' });
    navigation.navigate('WriteName', { actionType: 'driverRiskSign' });
  }

  return { noticeShown: riskIsSign === 'showRisk', notifyId, goToSign };
}
