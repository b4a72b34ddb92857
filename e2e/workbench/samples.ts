/*
 * Registers the workbench screens as samples, with the account, parameters or preceding screen
 * that some need.
 */
import { defineSamples } from '../support/samples';

export const samples = defineSamples({
  Home: { needsNoAnswer: true },
  Task: {},
  UserCenter: { as: 'service' },
  NotificationDetail: { via: 'Home', params: { module: 'home' } },
  EmergencyManagement: {},
  DocumentViewPage: { params: { title: '行舟APP隐患举报', source: 'hazard-report' } },
});
