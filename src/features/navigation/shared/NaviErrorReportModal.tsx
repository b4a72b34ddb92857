import { windowHeight } from '@/components/dimensions';
import { NewDrawer } from '@/components/NewDrawer';
import { ErrorReportForm } from '../errorReport/ErrorReportForm';
import type { TrackFeedback } from '../types';

interface Props extends Pick<TrackFeedback, 'orderId' | 'orderSectionId'> {
  visible: boolean;
  toggleVisible(): void;
}

/** Lets the driver report that a leg's navigation went wrong. Each showing starts from the order's saved report. */
export function NaviErrorReportModal({ visible, toggleVisible, ...leg }: Props) {
  return (
    <NewDrawer isOpen={visible} drawerHeight={windowHeight * 0.7} closeDrawer={toggleVisible}>
      <ErrorReportForm {...leg} onClose={toggleVisible} />
    </NewDrawer>
  );
}
