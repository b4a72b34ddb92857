/*
 * Builds the fuel report form from three sources: the report in the `costApply` store, the option
 * lists in `basicData`, and the form logic of `useFuelForm`. `CostForms` first settles whether the
 * stored report could be read, then `FuelForm` gathers options, loading flags and callbacks into
 * one context for `fuelRows`, which decides the rows. Plate changes and ready-made reasons are
 * picked in overlays beside the form, opened by callbacks in that context.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Glyph } from '@/components/kit/Glyph';
import { LoadAgain } from '@/components/LoadAgain';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import { enumToOptions } from '@/core/helpers/options';
import { useDebounced } from '@/core/hooks/useDebounced';
import { type Awaiting, isLost, useLookUp } from '@/core/hooks/useLookUp';
import { basicData } from '@/core/models/basicData';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { useLoading, useModel, useOwnLoading } from '@/core/store/hooks';
import { SearchBarLayer } from '@/forms/widgets/search/SearchBarLayer';
import { SelectSegmentedPicker, type SelectSegmentedPickerHandle } from '@/forms/widgets/select/SelectSegmentedPicker';
import { BoundForm } from '../report/BoundForm';
import { costApply } from '../report/model';
import type { CostReportForm } from '../report/types';
import { fuelRows } from './fuelRows';
import type { FuelReportParams } from './types';
import { useFuelForm } from './useFuelForm';

const YES_OR_NO = 12300;
const SUPPLEMENT_REASONS = 65000;
/**
 * The codes go out as one comma-separated string, here "12300,65000".
 */
const FORM_ENUMS = { codes: `${YES_OR_NO},${SUPPLEMENT_REASONS}` };

/**
 * Covers both saving effects, so the button and the host screen show the same state whichever of
 * them runs.
 */
export const useSavingFuel = () => useOwnLoading(costApply, 'updateData', 'insertServiceProviderCarCostApply');

/** The service staff's report of a refuelling; read-only while `isServiceView` is set. */
export function CostForms({ stored, ...params }: FuelReportParams & { stored: Awaiting }) {
  const report = useModel(costApply, (state) => state.queryInfo);
  // When the look-up is lost, the retry replaces the form, so nobody fills in an empty form in
  // place of the stored report.
  if (isLost(stored)) return <LoadAgain lookUps={[stored]} />;
  // A stored report starts the form afresh when it arrives.
  return <FuelForm key={report.id} report={report} params={params} />;
}

/**
 * Both look-ups take one optional text and return nothing. This common shape lets `searching`
 * below accept either, although their query fields differ.
 */
const lookUpPlates = (id?: string) => void basicData.selectByCarLike({ id });
const lookUpSites = (locationName?: string) => void basicData.selectAllocationListByNameLikeCode({ locationName });

function FuelForm({ report, params }: { report: CostReportForm; params: FuelReportParams }) {
  const navigation = useAppNavigation();
  const isView = useModel(costApply, (state) => state.isServiceView);
  const { carIdList, allocationListByNameLike, enumDatas } = useModel(basicData, (state) => state);
  const costItemName = report.carCostApplyConfigName;
  // Without a cost item name there is nothing to ask for, so the query stays undefined until the
  // report has one.
  const itemConfig = useLookUp(basicData.selectEffectByName, costItemName ? { costItemName } : undefined);
  // The list has asked for these groups, but its answer may have been lost.
  const enums = useLookUp(basicData.selectEnumsByCode, enumDatas[YES_OR_NO] || isView ? undefined : FORM_ENUMS);
  const loadingPlates = useLoading(basicData, 'selectByCarLike');
  const loadingSites = useLoading(basicData, 'selectAllocationListByNameLikeCode');
  const saving = useSavingFuel();
  // The hook owns the form's values and rules; this component only adds what the rows need from
  // the stores and the navigation.
  const { form, rowContext, lookUps, submit, changePlate, chooseReason } = useFuelForm(report, params, isView);
  const [isChangingPlate, setChangingPlate] = useState(false);
  const reasonPicker = useRef<SelectSegmentedPickerHandle>(null);

  // The look-up is an argument, so a single debounced function serves the plate and the site
  // field.
  const later = useDebounced((lookUp: typeof lookUpPlates, text?: string) => lookUp(text));
  // Focusing searches without a text, which offers options before anything is typed.
  const searching = (lookUp: typeof lookUpPlates) => ({
    onFocus: () => later(lookUp),
    onChangeText: (text: string) => later(lookUp, text),
  });

  // The order of the spread matters: `rowContext` comes first, so the properties named here win
  // over any of the same name.
  const rows = fuelRows({
    ...rowContext,
    config: itemConfig.data?.[0],
    yesOrNo: enumToOptions(enumDatas, YES_OR_NO),
    plates: { options: carIdList, loading: loadingPlates, ...searching(lookUpPlates) },
    sites: { options: allocationListByNameLike, loading: loadingSites, ...searching(lookUpSites) },
    onScan: () => navigation.push('ScanCode', { type: 'manageCost', sourceRouteName: 'AddOil' }),
    onChangePlate: () => setChangingPlate(true),
    // The picker is opened through its handle, so no visibility state is kept for it, unlike the
    // plate layer.
    onPickReason: () => reasonPicker.current?.show(),
  });

  return (
    <>
      <LoadAgain lookUps={[enums, ...lookUps]} />
      <BoundForm
        form={form}
        data={rows}
        isView={isView}
        topExtra={rowContext.isScanMode && !isView ? <PlateHint /> : null}
        action={{ label: '上报', loading: saving, onPress: submit }}
      />
      <SearchBarLayer
        visible={isChangingPlate}
        options={carIdList}
        loading={loadingPlates}
        onFocus={() => lookUpPlates()}
        onChangeText={lookUpPlates}
        onCancel={() => setChangingPlate(false)}
        onChange={(plate: string) => {
          // The layer closes first, then the hook takes over the chosen plate; cancelling closes
          // it without touching the form.
          setChangingPlate(false);
          changePlate(plate);
        }}
      />
      <SelectSegmentedPicker
        ref={reasonPicker}
        data={enumToOptions(enumDatas, SUPPLEMENT_REASONS)}
        onConfirm={(_, reason) => chooseReason(reason)}
      />
    </>
  );
}

function PlateHint() {
  return (
    <View style={styles.hint}>
      <Glyph name="information-o" size={14} color={color.font.textEmphasisTips} />
      <Text style={styles.hintText}>司机二维码车牌与实际车牌不符，请扫码再"改车牌"</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  hint: { flexDirection: 'row', alignItems: 'center', gap: 4, paddingVertical: 6 },
  hintText: { flex: 1, fontSize: size.tips, color: color.font.textEmphasisTips },
});
