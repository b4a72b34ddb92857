/*
 * Shows one vehicle's batch repair as a list of items and connects it to useBatchEditor, which
 * holds the data, the photo saves and the report. Pressing a row opens the item drawer, whose
 * result goes to editor.saveItem. The button under the list opens the submit drawer, whose values
 * go to editor.report. The picker and both drawers are opened through refs, so the screen keeps no
 * state for them.
 */
import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { HeaderLink } from '@/components/HeaderLink';
import { LoadAgain } from '@/components/LoadAgain';
import { List } from '@/components/list/List';
import { QelButton } from '@/components/QelButton';
import { ScreenRoot } from '@/components/ScreenRoot';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import type { ScreenProps } from '@/core/navigation/types';
import { SelectSegmentedPicker, type SelectSegmentedPickerHandle } from '@/forms/widgets/select/SelectSegmentedPicker';
import { toast } from '@/platform/toast';
import { BatchHeader, RepairItemRow } from '../BatchRows';
import { isPhotographed } from '../rules';
import { BatchRepairItemDrawer, type BatchRepairItemDrawerHandle } from './BatchRepairItemDrawer';
import { BatchRepairSubmitDrawer, type BatchRepairSubmitDrawerHandle } from './BatchRepairSubmitDrawer';
import { useBatchEditor } from './useBatchEditor';

export default function EditBatchMaintenanceScreen(props: ScreenProps<'EditBatchMaintenance'>) {
  const editor = useBatchEditor(props);
  const namePicker = useRef<SelectSegmentedPickerHandle>(null);
  // Shown with editor.asEntered(item) and not with the listed item: the list holds the photos as
  // last loaded, so a row opened again soon after a change would otherwise show the older ones.
  const itemDrawer = useRef<BatchRepairItemDrawerHandle>(null);
  // Gets the site options at the moment of the press. Options that load later appear only when the
  // drawer is opened again.
  const submitDrawer = useRef<BatchRepairSubmitDrawerHandle>(null);

  // Without options, be it that the names are still loading, failed to load or are none, a toast
  // takes the place of an empty picker.
  const pickName = () => (editor.nameOptions.length > 0 ? namePicker.current?.show() : toast.info('无其他可选项'));

  const save = <HeaderLink label="保存" style={styles.save} onPress={() => editor.saveAndLeave()} />;

  return (
    <ScreenRoot title="批量维修" loading={editor.loading} headerRight={save}>
      <LoadAgain lookUps={editor.lookUps} />
      <List
        data={editor.items}
        keyExtractor={(item, index) => `${item.quotedId}-${index}`}
        ListHeaderComponent={
          <BatchHeader
            carId={props.route.params.carId}
            batchRepairName={editor.batchRepairName}
            onChooseName={pickName}
          />
        }
        renderItem={({ item }) => (
          <RepairItemRow
            detail={item.detail}
            isDone={isPhotographed(item)}
            onPress={() => itemDrawer.current?.show({ data: editor.asEntered(item) })}
          />
        )}
        ListFooterComponent={
          editor.total === undefined ? null : <Text style={styles.total}>{`总计费用：${editor.total}元`}</Text>
        }
      />
      <QelButton freezeTime={100} style={styles.report} onPress={() => submitDrawer.current?.show(editor.siteOptions)}>
        提报
      </QelButton>
      <SelectSegmentedPicker
        ref={namePicker}
        data={editor.nameOptions}
        onConfirm={([name]) => editor.chooseName(String(name))}
      />
      <BatchRepairItemDrawer ref={itemDrawer} onSubmit={editor.saveItem} />
      <BatchRepairSubmitDrawer ref={submitDrawer} onSubmit={editor.report} />
    </ScreenRoot>
  );
}

const styles = StyleSheet.create({
  save: { color: color.theme },
  total: {
    padding: 16,
    textAlign: 'right',
    fontSize: size.main,
    fontWeight: size.midWeight,
    color: color.font.textMain,
  },
  report: { margin: 16 },
});
