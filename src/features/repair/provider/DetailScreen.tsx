/*
 * Lets the servicer read one repair task and start the actions its status allows. useTaskDetail
 * supplies the order, the ledger and the opener; offerFor decides from the order which summaries
 * and buttons appear, and each of them opens the same drawer with a different content. The drawer
 * is mounted only when an order is there, so its forms can rely on one.
 */
import { StyleSheet } from 'react-native';
import { FloatTemplateLayout } from '@/components/FloatTemplateLayout';
import { LoadAgain } from '@/components/LoadAgain';
import type { DrawerButton } from '@/components/NewDrawer';
import { color, size } from '@/components/theme';
import type { ScreenProps } from '@/core/navigation/types';
import { ButtonBar } from '../shared/ButtonBar';
import { ReadForm } from '../shared/ReadForm';
import { CopyableNumber } from './CopyableNumber';
import { QuotationDrawer } from './QuotationDrawer';
import { type Action, offerFor, orderValues, rejectReason } from './rules';
import { Summary } from './Summary';
import { readSchema } from './schemas';
import { useTaskDetail } from './useTaskDetail';

export default function DetailScreen({ navigation, route }: ScreenProps<'RepairTaskDetail'>) {
  const { repairId, rejectRemark } = route.params;
  const { order, orderLoad, ledger, costItems, loading, open } = useTaskDetail(repairId);
  const { summaries, inCard, floating } = offerFor(order);
  // Undefined means there is no rejection to show. The schema tests for exactly that, so an empty
  // reason still gets its row.
  const rejectMark = rejectReason(order, rejectRemark);
  // Without lines the ledger summary has no time; with an empty list it keeps the label and leaves
  // the time blank.
  const ledgerLines = ledger?.accountMaintainDetails;

  // The plate comes out of the form's values, hence unknown. An empty one does not navigate, as
  // the vehicle screen looks up by plate.
  const openVehicle = (plate: unknown) => {
    if (plate) navigation.navigate('RepairCarInfo', { carTrailerId: String(plate) });
  };
  // Only returning the task gets the cancel look; the other actions are primary. The same
  // conversion serves the buttons in the card and the floating ones.
  const toButton = ({ title, opens }: Action): DrawerButton => ({
    title,
    type: opens === 'return' ? 'cancel' : 'primary',
    onPress: () => open(opens),
  });

  return (
    <FloatTemplateLayout
      title="详情"
      loading={loading}
      headerContent={order ? <CopyableNumber label="维修单号" number={order.repairId} style={styles.number} /> : null}
      loadingDom={
        <>
          <ButtonBar buttons={floating.map(toButton)} />
          {order ? <QuotationDrawer order={order} ledger={ledger} costItems={costItems} /> : null}
        </>
      }
    >
      <LoadAgain lookUps={[orderLoad]} />
      <ReadForm
        schema={readSchema(rejectMark !== undefined, openVehicle)}
        values={order ? { ...orderValues(order), rejectMark } : {}}
      />
      {summaries.includes('quota') ? (
        <Summary
          name="报价"
          amount={order?.estimatedCost}
          time={`报价时间: ${order?.quoteTime ?? ''}`}
          onPress={() => open('quota')}
        />
      ) : null}
      {summaries.includes('report') ? (
        <Summary
          name="台账"
          amount={ledger?.maintainCost}
          time={ledgerLines ? `提报时间: ${ledgerLines[0]?.createTime ?? ''}` : undefined}
          onPress={() => open('report')}
        />
      ) : null}
      <ButtonBar buttons={inCard.map(toButton)} />
    </FloatTemplateLayout>
  );
}

const styles = StyleSheet.create({ number: { fontSize: size.minor, color: color.font.textInBg } });
