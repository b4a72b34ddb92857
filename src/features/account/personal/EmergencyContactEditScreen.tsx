/*
 * Edits the driver's emergency contact and asks for a second look before saving. The boxes start
 * from the record handed over by the route or read from the server. Pressing save runs review,
 * which trims and checks the input and keeps it as pending; that opens the confirmation.
 * Confirming clears pending and sends the contact, and the screen closes once the save is done.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { Button } from '@/components/kit/Button';
import { LoadAgain } from '@/components/LoadAgain';
import { ScreenRoot } from '@/components/ScreenRoot';
import { ScrollView } from '@/components/ScrollView';
import { Text } from '@/components/Text';
import { color } from '@/components/theme';
import { isPending, useHandedRecord } from '@/core/hooks/useLookUp';
import { holds } from '@/core/isAlike';
import type { ScreenProps } from '@/core/navigation/types';
import { itsChange } from '@/core/send/marks';
import { useSend } from '@/core/send/useSend';
import { toast } from '@/platform/toast';
import { Prompt, promptStyles } from '../Prompt';
import { TextBox } from '../TextBox';
import { driverInfoQuery, selectDriverInfo, updateDriverInfo } from './api';
import { contactProblem, PHONE_LENGTH } from './rules';
import type { EmergencyContact } from './types';

/**
 * Shows the trimmed contact exactly as it will be sent, since the parent passes the same object to
 * save on confirmation.
 */
function Confirmation({
  contact,
  onCancel,
  onConfirm,
}: {
  contact: EmergencyContact;
  onCancel(): void;
  onConfirm(): void;
}) {
  return (
    <Prompt visible title="您修改的信息如下，请再次确认" width={300}>
      <Text style={styles.pending}>紧急联系人：{contact.emergencyContact}</Text>
      <Text style={styles.pending}>紧急联系电话：{contact.emergencyPhone}</Text>
      <View style={promptStyles.buttonRow}>
        <Button style={promptStyles.button} onPress={onCancel}>
          取消
        </Button>
        <Button type="primary" style={promptStyles.button} onPress={onConfirm}>
          确认
        </Button>
      </View>
    </Prompt>
  );
}

export default function EmergencyContactEditScreen({ navigation, route }: ScreenProps<'EmergencyContactEdit'>) {
  // The route may be opened without params, in which case an empty object is handed over.
  const { record, reading } = useHandedRecord(route.params ?? {}, selectDriverInfo, {});
  // The state stays undefined until the user types, so the box follows the record even if that
  // arrives later. A box the user has emptied holds '', which is not undefined, so the old value
  // does not come back. String turns a numeric 123 into "123", and null or a missing field becomes
  // ''.
  const [name = String(record.emergencyContact ?? ''), setName] = useState<string>();
  const [phone = String(record.emergencyPhone ?? ''), setPhone] = useState<string>();
  // Null means no confirmation is open; otherwise it is a contact that has passed contactProblem.
  const [pending, setPending] = useState<EmergencyContact | null>(null);
  const queryClient = useQueryClient();

  // Sends nothing. Checking the trimmed values means a name of spaces counts as empty and spaces
  // around a phone number do not count towards its length.
  function review() {
    Keyboard.dismiss();
    const contact = { emergencyContact: name.trim(), emergencyPhone: phone.trim() };
    const problem = contactProblem(contact);
    if (problem) toast.warning(problem);
    else setPending(contact);
  }

  // Waits on the same reading that fills the boxes. The mark gets a fresh read of the server's
  // record, the record the edit began from, and holds to compare with.
  const [save, saving] = useSend(updateDriverInfo, {
    needs: [reading],
    // Marks the shared query as stale, so the personal info screen, which reads through it, gets
    // the new contact.
    reread: () => queryClient.invalidateQueries(driverInfoQuery),
    mark: itsChange(() => selectDriverInfo({}), record, holds),
    tell: '保存成功',
    onDone: () => navigation.goBack(),
    // An answer that is missing or has an empty message falls back to the general text.
    onFailed: (answer) => toast.error(answer?.message || '保存失败'),
  });

  // Pending is cleared first, so the confirmation closes before the request starts and cannot be
  // pressed a second time. The contact comes in as an argument, independent of that state.
  function confirm(contact: EmergencyContact) {
    setPending(null);
    void save(contact);
  }

  return (
    <ScreenRoot title="紧急联系人信息" loading={isPending(reading)}>
      <LoadAgain lookUps={[reading]} />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.form}>
        <TextBox
          required
          label="紧急联系人"
          placeholder="请输入紧急联系人"
          maxLength={24}
          value={name}
          onChangeText={setName}
        />
        <TextBox
          required
          label="紧急联系电话"
          placeholder="请输入紧急联系电话"
          keyboardType="phone-pad"
          maxLength={PHONE_LENGTH}
          value={phone}
          onChangeText={setPhone}
        />
      </ScrollView>
      <Button
        aria-label="保存"
        color={saving ? color.font.textTips : color.theme}
        size="large"
        loading={saving}
        style={styles.save}
        onPress={review}
      >
        {saving ? null : '保存'}
      </Button>
      {pending ? (
        <Confirmation contact={pending} onCancel={() => setPending(null)} onConfirm={() => confirm(pending)} />
      ) : null}
    </ScreenRoot>
  );
}

const styles = StyleSheet.create({
  form: { gap: 16, padding: 16 },
  save: { margin: 16 },
  pending: { color: color.font.textEmphasisTips },
});
