/*
 * Shows the choice of lists for the appointments and answers any choice in the same way, by
 * closing the dialog and loading the list again. The item that was pressed isn't passed on, and
 * none is marked as chosen.
 */
import { useText } from '../../../i18n/useText';
import { FadeChoiceModal } from './FadeChoiceModal';

type Props = { visible: boolean; onClose: () => void; onReload: () => void };

/** Which appointments a list shows. The back end has only one list so far. */
export const ListChoice = ({ visible, onClose, onReload }: Props) => {
  const t = useText();
  return (
    <FadeChoiceModal
      visible={visible}
      onClose={onClose}
      title={t('AppointmentScreen.showAppointment')}
      items={[
        { id: 2, text: t('AppointmentScreen.nextTime') },
        { id: 1, text: t('calendar.today') },
        { id: 3, text: t('AppointmentScreen.history') },
        { id: 4, text: t('AppointmentScreen.all') },
      ]}
      onChoose={() => {
        // The dialog leaves the closing to its parent, so without this call it would stay open
        // over the reloaded list.
        onClose();
        onReload();
      }}
    />
  );
};
