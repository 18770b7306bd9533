/*
 * Takes a note on a stay and sends it through `useAddStayNote`, which answers with the ID of the
 * stay that really got it. If that is another stay, the screen follows the note there. Saving and
 * cancelling are both logged before they take effect.
 */
import type { Reservation } from '../../../../api/records/beds';
import { FormSheet } from '../../../../Components/forms/FormSheet';
import { TextInputMultiline } from '../../../../Components/forms/FormTextInput';
import { useForm } from '../../../../Components/forms/useForm';
import { useText } from '../../../../i18n/useText';
import { useOwnScreen } from '../../../../navigation/useOwnScreen';
import { tell } from '../../../../utils/tell';
import { logWardEvent } from '../../logWardEvent';
import { tellRefusal } from '../../refusals';
import { useAddStayNote } from '../queries';

type Props = { stay: Reservation; onClose: () => void };

export const NoteSheet = ({ stay, onClose }: Props) => {
  const t = useText();
  const { navigate, isInFront } = useOwnScreen();
  const addNote = useAddStayNote(stay.ID);
  const form = useForm({
    initial: { content: '' },
    draft: `note on stay ${stay.ID}`,
    about: () => ({ matter: 'RoomBedScreen.note', name: stay.persons.name }),
    // Returns the key of a message for an empty note and undefined for one that may be sent.
    check: ({ content }) => (content ? undefined : 'RoomBedScreen.enterNote'),
    save: ({ content }) => {
      logWardEvent('Click to save note', 'Reservation Detail', stay.ID);
      return addNote(content);
    },
    onSaved: (noted, leave) =>
      leave(() => {
        onClose();
        // A patient moved during the writing has the note in his new stay. With 18 on the screen
        // and 25 as the answer, the doctor is led to 25 and told so, unless he has gone to another
        // screen meanwhile.
        if (noted === stay.ID || !isInFront()) return;
        navigate('ReservationDetail', { reservationId: noted });
        tell(t('RoomBedScreen.notedInNewBed', { name: stay.persons.name }));
      }),
    onRefused: tellRefusal,
  });

  const close = () => {
    logWardEvent('Click to cancel note', 'Reservation Detail', stay.ID);
    onClose();
  };

  return (
    <FormSheet tx="RoomBedScreen.addNote" form={form} onClose={close}>
      <TextInputMultiline
        autoFocus
        placeHolder={t('RoomBedScreen.noteImportantInformation')}
        value={form.values.content}
        onTextChange={(content) => form.change({ content })}
      />
    </FormSheet>
  );
};
