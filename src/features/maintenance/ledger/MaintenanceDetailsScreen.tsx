/*
 * Prepares the model for one ledger, new or stored, and shows the form once that is done. The
 * route's id decides which ledger is loaded, and the route's params whether it can be edited.
 */
import { useState } from 'react';
import { useBeforePaint } from '@/components/hooks/useBeforePaint';
import { ScreenRoot } from '@/components/ScreenRoot';
import type { ScreenProps } from '@/core/navigation/types';
import { useFormVisit } from '@/core/send/useFormVisit';
import { useOwnLoading } from '@/core/store/hooks';
import { Ledger } from './Ledger';
import { LedgerStatus, maintenanceDetails } from './model';
import { isReadOnly } from './rules';

export default function MaintenanceDetailsScreen({ route }: ScreenProps<'MaintenanceDetails'>) {
  const opened = route.params ?? {};
  const { id } = opened;
  const isView = isReadOnly(opened);
  const isLoading = useOwnLoading(maintenanceDetails, 'getMaintainReportDetail', 'getUserServicerAndZones');

  const { formerSends } = useFormVisit();

  // The form is built only on an emptied model, so that it shows nothing of the ledger before.
  const [cleared, setCleared] = useState<{ id: typeof id }>();
  // Clearing comes first, because it would otherwise wipe the status set below. The former sends
  // are handed to the loader, so that it can take them into account when reading the report.
  useBeforePaint(() => {
    void maintenanceDetails.clearLedger();
    if (id) void maintenanceDetails.getMaintainReportDetail({ id, formerSends: formerSends() });
    maintenanceDetails.update({ status: isView ? LedgerStatus.readOnly : LedgerStatus.editable });
    // An object rather than the bare id, since a new ledger's id is undefined and would look the
    // same as "not cleared yet". When the id changes, the comparison below takes the old form away
    // at once.
    setCleared({ id });
    return () => void maintenanceDetails.clearLedger();
  }, [id, isView]);

  const editTitle = id ? '更新台账' : '新建台账';
  return (
    <ScreenRoot title={isView ? '查看台账' : editTitle} loading={isLoading}>
      {cleared && cleared.id === id ? <Ledger opened={opened} /> : null}
    </ScreenRoot>
  );
}
