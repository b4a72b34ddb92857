import { useQuery } from '@tanstack/react-query';
import { useInterval } from '@/core/hooks/useInterval';
import { apiQuery, awaitingOf } from '@/core/http/apiQuery';
import { selectEmptyTrueMileage } from '@/features/inspections/vehicleCheck/api';
import { TRUE_MILEAGE_BUSINESS_TYPES } from '@/features/tasks/rules';
import { useRereading } from '../steps/useRereading';

const POLL_MS = 5000;

/** The run's true mileage and its audit, followed while that is pending. A failed read keeps what is held. */
export function useTrueMileage(orderId: string, businessType: string | undefined, drawersClosed: boolean) {
  const required = TRUE_MILEAGE_BUSINESS_TYPES.includes(businessType ?? '');
  const read = useQuery({
    ...apiQuery('selectEmptyTrueMileage', selectEmptyTrueMileage, { orderId }),
    enabled: required,
    gcTime: 0,
    retry: false,
  });
  useRereading(drawersClosed, { always: [read], afterDrawer: [] });

  const record = read.data ?? {};
  const audit = record.auditStatusEnum?.name;
  const passed = audit === 'ORDER_PASS';
  const refused = audit === 'ORDER_NOT_PASS';
  // A slow answer is awaited, not thrown over by the next tick.
  useInterval(() => void read.refetch({ cancelRefetch: false }), audit && !passed && !refused ? POLL_MS : null);

  return {
    required,
    lookUp: awaitingOf(read),
    answered: read.data !== undefined,
    record,
    submitted: Boolean(audit),
    passed,
    refused,
  };
}
