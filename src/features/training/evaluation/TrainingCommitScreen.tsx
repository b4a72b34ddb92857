/*
 * Serves both to fill in the evaluation of an on-site course and to view a finished one, depending
 * on the route's `type`. In both cases scores and advice are read from the training model: a
 * lookup fills them when viewing, and the stars and text box write them otherwise. Submitting
 * builds the evaluation from these entries, sets a refresh flag on arrival and goes back when
 * done. The advice is optional, but the button stays disabled until all four questions have a
 * score.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { StarRate } from '@/components/cards/StarRate';
import { ListEmptyComponent } from '@/components/list/ListEmptyComponent';
import { QelButton } from '@/components/QelButton';
import { ScreenRoot } from '@/components/ScreenRoot';
import { ScrollView } from '@/components/ScrollView';
import { Text } from '@/components/Text';
import { cardSurface, color, common, size } from '@/components/theme';
import { useLookUp } from '@/core/hooks/useLookUp';
import { globalModel } from '@/core/models/global';
import type { ScreenProps } from '@/core/navigation/types';
import { itsChange } from '@/core/send/marks';
import { useSend } from '@/core/send/useSend';
import { useLoading, useModel } from '@/core/store/hooks';
import { TulvTextarea } from '@/forms/widgets/TulvTextarea';
import { selectEvaluateById } from '../course/api';
import { training } from '../course/model';
import {
  ADVICE_LIMIT,
  evaluationOf,
  isAnswered,
  isEvaluatedSo,
  POINTS_PER_STAR,
  QUESTIONS,
  scoreOfStar,
  withStar,
} from './rules';

export default function TrainingCommitScreen({ navigation, route }: ScreenProps<'TrainingCommit'>) {
  const { courseInfoId, type, title, fromWhichPage } = route.params;
  // Any other `type` opens the form for editing.
  const viewing = type === 'FINISH_EVALUATE';
  const inputScore = useModel(training, (state) => state.inputScore);
  const inputContent = useModel(training, (state) => state.inputContent);
  const loading = useLoading(training, 'selectEvaluateById');

  // The loaded entries reach the form through the model; `stored` itself only decides below
  // whether there is something to show.
  const stored = useLookUp(training.selectEvaluateById, viewing ? { courseInfoId } : undefined);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each course has an evaluation of its own
  useEffect(() => {
    // A load begun for a viewed evaluation may still be running. Outdating it keeps its answer
    // from overwriting what the driver enters here.
    if (!viewing) void training.abandonEvaluationLoad();
  }, [viewing, courseInfoId]);

  const [submit, submitting] = useSend(training.saveEvaluate, {
    // Collects the entries from the model's current scores and advice; the course id comes from
    // the route.
    prepare: () => evaluationOf(courseInfoId, inputScore, inputContent),
    about: courseInfoId,
    // A course has one evaluation by each driver, and none until it has been sent.
    mark: itsChange(() => selectEvaluateById({ courseInfoId }), { courseInfoId }, isEvaluatedSo),
    onArrived() {
      // The flag to set depends on where the screen was opened: the home screen's is in the global
      // model, the other one in the training model.
      if (fromWhichPage === 'home') globalModel.update({ refreshHomeEvaluateWindow: true });
      else training.update({ refreshEvaluatePage: true });
    },
    onDone: () => navigation.goBack(),
  });

  // Until the lookup has data, the model may still hold the entries of another evaluation, so the
  // form is not drawn with them.
  if (viewing && !stored.data) {
    return (
      <ScreenRoot title={title} loading={loading}>
        <ListEmptyComponent load={stored} />
      </ScreenRoot>
    );
  }
  return (
    <ScreenRoot title={title} loading={loading || submitting}>
      <ScrollView>
        <View style={styles.card}>
          {QUESTIONS.map(({ category, text, levels }, question) => {
            // Scores are points, not stars: 15 is drawn as 15 / 5 = 3 stars and darkens the first
            // three level texts, whose thresholds are 5, 10 and 15. A missing score counts as 0,
            // which darkens none.
            const score = inputScore[question] ?? 0;
            return (
              <View key={category} testID={`question-${question + 1}`} style={styles.question}>
                <Text style={[styles.text, styles.red]}>{category + text}</Text>
                <StarRate
                  rating={score / POINTS_PER_STAR}
                  disabled={viewing}
                  style={styles.stars}
                  onPress={(star) => training.update({ inputScore: withStar(inputScore, question, star) })}
                />
                <View style={styles.levels}>
                  {levels.map((level, star) => (
                    <Text key={level} style={[styles.level, score >= scoreOfStar(star) && styles.reached]}>
                      {level}
                    </Text>
                  ))}
                </View>
              </View>
            );
          })}
          <View style={styles.question}>
            <Text style={styles.text}>5、您对这次培训的内容和形式等有什么 建议可以写下来，我们会认真听取</Text>
            <TulvTextarea
              placeholder="请输入您的建议..."
              value={inputContent}
              maxLength={ADVICE_LIMIT}
              disabled={viewing}
              containerStyle={styles.advice}
              onChangeText={(advice) => training.update({ inputContent: advice.slice(0, ADVICE_LIMIT) })}
            />
          </View>
          <QelButton
            disabled={viewing || !isAnswered(inputScore)}
            qelBtnColor={color.btn.disable}
            onPress={() => submit()}
          >
            提交评价
          </QelButton>
        </View>
      </ScrollView>
    </ScreenRoot>
  );
}

/**
 * `reached` is listed after `level` where both apply, so its darker colour wins.
 */
const styles = StyleSheet.create({
  card: { ...cardSurface, gap: 20, margin: 12, padding: 14 },
  question: { gap: 8 },
  text: { fontSize: size.minor, lineHeight: 22 },
  red: { color: color.label.tips },
  stars: { gap: 0, justifyContent: 'space-around' },
  levels: { flexDirection: 'row' },
  level: { flex: 1, fontSize: size.tips, textAlign: 'center', color: '#ccc' },
  reached: { color: '#333' },
  advice: { ...common.borderContent, height: 150, padding: 8, borderRadius: 4 },
});
