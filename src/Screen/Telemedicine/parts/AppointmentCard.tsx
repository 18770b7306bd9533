/*
 * Shows the details of an appointment in one card: the invoice code, the kind of visit with its
 * time, the place and the note. Whether the visit is online decides on the icon, the label and the
 * invoice line. The texts for the time come ready-made from the shared records helpers.
 */
import type { ReactNode } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import type { Appointment } from '../../../api/records/appointments';
import { Card } from '../../../Components/frame/Card';
import { FontPicker } from '../../../Image/FontPicker';
import { Images } from '../../../Image/Images';
import type { TextKey } from '../../../i18n/textKey';
import { useText } from '../../../i18n/useText';
import { Colors, getColor } from '../../../utils/colors';
import { normalize } from '../../../utils/normalize';
import { ONLINE, relativeLine, timeLine } from '../records';
import { InfoLine, Value } from './InfoLine';

/** How, when and where the doctor meets the patient. */
export const AppointmentCard = ({ appointment }: { appointment: Appointment }) => {
  const t = useText();
  const { method, invoice, consulting_room: room, clinic, note } = appointment;
  const isOnline = method === ONLINE;
  // Missing and empty parts are dropped before joining, so no blank lines appear: a room "A" in
  // clinic "B" without organisation or address gives two lines.
  const place = [room?.name, clinic?.name, clinic?.org_name, room?.address].filter(Boolean);

  // The invoice code needs both an online visit and an invoice; a visit in person doesn't show it
  // even if it has one. The note uses || rather than ?? so that an empty string also gives the
  // text for a missing note.
  return (
    <Card tx="TelemedicineDetailScreen.appointmentDetail">
      {isOnline && invoice ? (
        <InfoLine text={t('TelemedicineDetailScreen.invoiceCode')}>
          <Value text={invoice.code} color="sub-main-color" />
        </InfoLine>
      ) : null}
      <View style={styles.row}>
        <Image
          source={isOnline ? Images.TELEMEDICINEFOCUS : Images.OFFLINE}
          resizeMode="contain"
          style={styles.method}
        />
        <View style={styles.texts}>
          <Text style={styles.strong}>{t(isOnline ? 'common.online' : 'common.offline')}</Text>
          <Text style={styles.text}>{timeLine(appointment)}</Text>
          <Text style={styles.quiet}>{relativeLine(appointment) ?? t('common.noData')}</Text>
        </View>
      </View>
      <Section title="TelemedicineDetailScreen.consultingRoom">
        <Text style={styles.text}>{place.join('\n')}</Text>
      </Section>
      <Section title="TelemedicineDetailScreen.appointmentNote">
        <Text style={styles.text}>{note || t('TopicDetail.noAppointmentNote')}</Text>
      </Section>
    </Card>
  );
};

/**
 * Takes the key of the title, not its text, and translates it here.
 */
const Section = ({ title, children }: { title: TextKey; children: ReactNode }) => {
  const t = useText();
  return (
    <View style={styles.section}>
      <Text style={styles.label}>{t(title)}</Text>
      {children}
    </View>
  );
};

/**
 * Shared base of the text styles. It is spread first in each of them, so that what follows can
 * replace parts of it: the quiet style gets size 13 but keeps the line height of 21.
 */
const text = { fontFamily: FontPicker.normal, fontSize: normalize(14), lineHeight: normalize(21) };

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  method: { height: 28, width: 28 },
  texts: { flex: 1, gap: 2 },
  section: { gap: 4 },
  label: { ...text, color: getColor('gray-text') },
  text: { ...text, color: getColor('black-text') },
  quiet: { ...text, color: getColor('gray-text'), fontSize: normalize(13) },
  strong: { ...text, color: Colors.neutral_90, fontFamily: FontPicker.Inter.bold },
});
