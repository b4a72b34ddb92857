/*
 * Asks for consent when log-in is pressed without the tick, with a link to read the policy first.
 * It keeps no state and does not close itself: in ConsentGate refusing only hides it, while
 * agreeing ticks the box, hides it and goes on with the log-in.
 */
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/kit/Button';
import { Text } from '@/components/Text';
import { size } from '@/components/theme';
import { Prompt, promptStyles } from '../Prompt';
import { PolicyLink } from './Policy';

export function TipsModal({ visible, onDisagree, onAgree }: { visible: boolean; onDisagree(): void; onAgree(): void }) {
  return (
    <Prompt visible={visible} title="温馨提示" width={280}>
      <View style={styles.line}>
        <Text style={styles.text}>请阅读并同意</Text>
        <PolicyLink />
      </View>
      <View style={promptStyles.buttonRow}>
        <Button style={promptStyles.button} textStyle={styles.text} onPress={onDisagree}>
          不同意
        </Button>
        <Button type="primary" style={promptStyles.button} textStyle={styles.text} onPress={onAgree}>
          同意并继续
        </Button>
      </View>
    </Prompt>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: size.minor },
});
