/*
 * Lays out one maintenance ledger: the main fields, the cards of its items, the total, the save
 * and submit buttons, and the drawer in which items are edited. The fields belong to the form from
 * `useLedgerForm`, whereas items, total and drawer state live in the `maintenanceDetails` model,
 * which the drawer's content reads too. Adding or pressing an item sets the drawer's state in the
 * model, and the drawer opens from there. Saving from the page and from within the drawer both go
 * through `useLedgerSaving`.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { LoadAgain } from '@/components/LoadAgain';
import { ScrollView } from '@/components/ScrollView';
import { Text } from '@/components/Text';
import { color, common, size } from '@/components/theme';
import { lostIf, requireAnswers } from '@/core/hooks/useLookUp';
import { basicData } from '@/core/models/basicData';
import { toFixed } from '@/core/money';
import { useModel, useOwnLoading } from '@/core/store/hooks';
import type { FormFieldItem } from '@/forms/FormFieldItem';
import { LegacyForms } from '@/forms/LegacyForms';
import { NewDrawer } from '@/newcomponents/NewDrawer';
import { QelButton } from '@/newcomponents/QelButton';
import { toast } from '@/platform/toast';
import { providerFields, useFleetLookUp, useProvider } from '../reports/reportFields';
import { isMissing } from '../reports/rules';
import type { OpenedReport } from '../reports/types';
import { useNatures } from '../shared/useNatures';
import { usePlateSearch } from '../shared/usePlateSearch';
import { AddButton } from './AddButton';
import { AddRepair } from './item/AddRepair';
import { MaintenanceItems } from './MaintenanceItems';
import { DrawerMode, LedgerStatus, maintenanceDetails } from './model';
import { grandTotal, type LedgerValues, mileageError } from './rules';
import { useLedgerForm } from './useLedgerForm';
import { useLedgerSaving } from './useLedgerSaving';

/** The ledger's form, items and buttons, and the item drawer over them. */
export function Ledger({ opened }: { opened: OpenedReport }) {
  // The status is set by the surrounding screen before this component is mounted, so the first
  // render already knows whether the ledger is read-only.
  const { isReadOnly, items, total, sites, isDrawerOpen, isReportLost } = useModel(maintenanceDetails, (state) => ({
    isReadOnly: state.status === LedgerStatus.readOnly,
    items: state.accountMaintainDetails,
    total: grandTotal(state.accountMaintainTotal),
    sites: state.servicerZoneOptions,
    isDrawerOpen: state.drawVisible,
    isReportLost: state.isReportLost,
  }));
  const isFindingFleet = useOwnLoading(basicData, 'selectCarrierAndFleetByCarId');
  const { form, report, hasSite, stock } = useLedgerForm();
  // A report that can't be found is treated like a read-only one: the fields are locked and the
  // add, delete, save and submit buttons are left out.
  const isView = isReadOnly || isMissing(opened, report);
  // Ties the model's lost flag to the request that would fetch the report again. A new ledger has
  // no id, so there is nothing to ask for.
  const stored = lostIf(isReportLost, () => opened.id && maintenanceDetails.getMaintainReportDetail({ id: opened.id }));
  const provider = useProvider();
  const natures = useNatures();
  // `inTurn` and `implicitSave` are handed on to the drawer, so that confirming an item there and
  // saving here share one saving logic instead of running side by side unaware of each other.
  const { save, isSaving, submit, isSubmitting, inTurn, implicitSave } = useLedgerSaving(form, opened, provider);
  const plateSearch = usePlateSearch('ledger');
  const lookUpFleet = useFleetLookUp((fleetName) => form.setValue('crFleetName', fleetName));

  // The fleet is shown for new ledgers only, where choosing a plate looks it up and writes it into
  // the field. The spinner stands beside it while that request runs.
  const fields: FormFieldItem<LedgerValues>[] = [
    { ...plateSearch, disabled: isView, rules: { required: '请选择车牌号' }, onSelected: lookUpFleet },
    {
      label: '所属车队',
      name: 'crFleetName',
      disabled: true,
      hide: isView || Boolean(opened.id),
      extra: isFindingFleet ? <ActivityIndicator /> : undefined,
    },
    {
      label: '公里数',
      name: 'mileage',
      keyboardType: 'numeric',
      disabled: isView,
      rules: { required: '请填写公里数', validate: mileageError },
    },
    ...providerFields(report, sites, isView),
  ];

  // Opens the drawer for a new item. The index is one past the last item: with three items at 0, 1
  // and 2, the new one gets 3.
  function addMainInfo() {
    // The drawer needs the answers for the provider and the business natures, so it stays shut
    // until both are there.
    if (!requireAnswers(provider, natures)) return;
    // `hasSite` must hold first, since the stock area that the drawer searches for parts belongs
    // to the service site.
    if (hasSite) maintenanceDetails.update({ mode: DrawerMode.add, drawVisible: true, drawIndex: items.length });
    else toast.error('请先选择维修站');
  }

  // Cards are keyed by `itemKey` rather than by position, so deleting one doesn't pass its view on
  // to the next. Deletion compares the item objects themselves, which removes the right card even
  // when two items have equal content. Pressing a card hands over its position as `drawIndex`, so
  // the drawer knows which item it is changing. A read-only ledger needs its stored report but
  // neither provider nor natures, so these are not offered for reloading.
  return (
    <>
      <LoadAgain lookUps={isReadOnly ? [stored] : [stored, provider, natures]} />
      <ScrollView style={common.flex1} keyboardShouldPersistTaps="handled">
        <LegacyForms
          mode="normal"
          datas={fields}
          control={form.control}
          errors={form.formState.errors}
          trigger={form.trigger}
        />
        <Text style={styles.heading}>维保项:</Text>
        {items.map((item, position) => (
          <MaintenanceItems
            key={item.itemKey}
            item={item}
            isView={isView}
            onPress={() => maintenanceDetails.setAccountMaintainFormData({ detail: item, drawIndex: position })}
            onDelete={() =>
              maintenanceDetails.update({ accountMaintainDetails: items.filter((other) => other !== item) })
            }
          />
        ))}
        {isView ? null : <AddButton label="+添加维保项" onPress={addMainInfo} />}
      </ScrollView>
      <Text style={styles.total}>{`总计费用：${toFixed(total)} 元`}</Text>
      {isView ? null : (
        <View style={styles.buttons}>
          <QelButton
            color="#E5E5E5"
            buttonTextStyle={styles.saveText}
            style={common.flex1}
            loading={isSaving}
            onPress={save}
          >
            保存
          </QelButton>
          <QelButton style={styles.submit} loading={isSubmitting} onPress={submit}>
            提报
          </QelButton>
        </View>
      )}
      <NewDrawer
        isOpen={isDrawerOpen}
        drawerHeight="95%"
        closeDrawer={() => maintenanceDetails.update({ drawVisible: false })}
      >
        <AddRepair {...stock} isView={isView} inTurn={inTurn} implicitSave={implicitSave} />
      </NewDrawer>
    </>
  );
}

/**
 * Submit takes two parts of the row's width and save one, as `common.flex1` stands beside `flex:
 * 2`.
 */
const styles = StyleSheet.create({
  heading: { margin: 12, fontWeight: size.midWeight },
  total: { padding: 12, textAlign: 'right', fontWeight: size.midWeight, backgroundColor: color.background.blockBg },
  buttons: { flexDirection: 'row' },
  saveText: { color: color.font.textMain },
  submit: { flex: 2 },
});
