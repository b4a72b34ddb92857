/*
 * Runs the confirmation drawer and the selection drawer as a pair and holds the picks they share.
 * Tapping a seat in the first records that seat and opens the second. The picked driver is stored
 * under the recorded seat and goes back to the first as a prop.
 */
import { useState } from 'react';
import { DriverDrawer } from './DriverDrawer';
import type { ChosenDrivers, Seat } from './rules';
import { SelectDriverDrawer } from './SelectDriverDrawer';

interface Props {
  visible: boolean;
  orderId?: string;
  orderSectionId: string;
  /** Drivers who were picked show again at the next opening. */
  keepChoice?: boolean;
  onClose: () => void;
}

/** Confirming or changing the drivers of a leg. Keep it mounted, last in the screen. */
export function DriverDrawers({ visible, orderId, orderSectionId, keepChoice, onClose }: Props) {
  const [chosen, setChosen] = useState<ChosenDrivers>({});
  const [driverType, setDriverType] = useState<Seat>('driverFirst');
  const [selecting, setSelecting] = useState(false);

  // Runs both when the confirmation drawer is dismissed and when its request is done. Resetting
  // `selecting` keeps the next opening from starting in the selection drawer.
  function close() {
    if (!keepChoice) setChosen({});
    setSelecting(false);
    onClose();
  }

  return (
    <>
      <DriverDrawer
        visible={visible}
        setVisible={close}
        orderId={orderId}
        orderSectionId={orderSectionId}
        {...chosen}
        onPress={(seat) => {
          setDriverType(seat);
          setSelecting(true);
        }}
      />
      <SelectDriverDrawer
        visible={visible && selecting}
        setVisible={() => setSelecting(false)}
        type={driverType}
        onChange={(driver) => {
          // The spread keeps the other seat, so both drivers can be picked before one
          // confirmation.
          setChosen({ ...chosen, [driverType]: driver });
          setSelecting(false);
        }}
      />
    </>
  );
}
