/*
 * Shows one trailer move task with its steps, its exception card and the buttons that hand it
 * back, report a problem or finish it. The task, the step and the flags of the modals live in
 * useTaskDetail, and this component passes them down and sends events back. useTaskNotice follows
 * the same task and returns records through detail.show or leaves through detail.leave. A scan
 * goes out to another page and comes back through onResult into local state, from which
 * BindAssetModal receives it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Loading } from '@/components/Loading';
import { ScreenRoot } from '@/components/ScreenRoot';
import { ScrollView } from '@/components/ScrollView';
import { Text } from '@/components/Text';
import { color, flexStyles } from '@/components/theme';
import type { ScreenProps } from '@/core/navigation/types';
import { useBackStep } from '@/core/navigation/useSmartBack';
import { look, ORANGE } from '../look';
import { TaskNoticeModals } from '../notices/TaskNoticeModals';
import { useTaskNotice } from '../notices/useTaskNotice';
import { isRowDone, versionOf } from '../rules';
import { TaskButton } from '../TaskButton';
import { TaskSummary } from '../TaskSummary';
import { BindAssetModal, type Recognized } from './BindAssetModal';
import { ExceptionCard } from './ExceptionCard';
import { FeedbackModal } from './FeedbackModal';
import { InfoRow } from './InfoRow';
import { useTaskDetail } from './useTaskDetail';

export default function MoveTrailerTaskDetailScreen({ navigation, route }: ScreenProps<'MoveTrailerTaskDetail'>) {
  const goBack = useBackStep();
  // The hook takes this record as its initial state, so a later change of the route param does not
  // reach it. Without a task the empty record starts at STEP.INIT.
  const detail = useTaskDetail(route.params.task ?? {});
  const [recognized, setRecognized] = useState<Recognized>();
  const { task } = detail;

  // The list passes its own row as knownTask, which may be older than the task fetched on opening.
  // Without it the opened task is the starting record.
  const notices = useTaskNotice({
    taskId: task.taskId,
    initialTask: route.params.knownTask ?? task,
    onAdjustAck: detail.show,
    onCancelAck: detail.leave,
    onRealign(record) {
      // Equal and older versions are dropped: with version 5 on screen, a record of version 5 or 4
      // changes nothing, so a late answer cannot put older data back.
      if (versionOf(record) > versionOf(task)) detail.show(record);
    },
  });

  const scanTrailer = () =>
    navigation.navigate('ScanPage', {
      tag: '请扫描车挂号二维码',
      scanType: 'carId',
      carType: 'HANGING',
      onResult({ success, data }) {
        // Each good scan makes a new object with a new time, so scanning the same code twice still
        // changes the state. A failed or empty scan keeps the last result.
        if (success && data) setRecognized({ code: data, ts: Date.now() });
      },
    });

  // Rows are numbered 1 to 3. The tick is worked out from detail.step on each render, so a failed
  // call needs no tick to be put back here.
  const stepRow = (row: number) => ({
    checked: isRowDone(row, detail.step),
    // The promise is dropped because useTaskDetail deals with success and failure itself.
    onToggle: () => void detail.toggleStep(row),
  });

  return (
    <ScreenRoot title="任务详情">
      <ScrollView>
        <View style={styles.cards}>
          <TaskSummary task={task} />
          <View style={styles.steps}>
            <Text role="heading" style={look.heading}>
              步骤
            </Text>
            <InfoRow label="备用头连接需求挂" {...stepRow(1)} />
            <InfoRow label="挪挂到指定的目的月台" {...stepRow(2)} />
            <InfoRow
              label="绑定挪挂的资产二维码"
              {...stepRow(3)}
              manualCheck={false}
              actionLabel={isRowDone(3, detail.step) ? '去修改' : '去绑定挂车资产码'}
              onAction={() => detail.setBindVisible(true)}
            />
          </View>
          <ExceptionCard task={task} />
        </View>
      </ScrollView>
      <View style={styles.bar}>
        <TaskButton plain label="取消处理" onPress={detail.onCancelProcess} />
        <TaskButton plain label="反馈异常" onPress={() => detail.setFeedbackVisible(true)} />
        <TaskButton label="完成挪挂" style={flexStyles.flex1} onPress={detail.onFinishTask} />
      </View>
      <BindAssetModal
        visible={detail.bindVisible}
        bindInfo={detail.bindInfo}
        recognized={recognized}
        onOpenRecognition={scanTrailer}
        onBound={detail.onAssetBound}
        onClose={() => detail.setBindVisible(false)}
      />
      <FeedbackModal
        visible={detail.feedbackVisible}
        task={task}
        send={detail.reportException}
        isReporting={detail.isReporting}
        refetch={detail.refetch}
        onClose={() => detail.setFeedbackVisible(false)}
      />
      <TaskNoticeModals {...notices} />
      <Loading loading={detail.masked} tint={ORANGE} onBack={goBack} />
    </ScreenRoot>
  );
}

const styles = StyleSheet.create({
  cards: { gap: 10, paddingVertical: 10 },
  steps: { ...look.card, gap: 4 },
  bar: { flexDirection: 'row', gap: 10, padding: 12, backgroundColor: color.background.blockBg },
});
