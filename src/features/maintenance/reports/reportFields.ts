/*
 * Supplies what the report forms share: start values, field definitions, and hooks that load the
 * provider and look up a plate's fleet. The site takes the same "id|name" form in the start values
 * and in the picker's default option, as both come from `storedSiteOption`.
 */
import { useMemo } from 'react';
import { createLatest } from '@/core/async/latestOnly';
import type { SelectOption } from '@/core/helpers/options';
import { type Awaiting, unlessHeld, useLookUp } from '@/core/hooks/useLookUp';
import { basicData } from '@/core/models/basicData';
import { useModel } from '@/core/store/hooks';
import type { FormFieldItem } from '@/forms/FormFieldItem';
import { maintenanceDetails } from '../ledger/model';
import { storedSiteOption } from '../shared/idName';
import type { MaintainReport } from './types';

/** The fields that the ledger and the greasing form have in common. */
export interface ReportValues {
  carTrailerId: string;
  crFleetName: string;
  servicerName: string;
  /**
   * A chosen site is a list of one "id|name" text, such as ['12|青浦站']; the empty text means that
   * none is stored.
   */
  servicerSiteConfig: string[] | '' | null;
  maintainReportRemark: string;
}

/**
 * Sets neither `crFleetName` nor `servicerName`, so a form has to fill these two itself.
 */
export function reportValues(report: MaintainReport) {
  const site = storedSiteOption(report);
  return {
    carTrailerId: report.carTrailerId ?? '',
    servicerSiteConfig: site ? [site.value] : ('' as const),
    maintainReportRemark: report.maintainReportRemark ?? '',
  };
}

/** "服务商", "维修站" and "备注". */
export const providerFields = (
  report: MaintainReport,
  sites: SelectOption[],
  disabled: boolean,
): FormFieldItem<ReportValues>[] => [
  { label: '服务商', name: 'servicerName', disabled: true, rules: { required: '请填写' } },
  {
    type: 'select',
    label: '维修站',
    name: 'servicerSiteConfig',
    options: sites,
    defaultOption: storedSiteOption(report),
    disabled,
    rules: { required: '请选择' },
  },
  { type: 'textarea', label: '备注', name: 'maintainReportRemark', placeholder: '填写备注', maxLength: 300, disabled },
];

/** Loads the user's service provider and its sites. */
export function useProvider(): Awaiting {
  const lookUp = useLookUp(maintenanceDetails.getUserServicerAndZones, null);
  // Compared with null, so that an id of 0 would also count as loaded.
  const isHeld = useModel(maintenanceDetails, (state) => state.userServicerAndZones.serviceId != null);
  return unlessHeld(lookUp, isHeld);
}

/** Gives the function that shows a chosen plate's fleet. Of overlapping look-ups the last one counts. */
export function useFleetLookUp(show: (fleetName: string) => void) {
  // The memo keeps one `begin` across renders. With a new one each time, a look-up begun before a
  // render could not be outdated by one begun after it.
  const begin = useMemo(createLatest, []);
  // The old fleet is cleared before the wait, so that it does not stand beside the new plate. If a
  // second plate is chosen while the first is loading, the first answer is dropped.
  return async (carId: string) => {
    const isCurrent = begin();
    show('');
    const fleetName = await basicData.selectCarrierAndFleetByCarId({ carId });
    if (isCurrent()) show(fleetName);
  };
}
