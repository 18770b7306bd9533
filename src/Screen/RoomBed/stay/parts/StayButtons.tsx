/*
 * Offers discharge and a new note as a pair of buttons. It holds no state: a press is logged and
 * the name of the wanted sheet is passed up through `onOpen`.
 */
import { ButtonPair } from '../../../../Components/buttons/ButtonPair';
import { Colors } from '../../../../utils/colors';
import { logWardEvent } from '../../logWardEvent';
import type { StaySheet } from './StaySheets';

type Props = { stayId: number; onOpen: (sheet: StaySheet) => void };

/** What a doctor does most often with a running stay. */
export const StayButtons = ({ stayId, onOpen }: Props) => {
  // Returns a handler, so nothing is logged or opened during rendering, only on a press.
  const open = (sheet: StaySheet, event: string) => () => {
    logWardEvent(event, 'Reservation Detail', stayId);
    onOpen(sheet);
  };
  return (
    <ButtonPair
      lesser={{
        tx: 'RoomBedScreen.discharge',
        onPress: open('discharge', 'Click to checkout patient schedule'),
      }}
      main={{
        tx: 'RoomBedScreen.createNote',
        onPress: open('note', 'Click to create note'),
        customStyle: { backgroundColor: Colors.blue_570 },
      }}
      style={{ paddingTop: 16 }}
    />
  );
};
