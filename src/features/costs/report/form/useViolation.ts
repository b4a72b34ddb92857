import { useEffect, useRef } from 'react';
import type { UseFormReturn } from 'react-hook-form';
import { useThrottled } from '@/core/hooks/useThrottled';
import { useModel } from '@/core/store/hooks';
import { costApply } from '../model';
import type { CostReportForm } from '../types';
import { VIOLATION_FIELDS } from './kindItems';
import { violationOf } from './rules';
import type { ReportValues } from './types';

const LOOKUP_INTERVAL = 1000;

/** Keeps the three violation rows in step with the photo of the notice. */
export function useViolation({ setValue }: UseFormReturn<ReportValues>, report: CostReportForm) {
  const recognised = useModel(costApply, (state) => state.trafficViolationInfo);
  useEffect(() => {
    if (recognised) for (const name of VIOLATION_FIELDS) setValue(name, recognised[name] ?? '');
  }, [recognised, setValue]);

  const lookUp = useThrottled((imageId: string) => {
    if (!imageId) void costApply.forgetViolation();
    else if (imageId !== report.annex5Id) void costApply.getTrafficViolationInfoByImageId({ imageId });
  }, LOOKUP_INTERVAL);

  // The photo tile also reports the value that it was given, which is no change.
  const photo = useRef(report.annex5Id ?? '');
  function onNoticePhoto(fileId: string) {
    if (fileId === photo.current) return;
    photo.current = fileId;
    lookUp(fileId);
  }

  return { violation: violationOf(report, recognised), onNoticePhoto };
}
