/*
 * Lists the parts planned for the next maintenance of a task, for reading only. Everything comes
 * from the task passed in.
 */
import { StyleSheet } from 'react-native';
import { List } from '@/components/list/List';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import { PartCard, PartsSheet, type TaskDrawerProps } from './PartsSheet';

export function NextPlanDrawer({ visible, onHide, task }: TaskDrawerProps) {
  // A task without a plan gives an empty list, so the heading below has no figure. Otherwise the
  // heading takes its mileage from the first entry alone: 6 there gives "6万公里保养节点".
  const plan = task.nextPlanRange ?? [];
  return (
    <PartsSheet isOpen={visible} drawerTitle="下期计划" closeDrawer={onHide}>
      <Text style={styles.node}>{`${plan[0]?.nextMileage ?? ''}万公里保养节点`}</Text>
      <List
        data={plan}
        keyExtractor={(_, index) => `NextPlan${index}`}
        renderItem={({ item }) => (
          <PartCard name={item.partName} extra={item.partNum}>
            <Text style={styles.remark}>{`备注：${item.remark ?? ''}`}</Text>
          </PartCard>
        )}
      />
    </PartsSheet>
  );
}

const styles = StyleSheet.create({
  node: { marginHorizontal: 16, marginTop: 4, fontSize: size.main, color: color.font.textMain },
  remark: { paddingVertical: 10, fontSize: size.minor, color: color.font.textTips },
});
