/*
 * Lists the screens for reports and upkeep with the account and route parameters each sample opens
 * with; the two forms get a draft, so they show a filled report.
 */
import { REPORT } from '../../../devserver/features/maintenance/reportState';
import { defineSamples } from '../../support/samples';

export const samples = defineSamples({
  Maintenance: { as: 'service' },
  MaintenanceDetails: { as: 'service', params: { id: REPORT.draft, maintainReportStatusKey: 70001 } },
  BeatButter: { as: 'service' },
  BeatButterSubmission: { as: 'service', params: { id: REPORT.greasingDraft, maintainReportStatusKey: 70001 } },
  UpKeep: { as: 'service' },
  UpKeepRecord: { as: 'service' },
  UploadPhotos: { as: 'service' },
  ReferencePhoto: { as: 'service' },
});
