/*
 * Asks for the reason of a cancellation and sends it through `cancelStay`. The form carries a
 * draft named after the stay's ID, so that reasons begun for two stays are kept apart.
 */
import type { Reservation } from '../../../../api/records/beds';
import { FormSheet } from '../../../../Components/forms/FormSheet';
import { TextInputMultiline } from '../../../../Components/forms/FormTextInput';
import { useForm } from '../../../../Components/forms/useForm';
import { useText } from '../../../../i18n/useText';
import { tellRefusal } from '../../refusals';
import { cancelStay } from '../queries';

type Props = { stay: Reservation; onClose: () => void };

/** The reason may be left out. */
export const CancelSheet = ({ stay, onClose }: Props) => {
  const t = useText();
  const form = useForm({
    initial: { reason: '' },
    draft: `cancellation of stay ${stay.ID}`,
    // Names the action and the patient, so that a message about this form can be understood
    // without the sheet in view.
    about: () => ({ matter: 'RoomBedScreen.cancelRegistration', name: stay.persons.name }),
    save: ({ reason }) => cancelStay(stay.ID, reason),
    // The sheet is closed by way of `leave` after saving; a refusal goes to `tellRefusal` instead
    // and doesn't call `onClose` here.
    onSaved: (_, leave) => leave(onClose),
    onRefused: tellRefusal,
  });

  return (
    <FormSheet
      tx="RoomBedScreen.confirmUnsubscribe"
      form={form}
      saveTx="RoomBedScreen.confirmCancel"
      closeTx="common.close"
      onClose={onClose}
    >
      <TextInputMultiline
        autoFocus
        placeHolder={t('RoomBedScreen.enterReasonCancel')}
        value={form.values.reason}
        onTextChange={(reason) => form.change({ reason })}
      />
    </FormSheet>
  );
};
