/*
 * Shows a round add button that logs the press and then opens the patient search.
 */
import { RoundAddButton } from '../../../Components/buttons/RoundAddButton';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { logWardEvent, type WardScreen } from '../logWardEvent';

type View = 'list' | 'calendar';

/**
 * The record type demands a screen name for each view, so a new view can't be added without one.
 */
const screens: Record<View, WardScreen> = { list: 'Room Bed Screen', calendar: 'Bed Detail' };

/** Leads to the patients, one of whom is to get a bed. */
export const NewStayButton = ({ view = 'list' }: { view?: View }) => {
  const { navigate } = useOwnScreen();
  return (
    <RoundAddButton
      tx="RoomBedScreen.createRev"
      onPress={() => {
        // No stay exists yet, so no reservation id goes along.
        logWardEvent(`Click to create patient schedule on ${view} view`, screens[view]);
        navigate('SearchPatient');
      }}
    />
  );
};
