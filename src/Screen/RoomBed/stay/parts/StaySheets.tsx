/*
 * Renders the menu or the one sheet that the parent has chosen for a stay. The choice lives in the
 * parent: sheets and menu only ask for a change through `onOpen`, and calling it with undefined
 * closes what is open. A choice in the menu either replaces the menu by a sheet or leaves for the
 * screen that assigns a bed.
 */
import type { Reservation } from '../../../../api/records/beds';
import { useText } from '../../../../i18n/useText';
import { useOwnScreen } from '../../../../navigation/useOwnScreen';
import { logWardEvent } from '../../logWardEvent';
import { isRunning, patientOfStay } from '../../records';
import { CancelSheet } from './CancelSheet';
import { DischargeSheet } from './DischargeSheet';
import { NoteSheet } from './NoteSheet';
import { type StayAction, StayMenu } from './StayMenu';
import { TimesSheet } from './TimesSheet';

/**
 * Each name stands for one element rendered below; a new name shows nothing until it has its own
 * line there.
 */
export type StaySheet = 'menu' | 'times' | 'cancel' | 'discharge' | 'note';

type Props = {
  stay: Reservation;
  /** The open one */
  sheet?: StaySheet;
  onOpen: (sheet?: StaySheet) => void;
};

/** Where the doctor decides about a stay, one sheet at a time. */
export const StaySheets = ({ stay, sheet: chosen, onOpen }: Props) => {
  const { navigate } = useOwnScreen();
  const t = useText();
  // Nothing is left to decide about a stay that has ended; a note being written isn't taken away.
  const sheet = isRunning(stay) || chosen === 'note' ? chosen : undefined;
  const close = () => onOpen(undefined);
  const log = (name: string) => logWardEvent(name, 'Reservation Detail', stay.ID);

  const choose = (action: StayAction) => {
    if (action === 'move') {
      log('Click to switch bed');
      const patient = patientOfStay(stay);
      // Moving needs no sheet here: the other screen gets the patient and the present stay, with a
      // flag that tells it this is a switch and not a first bed.
      return navigate('AssignBed', { patient, reservation: stay, isSwitchBedAction: true });
    }
    if (action === 'cancel') log('Click to cancel patient schedule');
    // Only 'times' and 'cancel' get this far, and both are names of sheets too, so the action can
    // be passed on as it is.
    onOpen(action);
  };

  return (
    <>
      <StayMenu
        visible={sheet === 'menu'}
        label={t('Topic.options')}
        onClose={close}
        onChoose={choose}
      />
      {sheet === 'times' ? <TimesSheet stay={stay} onClose={close} /> : null}
      {sheet === 'cancel' ? <CancelSheet stay={stay} onClose={close} /> : null}
      {sheet === 'discharge' ? <DischargeSheet stay={stay} onClose={close} /> : null}
      {sheet === 'note' ? <NoteSheet stay={stay} onClose={close} /> : null}
    </>
  );
};
