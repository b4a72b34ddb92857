import { selectExamAndSignResult } from '@/core/api/induction';
import { WHETHER_YES_KEY } from '@/core/enums';
import { users } from '@/core/models/users';
import { consumeNavigationCallback } from '@/core/navigation/callbacks';
import { popToIfExistsElseNavigate } from '@/core/navigation/goBack';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { itsChange, itsFiles } from '@/core/send/marks';
import { useSend } from '@/core/send/useSend';
import { useDriverConfirm } from '@/features/costs/shared/useDriverConfirm';
import { training } from '@/features/training/course/model';
import { studyTimeCache } from '@/features/training/shared/studyTimeCache';
import type { WriteNameParams } from '../types';
import { readStudy, studyReport } from './studyReport';

/** Carries out what an uploaded signature was asked for. On a failure the screen stays, and so does the callback. */
export function useFollowUp(params: WriteNameParams) {
  const navigation = useAppNavigation();
  const { actionType, callbackId } = params;
  const confirmRefuelling = useDriverConfirm(params.actionType ? {} : params);
  const callBack = (fileId: string) => void consumeNavigationCallback(callbackId)?.(fileId);

  const [reportStudy] = useSend(training.recordStudy, {
    mark: itsFiles(readStudy),
    // A press that follows a lost answer comes with the same signature, uploaded anew.
    entriesOf: ({ signPic, ...report }) => report,
    onArrived({ courseId, signPic = '' }) {
      // Only now: after a failed report the driver would otherwise have to watch the whole video again.
      if (actionType === 'triaining' && courseId !== undefined) {
        void studyTimeCache.reset(users.getState().userData?.loginName, courseId);
      }
      callBack(signPic);
    },
    onDone() {
      if (actionType === 'triaining') navigation.goBack();
      else popToIfExistsElseNavigate(navigation, 'Training', { refreshEvaluateTab: true });
    },
  });

  // The screen leaves as soon as the notice counts as signed.
  const [signRiskNotice] = useSend(users.saveOrUpdateSignResult, {
    mark: itsChange(
      () => selectExamAndSignResult(),
      {},
      ({ isSign }) => isSign?.key === WHETHER_YES_KEY,
    ),
    entriesOf: () => null,
    tell: '',
    onArrived: () => users.update({ riskIsSign: true }),
  });

  return async (fileId: string) => {
    switch (params.actionType) {
      case 'driverRiskSign':
        callBack(fileId);
        return signRiskNotice({ signImgId: fileId });

      case 'triaining':
      case 'checkIn':
        return reportStudy(studyReport(params, fileId));

      case 'carHandover':
        callBack(fileId);
        return navigation.goBack();

      default:
        return confirmRefuelling(fileId);
    }
  };
}
