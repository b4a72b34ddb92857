/*
 * Renders the form in which a greasing report is filled in, corrected or only looked at. The state
 * and the sending live in `useGreasingForm`; this component turns them into fields, a submit
 * button and a cost block under the form. The cost is shown, not typed, because it follows from
 * the chosen plate.
 */
import { StyleSheet, View } from 'react-native';
import { LoadAgain } from '@/components/LoadAgain';
import { ScreenRoot } from '@/components/ScreenRoot';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import type { ScreenProps } from '@/core/navigation/types';
import { useLoading, useModel } from '@/core/store/hooks';
import type { FormFieldItem } from '@/forms/FormFieldItem';
import { QuickForm } from '@/forms/QuickForm';
import { maintenanceDetails } from '../ledger/model';
import { providerFields } from '../reports/reportFields';
import { isMissing } from '../reports/rules';
import { usePlateSearch } from '../shared/usePlateSearch';
import { beatButter } from './model';
import { costText, type GreasingValues, isReadOnly } from './rules';
import { useGreasingForm } from './useGreasingForm';

export default function BeatButterSubmissionScreen({ route }: ScreenProps<'BeatButterSubmission'>) {
  const {
    form,
    report,
    stored,
    provider,
    cost: price,
    choosePlate,
    submit,
    isSubmitting,
  } = useGreasingForm(route.params);
  // Judged by the status key in the route alone, so it is known before the report has loaded. A
  // new report has no key and stays editable.
  const isFinal = isReadOnly(route.params?.maintainReportStatusKey);
  // Wider than `isFinal`: a report that `isMissing` finds absent also locks the fields and hides
  // the button, so nothing can be sent over a report that isn't there.
  const isView = isFinal || isMissing(route.params, report);
  const sites = useModel(maintenanceDetails, (state) => state.servicerZoneOptions);
  const cost = costText(price);
  const isLoading = useLoading(beatButter, 'selectButterDetail');
  const plateSearch = usePlateSearch('greasing');

  // Choosing a plate runs `choosePlate`, which starts the price and fleet look-ups. The fleet
  // field is disabled because the look-up fills it, and it is hidden when viewing.
  const fields: FormFieldItem<GreasingValues>[] = [
    { ...plateSearch, disabled: isView, rules: { required: '请填写' }, onSelected: choosePlate },
    { label: '所属车队', name: 'crFleetName', disabled: true, hide: isView },
    ...providerFields(report, sites, isView),
    {
      type: 'muilityUpload',
      name: 'annexList',
      title: '相关照片',
      limit: 10,
      onlyCamera: true,
      uploadNeedMark: true,
      disabled: isView,
      rules: { required: '照片不能为空' },
    },
  ];

  // A final report can't be sent, so its page offers to reload the stored report but not the
  // provider. An editable one needs both.
  return (
    <ScreenRoot title="打黄油" loading={isLoading}>
      <LoadAgain lookUps={isFinal ? [stored] : [stored, provider]} />
      <QuickForm
        ref={form}
        data={fields}
        buttons={[{ label: '提报', hide: isView, loading: isSubmitting, onPress: submit }]}
        bottomExtra={
          <View style={styles.cost}>
            <Text>
              费用<Text style={styles.red}>*</Text>
            </Text>
            <View style={styles.box}>
              <Text style={[styles.figure, styles.red]}>{cost}</Text>
            </View>
            <Text style={styles.total}>{`总计费用:${cost}`}</Text>
          </View>
        }
      />
    </ScreenRoot>
  );
}

const styles = StyleSheet.create({
  cost: { paddingVertical: 14, gap: 10 },
  red: { color: color.font.textEmphasisTips },
  box: { padding: 14, borderRadius: 4, backgroundColor: color.background.pageBg },
  figure: { fontSize: size.H2, fontWeight: 'bold' },
  total: { textAlign: 'right', fontSize: size.minor },
});
