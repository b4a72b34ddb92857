/*
 * Introduces fraud reporting: a banner, the policy on reports, a link to a course on the subject
 * and a button that opens the report form. It reads nothing from the server; the texts and the
 * course are constants. The button stands outside the scroll view, so it stays in reach however
 * long the policy gets.
 */
import { StyleSheet, View } from 'react-native';
import { SvgXml } from 'react-native-svg';
import { QelButton } from '@/components/QelButton';
import { ScreenRoot } from '@/components/ScreenRoot';
import { ScrollView } from '@/components/ScrollView';
import { Text } from '@/components/Text';
import { TouchableOpacityEm } from '@/components/TouchableOpacityEm';
import { color, size } from '@/components/theme';
import type { ScreenProps } from '@/core/navigation/types';
import { fraudReportBanner } from '../pictures';

/**
 * Pairs of heading and paragraph. The heading is also the React key, so it must differ from pair
 * to pair.
 */
const POLICY = [
  ['1.保护举报人隐私', '集团对举报人的身份严格保密。对举报人进行打击报复的，一经发现，从严处理。'],
  ['2.实名优先政策', '集团鼓励实名举报。对署真实姓名的举报，优先受理，并及时答复。'],
  ['3.查实奖励政策', '举报经查证属实的，视案件情况给予举报人2,000元至50,000元的现金奖励，奖励保密发放。'],
];

/**
 * The params for the 'Material' screen. `as const` keeps `type` as the literal 'headquarter'
 * rather than any string. The screen is opened with `push`, which adds a new one even if another
 * 'Material' is already in the stack.
 */
const COURSE = { courseId: 16, type: 'headquarter', title: '反舞弊知识宣讲' } as const;

export default function FraudReportScreen({ navigation }: ScreenProps<'FraudReport'>) {
  return (
    <ScreenRoot title="舞弊举报" containerStyle={styles.page}>
      <SvgXml xml={fraudReportBanner} width="100%" height={200} />
      <ScrollView contentContainerStyle={styles.policy}>
        <Text role="heading" style={[styles.heading, styles.title]}>
          澜驰集团反舞弊政策
        </Text>
        {POLICY.map(([heading, paragraph]) => (
          <View key={heading}>
            <Text style={styles.heading}>{heading}</Text>
            <Text style={styles.text}>{paragraph}</Text>
          </View>
        ))}
        <TouchableOpacityEm role="link" onPress={() => navigation.push('Material', COURSE)}>
          <Text style={[styles.text, styles.centred]}>
            点击查看<Text style={[styles.text, styles.link]}>《反舞弊知识宣讲》</Text>
          </Text>
        </TouchableOpacityEm>
      </ScrollView>
      <QelButton style={styles.button} onPress={() => navigation.navigate('FillFraudReport')}>
        我要举报
      </QelButton>
    </ScreenRoot>
  );
}

/**
 * `title` is applied after `heading` and so overrides its font size and bottom margin; the weight
 * and centring still come from `heading`.
 */
const styles = StyleSheet.create({
  page: { backgroundColor: color.background.blockBg },
  policy: { padding: 16, gap: 16 },
  heading: { marginBottom: 6, textAlign: 'center', fontSize: size.main, fontWeight: size.midWeight },
  title: { marginBottom: 0, fontSize: size.H3 },
  text: { fontSize: size.minor, lineHeight: 22 },
  centred: { textAlign: 'center' },
  link: { color: color.font.textLink },
  button: { height: 45, margin: 16 },
});
