/*
 * Draws a list of questions in two ways: as a paper to fill in, and as a locked review of the
 * answers given. Neither view holds state: the paper gets its sheet through props and hands back a
 * whole new sheet for each choice, so the caller has to store that sheet and pass it in again
 * before the choice shows. Both views number the questions by position, and that number is the key
 * under which an answer is found.
 */
import { StyleSheet } from 'react-native';
import { LoadAgain } from '@/components/LoadAgain';
import { QelButton } from '@/components/QelButton';
import { ScreenRoot } from '@/components/ScreenRoot';
import { ScrollView } from '@/components/ScrollView';
import type { Awaiting } from '@/core/hooks/useLookUp';
import { RenderQuestion } from './RenderQuestion';
import { isComplete, withAnswer } from './rules';
import type { AnswerSheet, Question } from './types';

interface PaperProps {
  title: string;
  loading: boolean;
  questions: Question[];
  /** The load of the questions, unless they came with the route. */
  lookUps?: Awaiting[];
  sheet: AnswerSheet;
  onChange: (sheet: AnswerSheet) => void;
  onSubmit: () => void;
}

/**
 * The first question gets 1 and so reads `answerObj[1]`. The order of the list must stay the same
 * between paper and review, or answers land under other questions.
 */
const numbered = (questions: Question[]) => questions.map((data, position) => ({ data, index: position + 1 }));

/**
 * With three questions the button stays disabled until `answerObj` has three entries.
 */
export function ExamPaper({ title, loading, questions, lookUps = [], sheet, onChange, onSubmit }: PaperProps) {
  return (
    <ScreenRoot title={title} loading={loading}>
      <LoadAgain lookUps={lookUps} />
      <ScrollView contentContainerStyle={styles.page}>
        {numbered(questions).map(({ data, index }) => (
          <RenderQuestion
            key={index}
            data={data}
            index={index}
            answer={sheet.answerObj[index]}
            pressOption={(chosen) => onChange(withAnswer(sheet, chosen))}
          />
        ))}
        <QelButton disabled={!isComplete(sheet, questions.length)} onPress={onSubmit}>
          提交
        </QelButton>
      </ScrollView>
    </ScreenRoot>
  );
}

interface ReviewProps extends Pick<AnswerSheet, 'answerObj'> {
  questions: Question[];
  /** Shown under a right answer. */
  praise?: string;
  onRetry: () => void;
}

/**
 * Passes no `pressOption`, so nothing here can change the sheet.
 */
export function ExamReview({ questions, answerObj, praise, onRetry }: ReviewProps) {
  return (
    <ScreenRoot title="正确答案">
      <ScrollView contentContainerStyle={styles.page}>
        {numbered(questions).map(({ data, index }) => (
          <RenderQuestion key={index} isShowAns data={data} index={index} answer={answerObj[index]} praise={praise} />
        ))}
        <QelButton onPress={onRetry}>再考一次</QelButton>
      </ScrollView>
    </ScreenRoot>
  );
}

const styles = StyleSheet.create({ page: { gap: 12, padding: 12 } });
