/*
 * Copies the loaded report into the form and keeps the items in the model in step with the chosen
 * site. Data runs from the model to the form through effects, while the plate and site chosen in
 * the form decide which stock the items may draw on. A change of site can drop parts, recalculate
 * costs and show a message. Several effects write to the model they also read, so each has a
 * condition that ends the cycle.
 */
import { useEffect, useRef } from 'react';
import { useWatch } from 'react-hook-form';
import { useDeepEqualSelector } from '@/components/hooks/useDeepEqualSelector';
import { useModel } from '@/core/store/hooks';
import type { RootState } from '@/core/store/store';
import { isTrailerNumber } from '@/features/tasks/rules';
import { useForm } from '@/forms/useForm';
import { toast } from '@/platform/toast';
import { reportValues } from '../reports/reportFields';
import { splitIdName } from '../shared/idName';
import { maintenanceDetails } from './model';
import { backFillArea, type LedgerValues, switchSite, totalsOf, zoneOf } from './rules';

/** The ledger's main form, filled from the loaded report, and what its plate and site mean for the items. */
export function useLedgerForm() {
  const form = useForm<LedgerValues>();
  const { control, setValue } = form;
  // Each new reference refills the form below and overwrites what was typed, hence the selector
  // that compares by content.
  const report = useDeepEqualSelector((root: RootState) => maintenanceDetails.selectState(root).dataSource);
  const servicer = useModel(maintenanceDetails, (state) => state.userServicerAndZones);
  const items = useModel(maintenanceDetails, (state) => state.accountMaintainDetails);
  const isDrawerOpen = useModel(maintenanceDetails, (state) => state.drawVisible);

  const [plate, site] = useWatch({ control, name: ['carTrailerId', 'servicerSiteConfig'] });
  const siteId = splitIdName(site).id;
  const zone = zoneOf(servicer, siteId);
  // Empty both when no zone is found and when the zone has no area; stationMissingStorageZone
  // below tells the two apart.
  const warehouseArea = zone?.warehouseArea ?? '';

  // A missing mileage becomes empty text, while 0 becomes '0'. The fleet name is written only when
  // the report has one, so that a value already in the form is not wiped.
  useEffect(() => {
    const values = reportValues(report);
    setValue('carTrailerId', values.carTrailerId);
    setValue('servicerSiteConfig', values.servicerSiteConfig);
    setValue('maintainReportRemark', values.maintainReportRemark);
    setValue('mileage', String(report.mileage ?? ''));
    if (report.crFleetName) setValue('crFleetName', report.crFleetName);
  }, [report, setValue]);

  // The report's own name goes before that of the user's servicer. It has its own effect, so that
  // a servicer arriving later does not refill the other fields.
  const servicerName = report.servicerName || servicer.servicerName || '';
  useEffect(() => setValue('servicerName', servicerName), [servicerName, setValue]);

  // With the drawer open the totals may be stored under form keys, which positions would
  // overwrite. Closing it runs this again and restores the totals by position.
  useEffect(() => {
    if (!isDrawerOpen) maintenanceDetails.update({ accountMaintainTotal: totalsOf(items) });
  }, [items, isDrawerOpen]);

  // The site of the previous run, kept in a ref so that changing it causes no render.
  const previousSiteId = useRef('');
  useEffect(() => {
    const previous = previousSiteId.current;
    previousSiteId.current = siteId;
    // Going from '' to '12' is the report being filled in, not a switch; '12' to '15' is one. A
    // new area for the same site ends here as well.
    if (!previous || !siteId || previous === siteId) return;
    // Reads the items from the model at this moment; as a dependency they would run the effect at
    // every edit.
    const switched = switchSite(maintenanceDetails.getState().accountMaintainDetails, warehouseArea);
    if (!switched) return;
    maintenanceDetails.update({ accountMaintainDetails: switched.items });
    toast.error(switched.message);
  }, [siteId, warehouseArea]);

  // The area of the site stored with the report, not of the one now chosen in the form, since the
  // stored parts were taken from there.
  const reportArea = zoneOf(servicer, report.servicerZoneId)?.warehouseArea;
  useEffect(() => {
    const filled = backFillArea(items, reportArea);
    if (filled) maintenanceDetails.update({ accountMaintainDetails: filled });
  }, [items, reportArea]);

  return {
    form,
    report,
    hasSite: Boolean(siteId),
    stock: {
      isTrailer: isTrailerNumber(plate),
      warehouseArea,
      stationMissingStorageZone: Boolean(zone) && !warehouseArea,
    },
  };
}
