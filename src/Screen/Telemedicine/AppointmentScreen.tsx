/*
 * Lists the doctor's upcoming appointments under a heading for each day. The query's rows are
 * grouped by day and flattened into one list of headings and visits, which the paged list draws. A
 * tap on a visit hands only its id to the detail screen.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useMemo } from 'react';
import { StyleSheet, Text } from 'react-native';
import type { UpcomingAppointment } from '../../api/records/appointments';
import { ScreenFrame } from '../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../Components/headers/HeaderCustom';
import { PagedList } from '../../Components/lists/PagedList';
import { textStyles } from '../../Components/texts/textStyles';
import { useText } from '../../i18n/useText';
import { useOwnScreen } from '../../navigation/useOwnScreen';
import { Colors } from '../../utils/colors';
import { AppointmentRow } from './parts/AppointmentRow';
import { useUpcomingAppointments } from './queries';
import { dayText, groupByDay } from './records';

/**
 * A heading is recognised by its "day" key, so a visit must not have a field of that name.
 */
type Row = { day: string } | UpcomingAppointment;

/**
 * Two days with one visit each become four rows: day, visit, day, visit.
 */
const rowsOf = (appointments: UpcomingAppointment[]) =>
  groupByDay(appointments).flatMap(({ name, value }): Row[] => [{ day: name }, ...value]);

export default function AppointmentScreen() {
  const { navigate } = useOwnScreen();
  const t = useText();
  const appointments = useUpcomingAppointments();
  // Without rows the falsy value is passed on as it is, not turned into an empty list.
  const rows = useMemo(() => appointments.rows && rowsOf(appointments.rows), [appointments.rows]);

  // The callback has to stay the same object. A new one at each render would log the view again
  // while the screen is in focus.
  useFocusEffect(
    useCallback(() => $amp.logEvent('View Appointment List', { Screen: 'Appointment' }), []),
  );

  return (
    <ScreenFrame>
      <HeaderCustom showBack title={t('AppointmentScreen.title')} />
      <PagedList
        pages={{ ...appointments, rows }}
        keyOf={(row) => ('day' in row ? row.day : row.id)}
        renderRow={(row) =>
          'day' in row ? (
            <Text role="heading" style={styles.day}>
              {dayText(row.day)}
            </Text>
          ) : (
            <AppointmentRow
              appointment={row}
              onPress={() => navigate('TelemedicineDetailScreen', { id: row.id })}
            />
          )
        }
        contentStyle={styles.list}
      />
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({
  list: { paddingBottom: 24, paddingHorizontal: 16 },
  day: { ...textStyles.strong, color: Colors.blue_640, paddingBottom: 8, paddingTop: 20 },
});
