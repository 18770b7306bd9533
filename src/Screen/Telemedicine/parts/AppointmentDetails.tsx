/*
 * Renders the card of one appointment, with the state taken partly from the appointment and partly
 * from its visit record. The invoice code appears only for an online appointment that has an
 * invoice, and the doctor's name only when the appointment belongs to somebody other than the
 * signed-in doctor. Everything is worked out anew at each render; the component keeps no state of
 * its own. Section gives the lower blocks their common shape of a quiet title above the content.
 */
import type { ReactNode } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import type { Appointment } from '../../../api/records/appointments';
import { Card } from '../../../Components/frame/Card';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import type { TextKey } from '../../../i18n/textKey';
import { useText } from '../../../i18n/useText';
import { useDoctorId } from '../../../session/useDoctorId';
import { useTimePassing } from '../../../utils/useTimePassing';
import { useIsFinished } from '../queries';
import { methodText, ONLINE, relativeTimeText, timeText } from '../records';
import { InfoLine, Value } from './InfoLine';

/** How, when and where the doctor meets the patient. */
export const AppointmentDetails = ({ appointment }: { appointment: Appointment }) => {
  const t = useText();
  // relativeTimeText reads the clock only while rendering, so words such as "in five minutes"
  // would stand still without a fresh render. The call is made for that effect; it returns nothing
  // used here.
  useTimePassing('minute');
  const { method, invoice, consulting_room: room, clinic, note, doctor } = appointment;
  // A colleague may have taken the visit over while this page was open.
  const colleague = appointment.doctor_id === useDoctorId() ? undefined : doctor?.name;
  const isOnline = method === ONLINE;
  // Undefined for an appointment without a visit and until the visit's record is there; the
  // relative time shows in both cases, or the "no data" text where there is no start either.
  const isFinished = useIsFinished(appointment);
  // Missing and empty parts drop out before the join, so none leaves a blank line: a room "P1", a
  // clinic "A" and no more give two lines.
  const place = [room?.name, clinic?.name, clinic?.org_name, room?.address].filter(Boolean);

  return (
    <Card tx="TelemedicineDetailScreen.appointmentDetail">
      {isOnline && invoice ? (
        <InfoLine text={t('TelemedicineDetailScreen.invoiceCode')}>
          <Value text={invoice.code} />
        </InfoLine>
      ) : null}
      <View style={styles.row}>
        <Image
          source={isOnline ? Images.TELEMEDICINEFOCUS : Images.OFFLINE}
          resizeMode="contain"
          style={styles.method}
        />
        <View style={styles.texts}>
          <Text style={textStyles.strong}>{t(methodText(method))}</Text>
          <Text style={textStyles.text}>{timeText(appointment)}</Text>
          <Text style={textStyles.quiet}>
            {isFinished
              ? t('TelemedicineDetailScreen.isFinished')
              : (relativeTimeText(appointment) ?? t('common.noData'))}
          </Text>
        </View>
      </View>
      {colleague ? (
        <Section title="common.doctor">
          <Text style={textStyles.strong}>{colleague}</Text>
        </Section>
      ) : null}
      <Section title="TelemedicineDetailScreen.consultingRoom">
        <Text style={textStyles.text}>{place.join('\n')}</Text>
      </Section>
      <Section title="TelemedicineDetailScreen.appointmentNote">
        <Text style={textStyles.text}>{note || t('TopicDetail.noAppointmentNote')}</Text>
      </Section>
    </Card>
  );
};

/**
 * Takes the key of its title, not the finished text, and translates it itself.
 */
const Section = ({ title, children }: { title: TextKey; children: ReactNode }) => {
  const t = useText();
  return (
    <View style={styles.section}>
      <Text style={textStyles.quiet}>{t(title)}</Text>
      {children}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  method: { height: 28, width: 28 },
  texts: { flex: 1, gap: 2 },
  section: { gap: 4 },
});
