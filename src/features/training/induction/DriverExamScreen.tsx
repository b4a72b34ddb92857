/*
 * Runs one attempt at an induction exam, from loading the questions to sending the result and
 * opening the result screen. The scoring happens here on the device: each choice is rated as it is
 * made, and the points are added up when the paper is handed in. Questions and answers live in the
 * `driverExam` model, the ids come from the route.
 */
import { toWhether } from '@/core/enums';
import { lostIf } from '@/core/hooks/useLookUp';
import { useOnFocus } from '@/core/hooks/useOnFocus';
import type { ScreenProps } from '@/core/navigation/types';
import { itsNewRecord } from '@/core/send/marks';
import { useSend } from '@/core/send/useSend';
import { useLoading, useModel } from '@/core/store/hooks';
import { ExamPaper } from '../exam/ExamPaper';
import { isFailed, totalOf } from '../exam/rules';
import { saveOrUpdateExamResult, selectExamResultPage } from './api';
import { driverExam, PAGE_SIZE } from './model';
import { hasResult, toQuestion } from './rules';

export default function DriverExamScreen({ navigation, route }: ScreenProps<'DriverExam'>) {
  const { trainId, examResultId } = route.params;
  const { examInfo, examQueList, answerObj, scoreObj, isExamLost } = useModel(driverExam, (state) => state);
  const loading = useLoading(driverExam, 'selectExam');
  // Kept in the model and not in local state, so `RightAnswersScreen` can still show these answers
  // after the paper is handed in.
  const sheet = { answerObj, scoreObj };

  useOnFocus(() => {
    // Clearing comes before loading, so a retry starts blank and the previous exam does not stay
    // on show while the next one loads.
    void driverExam.reset();
    void driverExam.selectExam({ trainId });
  });

  const { passScore } = examInfo;
  const [submit, submitting] = useSend(saveOrUpdateExamResult, {
    prepare() {
      // Four right answers at 20 points make 80, which is not a fail when the pass mark is 80.
      const userScore = totalOf(sheet);
      return { examResultId, trainId, userScore, isPass: toWhether(!isFailed(userScore, passScore)) };
    },
    about: trainId,
    mark: itsNewRecord(
      () => selectExamResultPage({ page: 1, rows: PAGE_SIZE }),
      hasResult,
      // An exam that he has never taken has no time.
      ({ examTime }) => examTime || 0,
    ),
    tell: '',
    // The verdict sent is left out and the pass mark added: the result screen judges again from
    // the two numbers, with the same `isFailed`.
    onDone: (_, { isPass: _verdict, ...result }) => navigation.navigate('DriverExamResult', { ...result, passScore }),
  });

  // `update` can serve as `onChange` directly, because the two fields of a sheet bear the same
  // names as those in the model.
  return (
    <ExamPaper
      title={examInfo.trainName || '考试培训'}
      loading={loading || submitting}
      questions={examQueList.map(toQuestion)}
      lookUps={[lostIf(isExamLost, () => driverExam.selectExam({ trainId }))]}
      sheet={sheet}
      onChange={driverExam.update}
      onSubmit={() => submit()}
    />
  );
}
