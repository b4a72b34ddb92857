/*
 * Draws one question as a card, open for answering or locked for review. It keeps no choice of its
 * own: a press builds the new answer, scores it against the question at once and passes both up,
 * and the mark moves when the parent renders again with that answer. In review the same scoring
 * decides whether the solution or the praise appears below the options.
 */
import { StyleSheet, View } from 'react-native';
import { ControlledCheckBox } from '@/components/ControlledCheckBox';
import { ControlledRadio } from '@/components/ControlledRadio';
import { Text } from '@/components/Text';
import { cardSurface, color, common, size } from '@/components/theme';
import { flagsOf, scoreOf, withFlag } from './rules';
import type { ChosenAnswer, Question, QuestionAnswer } from './types';

interface Props {
  data: Question;
  /** The question's number, from 1. */
  index: number;
  answer?: QuestionAnswer;
  pressOption?: (chosen: ChosenAnswer) => void;
  /** Review mode. */
  isShowAns?: boolean;
  /** In review, shown under a right answer. */
  praise?: string;
}

/**
 * Typed as `unknown[]` so that `includes` accepts a question without a type.
 */
const SINGLE_ANSWER_TYPES: readonly unknown[] = ['QUESTION_TRUE_FALSE', 'QUESTION_SINGLE_CHOICE'];

/**
 * An unanswered question has no entry in the sheet, so `answer` falls back to '', which `flagsOf`
 * reads as no flags.
 */
export function RenderQuestion({ data, index, answer = '', pressOption, isShowAns = false, praise }: Props) {
  const multiple = data.type === 'QUESTION_MULTIPLE_CHOICE';
  // A question whose type is missing or not one of the three is drawn without options.
  const options = multiple || SINGLE_ANSWER_TYPES.includes(data.type) ? data.options : [];
  // Rightness is read off the score, which takes for granted that a question is worth more than 0
  // points.
  const isRight = scoreOf(data, answer) > 0;
  // Scores the answer being chosen, not the one on show. For "AC" worth 5, ticking C after A sends
  // ['A', 'C'] with 5 points; unticking A then sends ['C'] with 0.
  const choose = (quesAns: QuestionAnswer) => pressOption?.({ index, quesAns, score: scoreOf(data, quesAns) });

  return (
    <View testID={`question-${index}`} style={styles.card}>
      <Text style={styles.title}>{`${index}、${data.title}`}</Text>
      {options.map(({ flag, label }) => {
        // `flagsOf` makes the check the same for a single flag and a list. Options of one question
        // need different flags, or they would be marked together.
        const control = {
          checked: flagsOf(answer).includes(flag),
          disabled: isShowAns,
          dimWhenDisabled: false,
          textStyle: styles.label,
        };
        // A checkbox adds its flag to the answer or takes it out, giving a list; a radio replaces
        // the answer with its bare flag.
        return (
          <View key={label} style={styles.option}>
            {multiple ? (
              <ControlledCheckBox {...control} onChange={(ticked) => choose(withFlag(answer, flag, ticked))}>
                {label}
              </ControlledCheckBox>
            ) : (
              <ControlledRadio {...control} style={styles.radio} onPress={() => choose(flag)}>
                {label}
              </ControlledRadio>
            )}
          </View>
        );
      })}
      {isShowAns && !isRight ? (
        <View style={styles.solution}>
          <Text style={styles.solutionText}>{`正确答案：${data.rightFlags.join('')}`}</Text>
          <Text style={styles.solutionText}>{`解析：${data.analysis}`}</Text>
        </View>
      ) : null}
      {isShowAns && isRight && praise ? <Text style={styles.praise}>{praise}</Text> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { ...cardSurface, gap: 10, padding: 14 },
  title: { ...common.borderBottom, paddingBottom: 10, fontSize: size.main, lineHeight: 24, fontWeight: size.midWeight },
  option: {
    ...common.borderContent,
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 50,
    paddingHorizontal: 12,
    borderRadius: 4,
  },
  radio: { flex: 1, marginRight: 0, marginBottom: 0 },
  label: { paddingVertical: 14, fontSize: size.minor, lineHeight: 20 },
  solution: { gap: 4, padding: 10, borderRadius: 4, backgroundColor: '#FFF1F0' },
  solutionText: { fontSize: size.minor, lineHeight: 20, color: color.font.textEmphasisTips },
  praise: { fontSize: size.minor, color: '#22dd11' },
});
