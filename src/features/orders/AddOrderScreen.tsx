import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { LoadAgain } from '@/components/LoadAgain';
import { ScreenRoot } from '@/components/ScreenRoot';
import { Text } from '@/components/Text';
import { TouchableOpacityEm } from '@/components/TouchableOpacityEm';
import { color } from '@/components/theme';
import { useEnumLookUp } from '@/core/hooks/useEnums';
import { dataOf } from '@/core/http/envelope';
import type { ScreenProps } from '@/core/navigation/types';
import { useOwnLoading } from '@/core/store/hooks';
import { TulvForm } from '@/forms/schema/TulvForm';
import { useXForm } from '@/forms/schema/useXForm';
import { OrderForm } from './form/OrderForm';
import { order } from './model';
import { ENUM_CODES } from './options';
import { MODES, type Mode, modeOf } from './rules/modes';
import { orderKindOf } from './rules/orderKinds';
import { businessTypeSchema } from './schema/orderSchema';
import type { StoredOrder } from './types';

export default function AddOrderScreen({ navigation, route: { params = {} } }: ScreenProps<'AddOrder'>) {
  const enums = useEnumLookUp(ENUM_CODES);
  const loading = useOwnLoading(order, 'selectOrderExtendDetail');
  const mode = modeOf(params);

  const historyLink = (
    <TouchableOpacityEm aria-label="历史订单" onPress={() => navigation.navigate('OrderHistory')}>
      <Text style={styles.link}>历史订单</Text>
    </TouchableOpacityEm>
  );

  return (
    <ScreenRoot
      title={MODES[mode].title}
      headerRight={params.viewType ? null : historyLink}
      loading={loading}
      containerStyle={styles.page}
    >
      <LoadAgain lookUps={[enums]} />
      <OrderEntry key={`${params.batchNo} ${mode}`} batchNo={params.batchNo} mode={mode} />
    </ScreenRoot>
  );
}

function OrderEntry({ batchNo, mode }: { batchNo?: string; mode: Mode }) {
  const [detailInfo, setDetailInfo] = useState<StoredOrder[]>([]);
  const [businessType, updateBusinessType] = useState<string>();
  const typeChoice = useXForm();

  useEffect(() => {
    if (!batchNo) return;
    void order.selectOrderExtendDetail({ batchNo }).then((answer) => {
      const batch = dataOf(answer) ?? [];
      setDetailInfo(batch);
      updateBusinessType(batch[0]?.businessType?.name);
    });
  }, [batchNo]);

  if (!businessType) {
    return <TulvForm form={typeChoice} schema={businessTypeSchema} watch={{ businessType: updateBusinessType }} />;
  }
  const kind = orderKindOf(businessType);
  return kind ? (
    <OrderForm
      key={businessType}
      kind={kind}
      mode={mode}
      detailInfo={detailInfo}
      updateBusinessType={updateBusinessType}
    />
  ) : null;
}

const styles = StyleSheet.create({
  page: { backgroundColor: color.background.blockBg },
  link: { fontSize: 14 },
});
