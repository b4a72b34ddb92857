/*
 * Opens the order form for a new order or for a stored batch, which is looked up by the batch
 * number in the route parameters. The parameters also decide the mode, and with it the title.
 * Until the business type is known, from the batch or from the user's choice, only a small form
 * asking for it is shown; the type then selects the kind of order whose form is drawn.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { HeaderLink } from '@/components/HeaderLink';
import { LoadAgain } from '@/components/LoadAgain';
import { ScreenRoot } from '@/components/ScreenRoot';
import { color } from '@/components/theme';
import { useEnumLookUp } from '@/core/hooks/useEnums';
import { isLost, isPending, type LookUp, useLookUp } from '@/core/hooks/useLookUp';
import { isSuccess } from '@/core/http/envelope';
import type { ScreenProps } from '@/core/navigation/types';
import { TulvForm } from '@/forms/schema/TulvForm';
import { useXForm } from '@/forms/schema/useXForm';
import { selectOrderExtendDetail } from './api';
import { OrderForm } from './form/OrderForm';
import { ENUM_CODES } from './options';
import { MODES, type Mode, modeOf } from './rules/modes';
import { orderKindOf } from './rules/orderKinds';
import { businessTypeSchema } from './schema/orderSchema';
import type { StoredOrder } from './types';

export default function AddOrderScreen({ navigation, route: { params = {} } }: ScreenProps<'AddOrder'>) {
  const enums = useEnumLookUp(ENUM_CODES);
  const { batchNo } = params;
  const batch = useLookUp(selectOrderExtendDetail, batchNo ? { batchNo } : undefined, { fillsForm: true });
  const mode = modeOf(params);

  const historyLink = <HeaderLink label="历史订单" onPress={() => navigation.navigate('OrderHistory')} />;

  // The key joins batch number and mode, so a change of either mounts a new entry and drops the
  // type chosen in the old one.
  return (
    <ScreenRoot
      title={MODES[mode].title}
      headerRight={params.viewType ? null : historyLink}
      loading={isPending(batch)}
      containerStyle={styles.page}
    >
      <LoadAgain lookUps={[enums]} />
      <OrderEntry key={`${batchNo} ${mode}`} batch={batch} mode={mode} />
    </ScreenRoot>
  );
}

function OrderEntry({ batch, mode }: { batch: LookUp<StoredOrder[]>; mode: Mode }) {
  const [chosenType, updateBusinessType] = useState<string>();
  const typeChoice = useXForm();
  // The user's choice wins over the stored type. With several stored orders the first one's type
  // counts for the whole batch.
  const businessType = chosenType ?? batch.data?.[0]?.businessType?.name;

  if (isPending(batch)) return null;
  // Without its batch the form would be an empty one that changes nothing, so here a refusal is no answer either.
  if (isLost(batch) || (batch.answer && !isSuccess(batch.answer))) {
    // The status is overridden because a refused look-up did get an answer, yet must be offered
    // for reloading like a lost one.
    return <LoadAgain lookUps={[{ ...batch, status: 'lost' }]} />;
  }
  if (!businessType) {
    return <TulvForm form={typeChoice} schema={businessTypeSchema} watch={{ businessType: updateBusinessType }} />;
  }
  // A type without a kind draws nothing. Keying the form by type makes a changed type start a
  // fresh form, whose initial values are worked out for the new kind.
  const kind = orderKindOf(businessType);
  return kind ? (
    <OrderForm key={businessType} kind={kind} mode={mode} batch={batch} updateBusinessType={updateBusinessType} />
  ) : null;
}

const styles = StyleSheet.create({
  page: { backgroundColor: color.background.blockBg },
});
