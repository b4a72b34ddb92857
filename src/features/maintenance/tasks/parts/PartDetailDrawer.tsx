/*
 * Shows a task's parts and, where `offersOf` allows it, lets the user change model and quantity.
 * Edits are made on a local copy, which is filled from the task when the drawer opens and reaches
 * the caller only through `onSave`. Closing without saving therefore leaves the task untouched,
 * and the next opening starts from the stored parts again.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TextInput } from '@/components/kit/TextInput';
import { TextOrElement } from '@/components/list/TextOrElement';
import { ScrollView } from '@/components/ScrollView';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import type { SelectOption } from '@/core/helpers/options';
import { Select } from '@/forms/widgets/select/Select';
import { maintenanceTask } from '../model';
import { offersOf } from '../rules';
import type { PlannedPart } from '../types';
import { PartCard, PartsSheet, type TaskDrawerProps } from './PartsSheet';
import {
  type EditedPart,
  normalizePartModelOptions,
  normalizeParts,
  partRowKey,
  withCurrentPartModelOption,
  withTypedPartNum,
} from './rules';

export function PartDetailDrawer({
  visible,
  onHide,
  task,
  onSave,
}: TaskDrawerProps & { onSave: (parts: PlannedPart[]) => void }) {
  const [parts, setParts] = useState<EditedPart[]>([]);
  // Model options already fetched, kept by row key so that each row has its own.
  const [models, setModels] = useState<Partial<Record<string, SelectOption[]>>>({});
  const { canEditParts } = offersOf(task);

  // By content, or a late re-read of the same parts would undo what is being typed.
  const stored = JSON.stringify(task.maintainDetailList);
  // biome-ignore lint/correctness/useExhaustiveDependencies: `stored` stands for the list
  useEffect(() => {
    if (visible) setParts(normalizeParts(task.maintainDetailList ?? []));
  }, [visible, stored]);

  // Edits one row by its position and leaves the others as they are. It works from the held state
  // and not from the drawn one, so two quick changes both count.
  const change = (position: number, edit: (part: EditedPart) => EditedPart) =>
    setParts((held) => held.map((part, index) => (index === position ? edit(part) : part)));

  // Runs before a picker opens. A part without a name can't be queried, so it gets only what is
  // already at hand. Otherwise the options are stored for later drawing and also returned, because
  // this call can't see the state it has just set.
  async function fetchPartModelOptions(part: PlannedPart, key: string) {
    const { partName, partBrand } = part;
    if (!partName) return withCurrentPartModelOption(part, models[key]);
    const options = normalizePartModelOptions(await maintenanceTask.selectPartModelList({ partName, partBrand }));
    setModels((held) => ({ ...held, [key]: options }));
    return withCurrentPartModelOption(part, options);
  }

  function renderPart(part: EditedPart, position: number) {
    // Serves both as the React key and as the key into `models`, so the picker's options and the
    // fetch for them must use this same value.
    const key = partRowKey(part, position);
    const modelPicker = (
      <View style={styles.picker}>
        <Select
          accessibilityLabel={`${part.partName ?? '配件'}型号`}
          placeholder="请选择配件型号"
          textStyle={styles.value}
          value={part.partModel}
          options={withCurrentPartModelOption(part, models[key])}
          onBeforeOpen={() => fetchPartModelOptions(part, key)}
          onChange={(chosen) => change(position, (held) => ({ ...held, partModel: String(chosen?.[0] ?? '') }))}
        />
      </View>
    );
    const quantityInput = (
      <TextInput
        aria-label={`${part.partName ?? '配件'}数量`}
        keyboardType="decimal-pad"
        placeholder="请输入数量"
        placeholderTextColor={color.input.placeholder}
        style={styles.quantity}
        value={String(part.partNum)}
        onChangeText={(typed) => change(position, (held) => withTypedPartNum(held, typed))}
      />
    );
    return (
      <PartCard key={key} name={part.partName}>
        <Line label="配件品牌">{part.partBrand}</Line>
        <Line label="配件型号">{canEditParts ? modelPicker : part.partModel}</Line>
        <Line label="数量">{canEditParts ? quantityInput : part.partNum}</Line>
        <Line label="单价（元）">{part.unitPrice}</Line>
        <Line label="工时费（元）">{part.hourCost}</Line>
      </PartCard>
    );
  }

  return (
    <PartsSheet
      isOpen={visible}
      drawerTitle="配件明细"
      closeDrawer={onHide}
      btns={canEditParts ? [{ title: '保存', onPress: () => onSave(normalizeParts(parts)) }] : []}
    >
      <ScrollView>{parts.map(renderPart)}</ScrollView>
      <Text style={styles.total}>{`总计：${task.cost ?? ''}元`}</Text>
    </PartsSheet>
  );
}

/**
 * One labelled line of a card. The value may be text or a control, such as the picker or the
 * quantity field.
 */
function Line({ label, children }: { label: string; children: ReactNode }) {
  return (
    <View style={styles.line}>
      <Text style={styles.label}>{label}</Text>
      <TextOrElement style={styles.value}>{children}</TextOrElement>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { minHeight: 38, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  label: { fontSize: size.minor, color: color.font.textTips },
  value: { flexShrink: 1, textAlign: 'right', fontSize: size.minor, color: color.font.textMain },
  picker: { flex: 1 },
  quantity: {
    width: 100,
    height: 32,
    paddingVertical: 0,
    paddingHorizontal: 8,
    borderRadius: 4,
    textAlign: 'right',
    fontSize: size.minor,
    color: color.font.textMain,
    backgroundColor: color.background.pageBg,
  },
  total: {
    margin: 16,
    textAlign: 'right',
    fontSize: size.main,
    fontWeight: size.midWeight,
    color: color.font.textMain,
  },
});
