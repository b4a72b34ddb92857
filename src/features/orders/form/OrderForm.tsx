import { useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { LoadAgain } from '@/components/LoadAgain';
import { QelButton } from '@/components/QelButton';
import { isLost, preferAnswers } from '@/core/hooks/useLookUp';
import { basicData } from '@/core/models/basicData';
import { useModel } from '@/core/store/hooks';
import { TulvForm } from '@/forms/schema/TulvForm';
import { useXForm } from '@/forms/schema/useXForm';
import { enumOptionsOf } from '../options';
import { fromBatch } from '../rules/fromBatch';
import { MODES, type Mode } from '../rules/modes';
import type { OrderKind } from '../rules/orderKinds';
import { toBatch } from '../rules/toBatch';
import type { OrderValues } from '../rules/values';
import { orderSchema } from '../schema/orderSchema';
import type { StoredOrder } from '../types';
import { useLinkedFields } from './useLinkedFields';
import { useCarCheck, useOrderActions } from './useOrderActions';
import { useRouteFacts } from './useRouteFacts';

const NO_FIGURES = { title: '里程或油耗数据加载失败', message: '此时提交，油费和利润等费用将不完整' };

interface Props {
  kind: OrderKind;
  mode: Mode;
  /** The stored batch that the form opens on; empty for a new order. Its values are read once. */
  detailInfo: readonly StoredOrder[];
  updateBusinessType: (businessType: string) => void;
}

export function OrderForm({ kind, mode, detailInfo, updateBusinessType }: Props) {
  const form = useXForm<OrderValues>(() => fromBatch(kind, detailInfo, mode));
  const values = form.formData;
  const enumDatas = useModel(basicData, (state) => state.enumDatas);
  const schema = useMemo(() => orderSchema(kind, mode, enumOptionsOf(enumDatas)), [kind, mode, enumDatas]);

  const { facts, extendParseData, distances, features } = useRouteFacts(kind, mode, values);
  useLinkedFields(form, kind, mode, facts);
  useCarCheck(values.carIdConfig?.carId);
  const { submitBatch, submitModify, isSending } = useOrderActions(detailInfo);
  const { button } = MODES[mode];

  async function submit(submitted: OrderValues) {
    // A leg that could not be measured has had its mileage typed, and enters no profit.
    const measured = distances.filter((distance, index) => index === 0 || !isLost(distance));
    const lookUps = [...measured, ...features, ...form.getLookUps()];
    if (await preferAnswers(lookUps, NO_FIGURES)) await submitBatch(toBatch(kind, submitted, facts));
  }

  return (
    <>
      <TulvForm
        form={form}
        schema={schema}
        watch={{ businessType: updateBusinessType }}
        extendParseData={extendParseData}
        readOnly={mode === 'view' || mode === 'driverChange'}
        onValidateSubmit={submit}
      />
      {button ? <LoadAgain lookUps={[...distances, ...features]} /> : null}
      {button ? (
        <QelButton
          loading={isSending}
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
