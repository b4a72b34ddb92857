import { StyleSheet, View } from 'react-native';
import { LoadAgain } from '@/components/LoadAgain';
import { LoadingCover } from '@/components/Loading';
import { NewDrawer } from '@/components/NewDrawer';
import { QelButton } from '@/components/QelButton';
import { ScrollView } from '@/components/ScrollView';
import { SendBoundary } from '@/core/send/SendBoundary';
import { TulvForm } from '@/forms/schema/TulvForm';
import { schema } from './schema';
import { APP_CARD_STATUS } from './types';
import { type MakeUpProps, useMakeUpForm } from './useMakeUpForm';

/** The application for a missed clock-in. Mounting opens it, so each opening starts with an empty form. */
export function PatchClockDrawer(props: MakeUpProps) {
  return (
    <NewDrawer isOpen drawerTitle="补卡申请" drawerHeight="73%" closeDrawer={props.setVisible}>
      {/* Only its content is frozen while it is sent: the drawer can be closed at any time. */}
      <SendBoundary>
        <Application {...props} />
      </SendBoundary>
    </NewDrawer>
  );
}

function Application(props: MakeUpProps) {
  const { form, apply, place, located, busy } = useMakeUpForm(props);
  return (
    <View style={styles.content}>
      <LoadAgain lookUps={[place]} />
      <ScrollView contentContainerStyle={styles.form}>
        <TulvForm form={form} schema={schema(props.type === APP_CARD_STATUS.ARRIVE_APP)} onValidateSubmit={apply} />
      </ScrollView>
      <QelButton disabled={!located} style={styles.confirm} onPress={form.submit}>
        确认
      </QelButton>
      {/* Not the drawer's own mask, under which it could not be closed. Its spinner stays clear of the button. */}
      {busy ? <LoadingCover top={100} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  content: { flex: 1 },
  form: { paddingHorizontal: 16 },
  confirm: { margin: 16 },
});
