/*
 * Shows the consent tick with a link to the privacy policy. The tick is controlled by the parent,
 * which also learns of each change, while the link keeps its own open state, so that it works
 * alone in TipsModal too.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CheckBox } from '@/components/kit/CheckBox';
import { Pressable } from '@/components/kit/Pressable';
import { Text } from '@/components/Text';
import { size } from '@/components/theme';
import { FORM_WIDTH } from './Input';
import { PolicyModal } from './PolicyModal';

export function PolicyLink() {
  // The modal is mounted only while open, so its WebView does not exist until the link is pressed.
  const [open, setOpen] = useState(false);
  return (
    <>
      <Pressable role="link" onPress={() => setOpen(true)}>
        <Text style={styles.link}>《隐私协议》</Text>
      </Pressable>
      {open ? <PolicyModal visible onClose={() => setOpen(false)} /> : null}
    </>
  );
}

export function Policy({ checked, onCheckedChange }: { checked: boolean; onCheckedChange(checked: boolean): void }) {
  return (
    <View style={styles.row}>
      <CheckBox color="#8bc34a" checked={checked} onChange={onCheckedChange}>
        {checked ? '已同意隐私政策' : '未同意隐私政策'}
      </CheckBox>
      <PolicyLink />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { width: FORM_WIDTH, marginTop: 16, flexDirection: 'row', alignItems: 'center' },
  link: { fontSize: size.minor, fontWeight: 'bold', color: '#88B52B' },
});
