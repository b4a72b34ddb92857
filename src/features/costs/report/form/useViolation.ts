/*
 * Follows the notice photo by its id: a new photo starts a recognition, and its result is written
 * into the violation rows. `useStableByText` stands before the effect so that an equal result need
 * not overwrite those rows again.
 */
import { useEffect, useState } from 'react';
import type { UseFormReturn } from 'react-hook-form';
import { useLookUp } from '@/core/hooks/useLookUp';
import { useStableByText } from '@/forms/schema/state/useStableByText';
import { costApply } from '../model';
import type { CostReportForm } from '../types';
import { VIOLATION_FIELDS } from './kindItems';
import { violationOf } from './rules';
import type { ReportValues } from './types';

/** Keeps the three violation rows in step with the photo of the notice. */
export function useViolation({ setValue }: UseFormReturn<ReportValues>, report: CostReportForm) {
  const storedPhoto = report.annex5Id ?? '';
  const [imageId, onNoticePhoto] = useState(storedPhoto);
  const isStored = imageId === storedPhoto;
  const recognition = useLookUp(
    costApply.getTrafficViolationInfoByImageId,
    imageId && !isStored ? { imageId } : undefined,
    { fillsForm: true },
  );
  // Null stands for the stored photo, which is not recognised again. A new photo without an answer
  // yet gives an empty object instead.
  const trafficViolationInfo = isStored ? null : (recognition.data ?? {});
  const violation = useStableByText(violationOf(report, trafficViolationInfo));

  useEffect(() => {
    for (const name of VIOLATION_FIELDS) setValue(name, violation[name] ?? '');
  }, [violation, setValue]);

  return { violation, recognition, onNoticePhoto };
}
