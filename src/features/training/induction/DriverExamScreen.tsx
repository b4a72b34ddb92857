import { toWhether } from '@/core/enums';
import { lostIf } from '@/core/hooks/useLookUp';
import { useOnFocus } from '@/core/hooks/useOnFocus';
import { useSingleFlight } from '@/core/hooks/useSingleFlight';
import type { ScreenProps } from '@/core/navigation/types';
import { useLoading, useModel } from '@/core/store/hooks';
import { ExamPaper } from '../exam/ExamPaper';
import { isFailed, totalOf } from '../exam/rules';
import { driverExam } from './model';
import { toQuestion } from './rules';

export default function DriverExamScreen({ navigation, route }: ScreenProps<'DriverExam'>) {
  const { trainId, examResultId } = route.params;
  const { examInfo, examQueList, answerObj, scoreObj, isExamLost } = useModel(driverExam, (state) => state);
  const loading = useLoading(driverExam, 'selectExam');
  const sheet = { answerObj, scoreObj };

  useOnFocus(() => {
    void driverExam.reset();
    void driverExam.selectExam({ trainId });
  });

  const [submit, submitting] = useSingleFlight(async () => {
    const { passScore } = examInfo;
    const result = { examResultId, trainId, userScore: totalOf(sheet) };
    const isPass = toWhether(!isFailed(result.userScore, passScore));
    await driverExam.saveOrUpdateExamResult({ ...result, isPass });
    if (!driverExam.getState().examFinished) return;
    if (navigation.isFocused()) navigation.navigate('DriverExamResult', { ...result, passScore });
    driverExam.update({ examFinished: false });
  });

  return (
    <ExamPaper
      title={examInfo.trainName || '考试培训'}
      loading={loading || submitting}
      questions={examQueList.map(toQuestion)}
      lookUps={[lostIf(isExamLost, () => driverExam.selectExam({ trainId }))]}
      sheet={sheet}
      onChange={driverExam.update}
      onSubmit={submit}
    />
  );
}
