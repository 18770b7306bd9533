/*
 * Keeps one open flag for each of the list's two sheets. Both flags start as false, and the
 * setters are only called with false.
 */
import { useState } from 'react';
import { useText } from '../../../i18n/useText';
import { AppointmentActionSheet } from './AppointmentActionSheet';
import { FadeChoiceModal } from './FadeChoiceModal';

/** The list's two sheets. Both stay closed: no control of the list opens them. */
export const ListSheets = ({ onReload }: { onReload: () => void }) => {
  const t = useText();
  const [hasActions, setActions] = useState(false);
  const [hasChoice, setChoice] = useState(false);
  // Built during render because the labels come from `t`. The order of the array is the order
  // intended for display, not that of the ids: 2 comes before 1.
  const choices = [
    { id: 2, text: t('AppointmentScreen.nextTime') },
    { id: 1, text: t('calendar.today') },
    { id: 3, text: t('AppointmentScreen.history') },
    { id: 4, text: t('AppointmentScreen.all') },
  ];

  return (
    <>
      <AppointmentActionSheet visible={hasActions} onClose={() => setActions(false)} />
      <FadeChoiceModal
        visible={hasChoice}
        onClose={() => setChoice(false)}
        title={t('AppointmentScreen.showAppointment')}
        items={choices}
        onChoose={() => {
          setChoice(false);
          onReload();
        }}
      />
    </>
  );
};
