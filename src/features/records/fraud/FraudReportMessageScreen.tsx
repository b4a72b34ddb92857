/*
 * Shows the messages exchanged over one report, with the hotline below them. The look-up runs the
 * model's effect, which puts the messages into the store; the rows are drawn from there, while
 * `thread` only tells whether the reading was lost. Going back asks the list to refresh itself.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { LoadAgain } from '@/components/LoadAgain';
import { ScreenRoot } from '@/components/ScreenRoot';
import { ScrollView } from '@/components/ScrollView';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import { isLost, useLookUp } from '@/core/hooks/useLookUp';
import type { ScreenProps } from '@/core/navigation/types';
import { useLoading, useModel } from '@/core/store/hooks';
import { HotLine } from './HotLine';
import { MessageRow } from './MessageRow';
import { fraudReport } from './model';

export default function FraudReportMessageScreen({ navigation, route }: ScreenProps<'FraudReportMessage'>) {
  const id = route.params.fraudReportId;
  const messages = useModel(fraudReport, (state) => state.messageRecords);
  // The string must be the name of the effect that reads the messages, or the loading state would
  // follow something else.
  const loading = useLoading(fraudReport, 'selectFraudMsgRecordByFraudReportId');

  // A new `id` asks for another report's messages. The cleanup below empties the store on that
  // change and on leaving, so one report's messages don't stand under another.
  const thread = useLookUp(fraudReport.selectFraudMsgRecordByFraudReportId, { id });
  // biome-ignore lint/correctness/useExhaustiveDependencies: another report lets go of the former one's messages
  useEffect(() => () => fraudReport.resetState('messageRecords'), [id]);

  return (
    <ScreenRoot
      title="消息"
      loading={loading}
      backFun={() => navigation.navigate('FraudReportRecords', { refresh: true })}
    >
      <LoadAgain lookUps={[thread]} />
      <ScrollView contentContainerStyle={styles.thread}>
        {messages.map((message) => (
          <MessageRow key={message.fraudMsgRecordId} message={message} />
        ))}
        {messages.length === 0 && !isLost(thread) ? <Text style={styles.empty}>暂无消息</Text> : null}
        <HotLine lead="您可以一键拨打" />
      </ScrollView>
    </ScreenRoot>
  );
}

const styles = StyleSheet.create({
  thread: { padding: 16, gap: 16 },
  empty: { marginVertical: 24, textAlign: 'center', fontSize: size.minor, color: color.font.textTips },
});
