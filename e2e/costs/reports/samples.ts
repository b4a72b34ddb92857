/*
 * Gives the screens for costs the parameters they need to be opened on their own. Where a screen
 * belongs to the station, the entry also names that role, and the ids come from the backend's own
 * constants, so they match its data.
 */
import { REPORT } from '../../../devserver/features/costs/reportState';
import { defineSamples } from '../../support/samples';

export const samples = defineSamples({
  IncidentReporting: { params: { id: REPORT.fine, pushPageNameSource: 'ManageCost' } },
  IncidentReportingDetail: { params: { id: REPORT.paid } },
  ManageCost: { as: 'service', params: { title: '上报加油费' } },
  Supplement: { as: 'service', params: { title: '费用补录' } },
  QrCode: { via: 'TaskDetail' },
  AddOil: { as: 'service', via: 'ManageCost', params: { type: 'input', id: REPORT.waiting } },
  AddOilDetail: { as: 'service', via: 'ManageCost', params: { type: 'input', id: REPORT.confirmed } },
  AddOilEditImage: { as: 'service', params: { id: REPORT.blurred } },
  ManageCofirm: {},
  DriverConfitmDetail: { params: { id: REPORT.waiting } },
});
