/*
 * Runs the order form for one kind and mode, from its opening values to sending. The form's values
 * feed the route look-ups, whose facts fill the linked fields and go into the batch that is sent.
 * A submit that passes the form's validation goes through `prepare`, which settles missing figures
 * before it builds the batch. A change of drivers takes a path of its own and sends the current
 * values directly.
 */
import { useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { LoadAgain } from '@/components/LoadAgain';
import { QelButton } from '@/components/QelButton';
import { isLost, type LookUp, preferAnswers } from '@/core/hooks/useLookUp';
import { basicData } from '@/core/models/basicData';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { useSend } from '@/core/send/useSend';
import { useModel } from '@/core/store/hooks';
import { TulvForm } from '@/forms/schema/TulvForm';
import { useXForm } from '@/forms/schema/useXForm';
import { insertOrderBatchList } from '../api';
import { enumOptionsOf } from '../options';
import { fromBatch } from '../rules/fromBatch';
import { MODES, type Mode } from '../rules/modes';
import { type OrderKind, wantsLegs } from '../rules/orderKinds';
import { toBatch } from '../rules/toBatch';
import { LEG_PREFIX, type OrderValues } from '../rules/values';
import { orderSchema } from '../schema/orderSchema';
import type { StoredOrder } from '../types';
import { useCarCheck } from './useCarCheck';
import { useDriverChange } from './useDriverChange';
import { useLinkedFields } from './useLinkedFields';
import { useRouteFacts } from './useRouteFacts';

const NO_FIGURES = { title: '里程或油耗数据加载失败', message: '此时提交，油费和利润等费用将不完整' };

interface Props {
  kind: OrderKind;
  mode: Mode;
  /** The stored batch that the form opens on; without data for a new order. Its values are read once. */
  batch: LookUp<StoredOrder[]>;
  updateBusinessType: (businessType: string) => void;
}

export function OrderForm({ kind, mode, batch, updateBusinessType }: Props) {
  const navigation = useAppNavigation();
  // The function form reads the batch when the form's state is set up, so the stored orders must
  // have arrived before this component mounts.
  const form = useXForm<OrderValues>(() => fromBatch(kind, batch.data ?? [], mode));
  const values = form.formData;
  const enumDatas = useModel(basicData, (state) => state.enumDatas);
  // The schema is rebuilt only when kind, mode or the enum data change, not on each keystroke.
  const schema = useMemo(() => orderSchema(kind, mode, enumOptionsOf(enumDatas)), [kind, mode, enumDatas]);

  // The facts must be worked out before `useLinkedFields`, which writes mileage and toll from them
  // into the same form.
  const { facts, extendParseData, distances, features } = useRouteFacts(kind, mode, values);
  useLinkedFields(form, kind, mode, facts);
  useCarCheck(values.carIdConfig?.carId);
  const { button } = MODES[mode];

  // Drops lost distances except the first. If the second of three is lost, the first and third are
  // kept; if the first is lost it stays in, so that its absence still counts as a missing figure.
  async function prepare(submitted: OrderValues) {
    // A leg that could not be measured has had its mileage typed, and enters no profit.
    const measured = distances.filter((distance, index) => index === 0 || !isLost(distance));
    // The figures of a leg are looked up even while none is wanted.
    const figures = form.getLookUps((id) => wantsLegs(submitted) || !id.startsWith(LEG_PREFIX));
    // When the missing figures are not accepted, no batch is built and `undefined` is returned
    // instead.
    const isReady = await preferAnswers([...measured, ...features, ...figures], NO_FIGURES);
    return isReady ? toBatch(kind, submitted, facts) : undefined;
  }

  const [submitBatch, isSubmitting] = useSend(insertOrderBatchList, {
    prepare,
    onDone: () => navigation.navigate('Home'),
  });
  const [submitModify, isChanging] = useDriverChange(batch);

  // Viewing and changing drivers make the schema's fields read-only. A driver change also bypasses
  // `form.submit()`, so `onValidateSubmit` plays no part in it. A mode without a button text gets
  // neither the button nor the offer to reload route data.
  return (
    <>
      <TulvForm
        form={form}
        schema={schema}
        watch={{ businessType: updateBusinessType }}
        extendParseData={extendParseData}
        readOnly={mode === 'view' || mode === 'driverChange'}
        onValidateSubmit={submitBatch}
      />
      {button ? <LoadAgain lookUps={[...distances, ...features]} /> : null}
      {button ? (
        <QelButton
          loading={isSubmitting || isChanging}
          style={styles.button}
          onPress={() => (mode === 'driverChange' ? submitModify(values) : form.submit())}
        >
          {button}
        </QelButton>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({ button: { margin: 10 } });
