/*
 * Drives the SMS code pad through one visit with the API mocked to refuse each code, and checks
 * what is sent, how the error looks, when the way back appears and what leaving resets.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { screen } from '@testing-library/react-native';
import { verifyMsg } from '@/core/api/access';
import type { ParamList } from '@/core/navigation/types';
import { pass, press, show } from '@/testing/uploadRig';
import { smslogin } from './model';
import VerificationScreen from './VerificationScreen';

jest.mock('@/core/api/access');
jest.mock('@/platform/alert');
// Lets the 60-second countdown run out without real waiting.
jest.useFakeTimers();

const Stack = createStackNavigator<ParamList>();

test('the fifth digit sends the code, a sixth does nothing, and a wrong one can be corrected', async () => {
  jest.mocked(verifyMsg).mockResolvedValue({ code: 0, message: '验证码错误' });
  smslogin.update({ mobile: '13800001001', nextRandomode: 'sms-1' });
  show(
    <NavigationContainer>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="Verification" component={VerificationScreen} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  expect(screen.getByText('60"')).toBeOnTheScreen();
  // Delete on the empty code changes nothing; 20468 is sent at its fifth digit, 9 is ignored, and
  // delete then 1 sends 20461.
  for (const key of ['删除', ...'204689', '删除', '1']) await press(key);
  expect(jest.mocked(verifyMsg).mock.calls).toEqual(
    ['20468', '20461'].map((phoneKaptcha) => [{ mobile: '13800001001', nextRandomode: 'sms-1', phoneKaptcha }]),
  );
  // The boxes come before the keys, so the first 2 is the entered digit.
  expect(screen.getAllByText('2')[0]).toHaveStyle({ color: '#FF7D77' });

  expect(screen.queryByText('重新验证')).toBeNull();
  await pass(60_000);
  expect(screen.getByText('重新验证')).toBeOnTheScreen();
  screen.unmount();
  expect(smslogin.getState()).toMatchObject({ phoneKaptcha: '', verifyCodeError: false, resetVerify: true });
});
