/*
 * Fills a ModalBox with fixed heading, icon and button text, and puts either a spinner or the
 * announcement in its body. Visibility and both callbacks pass straight through to the box.
 */
import { ActivityIndicator, StyleSheet, useWindowDimensions } from 'react-native';
import { ModalBox } from './ModalBox';
import { Text } from './Text';
import { themeVars } from './theme';

type Props = {
  visible?: boolean;
  /** The announcement, shown in the body. */
  title?: string;
  isLoading?: boolean;
  onOk?: () => void;
  onDismiss?: () => void;
};

/** The task announcement dialog. */
export function RenderHtmlModal({ title, isLoading, ...props }: Props) {
  const { height } = useWindowDimensions();
  return (
    <ModalBox
      title="任务公告"
      titleIcon="information-o"
      okText="查看详情"
      viewContainStyle={{ minHeight: height / 4 }}
      contentStyle={styles.content}
      {...props}
    >
      {isLoading ? (
        <ActivityIndicator aria-label="加载中" size="small" color={themeVars.black} />
      ) : (
        <Text>{title}</Text>
      )}
    </ModalBox>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 20, paddingVertical: 12 },
});
