/*
 * Lists the parameters with which each navigation screen can be opened as a sample, including the
 * bridge, which ends up on the demo screen it names.
 */
import { ORDER } from '../../devserver/features/tasks/state';
import { defineSamples } from '../support/samples';

export const samples = defineSamples({
  NewEventReport: {},
  NaviErrorReportScreen: { params: { orderId: ORDER.internal, orderSectionId: `${ORDER.internal}-1` } },
  JamEvidenceOverlay: {},
  NaviOverlayDemo: { params: { orderId: ORDER.internal, overlaySource: 'native_navi_more' } },
  NaviOverlayBridge: { params: { targetRoute: 'NaviOverlayDemo' }, becomes: 'NaviOverlayDemo' },
});
