/*
 * Shows a service user's number and name above a column of account buttons, with the app version
 * at the foot. Refreshing permissions and signing out come from a hook that the driver's tab uses
 * too, while the other two buttons open screens.
 */
import { StyleSheet, View } from 'react-native';
import { useInsets } from '@/components/hooks/useInsets';
import { Button } from '@/components/kit/Button';
import { Glyph } from '@/components/kit/Glyph';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import { useUser } from '@/core/hooks/useUser';
import { globalModel } from '@/core/models/global';
import type { ScreenProps } from '@/core/navigation/types';
import { useLoading } from '@/core/store/hooks';
import { useAccountActions } from './useAccountActions';

/** The account page of service users, who have no mine tab. */
export default function UserCenterScreen({ navigation }: ScreenProps<'UserCenter'>) {
  const user = useUser();
  const insets = useInsets();
  // The busy state is read from the global model's `authToken` and not from the button, so this
  // screen need not track the request itself.
  const refreshing = useLoading(globalModel, 'authToken');
  const { refreshPermissions, signOut, version } = useAccountActions();
  // The label serves as text and as React key, so it must stay unique. The remaining fields are
  // spread onto the button, which is how `loading` reaches the first one alone.
  const actions = [
    { label: '刷新权限', onPress: refreshPermissions, loading: refreshing },
    { label: '修改密码', onPress: () => navigation.push('EditPassWord') },
    { label: '分享APP', onPress: () => navigation.push('ShareAPP') },
    { label: '退出登录', onPress: signOut },
  ];

  // The bottom padding adds 20 to the system inset, so an inset of 34 gives 54. Without a login
  // name its line is left out, but the name line stays, with nothing after the colon.
  return (
    <View style={[styles.page, { paddingBottom: insets.bottom + 20 }]}>
      <View style={styles.person}>
        <View style={styles.avatar}>
          <Glyph name="user" size={44} color={color.icon.light} />
        </View>
        {user?.loginName ? <Text style={styles.line}>{`工号：${user.loginName}`}</Text> : null}
        <Text style={styles.line}>{`姓名：${user?.userName ?? ''}`}</Text>
      </View>
      {actions.map(({ label, ...action }) => (
        <Button key={label} size="large" color={color.navy} textStyle={styles.label} {...action}>
          {label}
        </Button>
      ))}
      <Text style={styles.version}>{`版本: V${version}`}</Text>
    </View>
  );
}

/**
 * The avatar's radius is half its side of 80, which makes it a circle. The automatic top margin of
 * the version takes up the free height and pushes it to the foot.
 */
const styles = StyleSheet.create({
  page: { flex: 1, gap: 16, paddingHorizontal: 24, backgroundColor: color.background.pageBg },
  person: { alignItems: 'center', gap: 6, paddingTop: 36, paddingBottom: 16 },
  avatar: {
    width: 80,
    height: 80,
    marginBottom: 10,
    borderRadius: 40,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: color.navy,
  },
  line: { fontSize: size.main },
  label: { fontSize: size.main },
  version: { marginTop: 'auto', textAlign: 'center', fontSize: size.tips, color: color.font.textTips },
});
