/*
 * Shows how an exam ended: a score as large as the page allows, the verdict, a note on the pass
 * mark and the buttons for what comes next. The single flag `failed`, worked out from the score
 * and the pass mark on each render, decides the colour, the wording and what the main button does.
 * Where each button leads is left to the callbacks of the calling screen.
 */
import { StyleSheet, View } from 'react-native';
import { windowWidth } from '@/components/dimensions';
import { QelButton } from '@/components/QelButton';
import { ScreenRoot } from '@/components/ScreenRoot';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import { isFailed } from './rules';

interface Props {
  userScore?: number | string;
  passScore?: number | string;
  /** What the note calls a score below the pass mark. */
  failWord: string;
  /** Offers a failed candidate the course again. */
  onStudyAgain?: () => void;
  /**
   * The main button calls this after a fail and `onConfirm` after a pass.
   */
  onRetry: () => void;
  onConfirm: () => void;
  onReview: () => void;
}

/**
 * Both the padding of `outcome` and the width left for the score use this, so the font size fits
 * the space that is really there.
 */
const SIDE_GAP = 12;
/** The widest digit of the usual fonts, in parts of their size, with room for a browser that enlarges all text. */
const DIGIT_WIDTH = 0.65 * 1.3;

/**
 * On a window 360 wide, 336 remain: "100" gets 336 / (3 × 0.845), about 132, while "80" would get
 * about 199 and is held at 184.
 */
const fittingSize = (score: number) =>
  Math.min(184, (windowWidth - 2 * SIDE_GAP) / (String(score).length * DIGIT_WIDTH));

export function ExamResult({ userScore, passScore, failWord, onStudyAgain, onRetry, onConfirm, onReview }: Props) {
  // The score may come as text, so "85" becomes 85; a missing or unreadable one counts as 0 and
  // never shows as NaN.
  const score = Number(userScore) || 0;
  const failed = isFailed(score, passScore);
  // Used for the note alone, where a missing pass mark leaves a gap instead of the word
  // "undefined".
  const mark = passScore ?? '';
  const tint = { color: failed ? color.font.textEmphasisTips : color.theme };

  return (
    <ScreenRoot noHeader>
      <View style={styles.outcome}>
        <Text
          numberOfLines={1}
          adjustsFontSizeToFit
          // It is as large as the page allows already.
          allowFontScaling={false}
          style={[styles.score, tint, { fontSize: fittingSize(score) }]}
        >
          {score}
        </Text>
        <Text style={[styles.verdict, tint]}>{failed ? '不合格' : '合格'}</Text>
        <Text style={styles.note}>
          {`注：总分100分，低于${mark}分即${failWord}，需要重新考试；高于${mark}分即通过测试。`}
        </Text>
      </View>
      <View style={styles.buttons}>
        {failed && onStudyAgain ? (
          <QelButton color="#F44336" textStyle={styles.studyAgain} onPress={onStudyAgain}>
            再看一次
          </QelButton>
        ) : null}
        <QelButton onPress={failed ? onRetry : onConfirm}>{failed ? '再考一次' : '确认'}</QelButton>
        <QelButton type="cancel" onPress={onReview}>
          查看正确答案
        </QelButton>
      </View>
    </ScreenRoot>
  );
}

/**
 * The line height of the score stays above 184, the largest size that `fittingSize` gives.
 */
const styles = StyleSheet.create({
  outcome: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: SIDE_GAP },
  score: { lineHeight: 210 },
  verdict: { fontSize: size.H2, fontWeight: size.midWeight },
  note: { margin: 20, fontSize: size.minor, lineHeight: 22, color: color.font.textTips },
  buttons: { gap: 12, padding: 16, paddingBottom: 32 },
  studyAgain: { fontSize: size.minor, color: '#000000' },
});
