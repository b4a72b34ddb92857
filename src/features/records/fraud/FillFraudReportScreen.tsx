/*
 * Takes a new fraud report from the driver, in a form set between a preface and a promise of
 * confidentiality; the header link leads to the reports filed before. The form's rows are held in
 * state, because the choice of a type changes which of them show. On sending, `reportBody` turns
 * the values into the request for `insertFraudReport`. `readLatestReports` supplies the mark of
 * the sending: it reads back reports on the same person together with their files.
 */
import { StyleSheet, View } from 'react-native';
import { SvgXml } from 'react-native-svg';
import { HeaderLink } from '@/components/HeaderLink';
import { ScreenRoot } from '@/components/ScreenRoot';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import { popToIfExistsElseNavigate } from '@/core/navigation/goBack';
import type { ScreenProps } from '@/core/navigation/types';
import { itsFiles } from '@/core/send/marks';
import { useFormData } from '@/forms/useFormData';
import { fraudReportLogo } from '../pictures';
import { ReportForm } from '../ReportForm';
import { insertFraudReport } from './api';
import { reportRows } from './formRows';
import { HotLine } from './HotLine';
import { readLatestReports } from './readLatestReports';
import { reportBody } from './rules';

/**
 * Each note is split into the text before, the stressed part and the text after. The stressed part
 * also serves as the React key in `Preface`, so no two notes may share it.
 */
const NOTES = [
  ['1.请举报人员本着实事求是的原则，举报时', '提供相关证据', '，便于后期调查'],
  ['2. ', '鼓励举报人员实名举报', '， 审计监察部对举报人的信息保密'],
];

export default function FillFraudReportScreen({ navigation }: ScreenProps<'FillFraudReport'>) {
  const [rows, { updateData }] = useFormData(reportRows());
  return (
    <ScreenRoot
      title="舞弊举报"
      headerRight={<HeaderLink label="上报记录" onPress={() => navigation.navigate('FraudReportRecords')} />}
    >
      <ReportForm
        data={rows}
        topExtra={<Preface />}
        bottomExtra={<Assurance />}
        onItemChange={(name, value) => {
          // No other field affects the rows. Choosing "其他" passes 'other', which shows the input
          // for the driver's own wording; choosing '吃空饷' hides that input again.
          if (name === 'reportType') updateData(reportRows(value));
        }}
        toBody={reportBody}
        send={insertFraudReport}
        sending={{
          mark: itsFiles(readLatestReports),
          onDone: () => popToIfExistsElseNavigate(navigation, 'Home'),
        }}
      />
    </ScreenRoot>
  );
}

function Preface() {
  return (
    <View style={styles.block}>
      <View style={styles.emblem}>
        <SvgXml xml={fraudReportLogo} width={200} height={100} />
        <Text role="heading" style={[styles.stressed, styles.title]}>
          人品舞弊举报
        </Text>
      </View>
      {NOTES.map(([before, stressed, after]) => (
        <Text key={stressed} style={styles.text}>
          {before}
          <Text style={[styles.text, styles.stressed]}>{stressed}</Text>
          {after}
        </Text>
      ))}
    </View>
  );
}

function Assurance() {
  return (
    <View style={styles.block}>
      <Text style={[styles.text, styles.hint]}>
        为了便于后续跟进调查，请您详细描述投诉内容，如实填写手机号，我们会对您的个人信息及投诉内容进行严格的保密。
      </Text>
      <HotLine lead="你也可以一键拨打" />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { paddingHorizontal: 16, paddingVertical: 12, gap: 8 },
  emblem: { alignItems: 'center', gap: 4 },
  title: { fontSize: size.H3 },
  text: { fontSize: size.minor, lineHeight: 22 },
  stressed: { fontWeight: 'bold', color: color.font.textEmphasisTips },
  hint: { color: color.font.textTips },
});
