/*
 * Describes an appointment: the kind of visit, the patient, time, place and note, followed by the
 * report if it has a PDF. `OnlineVisit` adds the price and the buttons for invoice and call, and
 * is mounted only for online visits. The invoice is opened here by navigation, while joining the
 * call is left to the parent through `onJoin`.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import type { Appointment } from '../../../../api/records/appointments';
import { ButtonPair } from '../../../../Components/buttons/ButtonPair';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { useOwnScreen } from '../../../../navigation/useOwnScreen';
import { useDoctorId } from '../../../../session/useDoctorId';
import { Colors } from '../../../../utils/colors';
import { getFileName } from '../../../../utils/files/fileTypes';
import { hospitalTime } from '../../../../utils/hospitalClock';
import { SHORT_DAY } from '../../../../utils/timeFormats';
import { relationLabel } from '../../../Patients/records';
import { mayJoinCall, methodText, ONLINE } from '../../../Telemedicine/records';
import { paymentOf, timeText, visitTimeText } from '../records';
import { Labelled } from './Labelled';
import { StoredFile } from './StoredFile';

type Props = { appointment: Appointment; onJoin: () => void };

/** The appointment that a patient has booked, with the ways to its invoice and its video call. */
export const TopicTypeAppointment = ({ appointment, onJoin }: Props) => {
  const t = useText();
  const { method, person, consulting_room: room, clinic, note, created_at } = appointment;
  // Any other method, a missing one included, gets the icon and the green of a visit on site, and
  // no buttons.
  const isOnline = method === ONLINE;
  const role = t(relationLabel(person));
  // Small places bear the name of their organisation.
  const place = new Set([room?.name, clinic?.name, clinic?.org_name, room?.address]);
  // The section appears only when there is a PDF. Its tile shows a translated title with the day
  // of the report, but the download keeps the file name taken from the path.
  const report = appointment.appt_consultation;

  // The place gets a line for each distinct value, in the order room, clinic, organisation,
  // address, with empty ones dropped. Room `A`, clinic `B`, organisation `B` and no address give
  // two lines, `A` and `B`.
  return (
    <>
      <View style={styles.row}>
        <Image
          source={isOnline ? Images.LIVE_BLUE : Images.OFF_APPT}
          resizeMode="contain"
          style={styles.icon}
        />
        <TranslatedText
          tx={methodText(method)}
          style={[textStyles.strong, { color: isOnline ? Colors.blue_510 : Colors.green_700 }]}
        />
      </View>
      <Labelled tx="TopicDetail.createAppointmentWith" text={`${person?.name ?? ''} (${role})`} />
      <Labelled tx="TopicDetail.time" text={visitTimeText(appointment)} />
      <Labelled tx="TopicDetail.consultingRoom" text={[...place].filter(Boolean).join('\n')} />
      <Labelled tx="TopicDetail.note" text={note || t('TopicDetail.noAppointmentNote')} />
      {isOnline ? <OnlineVisit appointment={appointment} onJoin={onJoin} /> : null}
      {report?.pdf_file ? (
        <>
          <TranslatedText role="heading" tx="TopicDetail.consultation" style={textStyles.strong} />
          <StoredFile
            path={report.pdf_file}
            patient={person?.name}
            name={`${t('TopicDetail.result')} ${hospitalTime(report.created_at).format(SHORT_DAY)}`}
            savedName={getFileName(report.pdf_file)}
            share={0.6}
          />
        </>
      ) : null}
      <Text style={[textStyles.quiet, { textAlign: 'right' }]}>{timeText(created_at)}</Text>
    </>
  );
};

const OnlineVisit = ({ appointment, onJoin }: Props) => {
  const { navigate } = useOwnScreen();
  const t = useText();
  // Depends on the appointment and on which doctor is signed in. The result only disables the
  // button; the parent's `onJoin` isn't told about it.
  const canJoin = mayJoinCall(appointment, useDoctorId());
  const { invoice } = appointment;
  // `paymentOf` is also called when there is no invoice. If it returns a translation key, that
  // wins over the plain text, and its color is applied to whichever is shown.
  const { tx, text, color } = paymentOf(invoice);
  return (
    <>
      <Labelled tx="TopicDetail.price" style={{ color }} text={tx ? t(tx) : text} />
      <ButtonPair
        lesser={{
          tx: 'TopicDetail.invoice',
          disabled: !invoice,
          // The button is already disabled without an invoice. The check here also narrows the
          // type, so that `id` and `token` can be read.
          onPress: () =>
            invoice && navigate('InvoiceScreen', { id: invoice.id, token: invoice.token }),
        }}
        main={{ tx: 'TopicDetail.joinCallRoom', disabled: !canJoin, onPress: onJoin }}
      />
    </>
  );
};

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', gap: 12 },
  icon: { height: 24, width: 24 },
});
