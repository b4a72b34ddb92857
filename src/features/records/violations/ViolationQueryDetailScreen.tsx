import { useEffect, useState } from 'react';
import { ScreenRoot } from '@/components/ScreenRoot';
import type { ScreenProps } from '@/core/navigation/types';
import { useLoading, useModel } from '@/core/store/hooks';
import { violationQuery } from './model';
import { ViolationRecord } from './ViolationRecord';

export default function ViolationQueryDetailScreen({ route }: ScreenProps<'ViolationQueryDetail'>) {
  const { carId, serialNum } = route.params ?? {};
  const record = useModel(violationQuery, (state) => state.record);
  const loading = useLoading(violationQuery, 'getCarViolationMobileById');
  const [started, setStarted] = useState(false);

  useEffect(() => {
    if (!carId || !serialNum) return;
    void violationQuery.getCarViolationMobileById({ carId, serialNum });
    setStarted(true);
  }, [carId, serialNum]);

  return <ScreenRoot title="违章详情">{started && !loading ? <ViolationRecord record={record} /> : null}</ScreenRoot>;
}
