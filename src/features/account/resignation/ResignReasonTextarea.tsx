/*
 * Puts a notice about who may read the resignation reason above the usual text area. All props
 * pass through unchanged, so it can replace that widget in a schema form.
 */
import { StyleSheet } from 'react-native';
import { Text } from '@/components/Text';
import { color } from '@/components/theme';
import { Wrap } from '@/forms/schema/Wrap';
import { TulvTextarea, type TulvTextareaProps } from '@/forms/schema/widgets/TulvTextarea';

export const ResignReasonTextarea = Wrap((props: TulvTextareaProps) => (
  <>
    <Text style={styles.tips}>
      提示：离职原因只有公司总部高层能查看，车队长等车队管理员无权查看。请反馈真实原因，帮助司机争取合理权益
    </Text>
    <TulvTextarea {...props} />
  </>
));

const styles = StyleSheet.create({
  tips: { marginHorizontal: 6, marginBottom: 8, fontSize: 13, fontWeight: 'bold', color: color.font.textEmphasisTips },
});
