import { useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { QelButton } from '@/components/QelButton';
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

  const { facts, extendParseData } = useRouteFacts(kind, mode, values);
  useLinkedFields(form, kind, mode, facts);
  useCarCheck(values.carIdConfig?.carId);
  const { submitBatch, submitModify, isSending } = useOrderActions(detailInfo);
  const { button } = MODES[mode];

  return (
    <>
      <TulvForm
        form={form}
        schema={schema}
        watch={{ businessType: updateBusinessType }}
        extendParseData={extendParseData}
        readOnly={mode === 'view' || mode === 'driverChange'}
        onValidateSubmit={(submitted) => submitBatch(toBatch(kind, submitted, facts))}
      />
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
