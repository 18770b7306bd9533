/*
 * Draws one upcoming appointment as a pressable card: patient and hour at the left, a picture of
 * the kind of visit at the right. The hour comes from startOf, so it reads as the clinic's clock
 * and not the phone's when `time` is filled. An appointment without any start leaves the hour
 * blank but keeps the row. The location shows only for a visit that isn't online and has one.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import type { UpcomingAppointment } from '../../../api/records/appointments';
import { Card } from '../../../Components/frame/Card';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { Colors } from '../../../utils/colors';
import { TIME } from '../../../utils/timeFormats';
import { methodText, ONLINE, startOf } from '../records';

type Props = { appointment: UpcomingAppointment; onPress: () => void };

export const AppointmentRow = ({ appointment, onPress }: Props) => {
  const t = useText();
  // Without an `appt` this is undefined; the picture and its label then both fall back to offline.
  const method = appointment.appt?.method;
  const isOnline = appointment.method === ONLINE;
  return (
    <Card onPress={onPress} style={styles.row}>
      <View style={styles.texts}>
        <Text style={textStyles.strong}>{appointment.patient_name}</Text>
        <Text style={[styles.hour, isOnline && styles.online]}>
          {startOf(appointment)?.format(TIME)}
        </Text>
        {isOnline || !appointment.location ? null : (
          // Whoever works in two houses would wait in the wrong one.
          <Text style={textStyles.quiet}>{appointment.location}</Text>
        )}
      </View>
      <Image
        source={method === ONLINE ? Images.TELEMEDICINEFOCUS : Images.OFFLINE}
        aria-label={t(methodText(method))}
        resizeMode="contain"
        style={styles.method}
      />
    </Card>
  );
};

/**
 * `online` stands after `hour` in the style array, so its blue wins over the green.
 */
const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 12,
    marginBottom: 8,
  },
  texts: { flex: 1, gap: 4 },
  hour: { ...textStyles.strong, color: Colors.green_465 },
  online: { color: Colors.blue_755 },
  method: { height: 28, width: 28 },
});
