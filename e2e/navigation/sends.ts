/*
 * Describes three reports of the navigation for the shared checks on sending: how to fill each one
 * in, which press sends it, and how to count what the backend stored. Filling and pressing are
 * kept apart, so that a press can be repeated or disturbed on its own. Two entries also name a
 * similar report by someone else.
 */
import { eventTypes, feedbackTypes, reportState } from '../../devserver/features/navigation/reportState';
import { orderById, taskState } from '../../devserver/features/tasks/state';
import type { Backend } from '../../devserver/framework/Backend';
import { defineSends } from '../support/sends';
import { askForPhotos, fillEvent, orderId, startNavigation } from './steps';

/** The co-driver's, of which the order tells just the same. */
function reportJam(backend: Backend) {
  // Goes into the order's own list, not into reportState, so the stored counts below don't include
  // it.
  const reports = orderById(backend.use(taskState).orders, orderId).eventReportDetailVos;
  reports.push({ reportType: eventTypes.TRAFFIC_JAM, createTime: backend.clock.time() });
}

export const sends = defineSends({
  'an event': {
    path: '/api/App/eventReport/insert',
    alike: reportJam,
    stored: (backend) => backend.use(reportState).events.length,
    async fill(phone) {
      await phone.open('TaskDetail', { id: orderId });
      await fillEvent(phone);
    },
    press: (phone) => phone.tap('上传'),
  },

  'a request for jam photos': {
    path: '/api/App/trafficReport/insert',
    alike: reportJam,
    stored: (backend) => backend.use(reportState).photoRequests.length,
    // There is no form to fill, so the preparation ends on the navigation page and the press runs
    // the whole dialogue.
    fill: (phone) => startNavigation(phone),
    press: askForPhotos,
  },

  "a navigation's fault": {
    path: '/api/taskRouteApp/updateTrackDesc',
    // Feedback is kept by order, so a second sending replaces the first and can't be counted. The
    // result is 1 once this text is stored and 0 before.
    stored: (backend) => Number(backend.use(reportState).feedback.get(orderId)?.problemDesc === '前方限高三米八'),
    async fill(phone) {
      await phone.open('NaviErrorReportScreen', { orderId, orderSectionId: `${orderId}-1` });
      await phone.tap(phone.page.getByRole('radio', { name: feedbackTypes.FEEDBACK_HEIGHT_LIMIT.value }));
      await phone.fill('反馈描述', '前方限高三米八');
    },
    press: (phone) => phone.tap('确认'),
  },
});
