/*
 * Logs in at the fuel partner and shows the returned address in a web view. The log-in runs
 * through useOpening, whose state drives the progress bar and the offer to load again. The result
 * is kept separately as an address or a missing account, and the web view has no source until
 * there is an address.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { windowWidth } from '@/components/dimensions';
import { useOpening } from '@/components/hooks/useOpening';
import { AboveBar } from '@/components/kit/AboveBar';
import { Glyph } from '@/components/kit/Glyph';
import { LoadAgain } from '@/components/LoadAgain';
import { Text } from '@/components/Text';
import { color, common, size } from '@/components/theme';
import { showAlert } from '@/core/alerts';
import { isPending } from '@/core/hooks/useLookUp';
import { dataOf, FAILED, isAnswered } from '@/core/http/envelope';
import { IndeterminateBar } from '@/forms/widgets/IndeterminateBar';
import { WebView } from '@/platform/webView/WebView';
import { zhaoYouLogin } from './api';
import { readPartnerAddress } from './rules';

function usePartnerLogin() {
  const [login, setLogin] = useState<{ address?: string; hasNoAccount: boolean }>();
  const opening = useOpening(async (isWanted) => {
    const answer = await zhaoYouLogin();
    // If the result is no longer wanted or no answer came, the login state stays untouched.
    if (!isWanted() || !isAnswered(answer)) return undefined;
    const data = dataOf(answer);
    const address = data ? readPartnerAddress(data) : undefined;
    // The alert is for data that yields no address. An answer without data raises none, so a
    // refused account is not reported twice.
    if (data && !address) showAlert('苇塘加油登录错误，请重试或联系管理员');
    // An answer with the failed code is still an answer: it leads to the panel about the account,
    // not to an offer to try again.
    setLogin({ address, hasNoAccount: answer?.code === FAILED });
    return answer;
  });
  return { login, opening };
}

/** The fuel partner's own web page. */
export default function PemoScreen() {
  const { login, opening } = usePartnerLogin();
  return (
    <AboveBar>
      {isPending(opening) ? (
        <IndeterminateBar width={windowWidth} height={2} tint={color.background.emphasisBg} />
      ) : null}
      <LoadAgain lookUps={[opening]} />
      {login?.hasNoAccount ? (
        <View style={styles.panel}>
          <Glyph name="information-o" size={56} color={color.font.textWarn} />
          <Text style={styles.title}>温馨提示</Text>
          <Text style={styles.message}>当前账号未开通，请联系车队长处理</Text>
        </View>
      ) : null}
      <WebView title="苇塘加油" source={login?.address ? { uri: login.address } : undefined} style={common.flex1} />
    </AboveBar>
  );
}

const styles = StyleSheet.create({
  panel: { padding: 32, alignItems: 'center', gap: 12, backgroundColor: color.background.blockBg },
  title: { fontSize: size.H3 },
  message: { color: color.font.textTips, textAlign: 'center' },
});
