/*
 * Shows the first few coming visits as cards, each opening its own detail, under a title that
 * counts all of them. With no visits it offers to set up working hours instead. The button for
 * examination results hangs on the health records alone, so it can appear with or without visits.
 * The visible rows are also watched for moves, so that a tap isn't taken by a card that has just
 * slid into place.
 */
import { memo } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import type { UpcomingAppointment } from '../../../api/records/appointments';
import { TimedCard } from '../../../Components/lists/TimedCard';
import { useMovedRows } from '../../../Components/lists/useMovedRows';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { Colors } from '../../../utils/colors';
import { normalize } from '../../../utils/normalize';
import { SHORT_DAY, TIME } from '../../../utils/timeFormats';
import { ONLINE, startOf } from '../../Telemedicine/records';
import { BlockTitle } from './BlockTitle';
import { LightButton } from './LightButton';

/**
 * The server may send more; with five in the list and a total of 8, three cards stand under a
 * count of 8.
 */
const SHOWN = 3;

/**
 * Takes the record as its only prop and gets navigation and texts from hooks, so the memo can skip
 * a card whose record is the same object as before. A callback made in the parent's render would
 * undo that.
 */
const AppointmentCard = memo(({ appointment }: { appointment: UpcomingAppointment }) => {
  const { navigate } = useOwnScreen();
  const t = useText();
  const { id, patient_name, appt_reason, method, location } = appointment;
  // The start can be missing; the time and the day are then undefined and the card is drawn
  // without them.
  const start = startOf(appointment);
  // Decides both the picture and the words: an online visit shows the translated word and never
  // its location, even if the record has one.
  const isOnline = method === ONLINE;
  return (
    <TimedCard
      time={start?.format(TIME)}
      days={[start?.format(SHORT_DAY)]}
      onPress={() => navigate('TelemedicineDetailScreen', { id })}
    >
      <View style={styles.who}>
        <Text numberOfLines={2} style={textStyles.strong}>
          {patient_name}
        </Text>
        {appt_reason ? (
          <Text numberOfLines={1} style={textStyles.quiet}>
            {appt_reason}
          </Text>
        ) : null}
      </View>
      <View style={styles.where}>
        <Image
          source={isOnline ? Images.ONLINE_WORKSPACE : Images.OFFLINE_WORKSPACE}
          style={styles.icon}
        />
        <Text numberOfLines={2} style={styles.place}>
          {isOnline ? t('common.online') : location}
        </Text>
      </View>
    </TimedCard>
  );
});

type Props = {
  appointments?: UpcomingAppointment[];
  /** All that are coming, not only those in the list. */
  total?: number;
  /**
   * While isCounting is true the button is shown as busy even with a count of 0, and it goes only
   * if the counting ends at 0.
   */
  healthRecords: { count: number; isCounting: boolean };
};

/** The next visits, and the results of those that have been. */
export const HomeAppointmentsPreview = ({ appointments = [], total, healthRecords }: Props) => {
  const { navigate } = useOwnScreen();
  const next = appointments.slice(0, SHOWN);
  // Gets the cut list, as only rows on the screen can be tapped. A change from the fourth visit on
  // moves nothing. Rows are told apart by id, so a fresh copy of the same visits isn't a move.
  useMovedRows(next, ({ id }) => id);
  const t = useText();
  return (
    <View style={styles.block}>
      <BlockTitle
        tx="WorkspaceScreen.examinationAndConsultation"
        count={total}
        onLink={() => navigate('AppointmentScreen')}
      />
      {appointments.length === 0 ? (
        <LightButton
          icon={Images.PLUS}
          label={t('WorkspaceScreen.SetUpSchedule')}
          onPress={() => navigate('SetupWorkingTimeSlot')}
        />
      ) : null}
      {next.map((appointment) => (
        <AppointmentCard key={appointment.id} appointment={appointment} />
      ))}
      {healthRecords.count || healthRecords.isCounting ? (
        <LightButton
          label={`Kết quả khám bệnh ( ${healthRecords.count} bệnh nhân )`}
          isBusy={healthRecords.isCounting}
          onPress={() => navigate('DoctorViewHealthRecords')}
        />
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({
  block: { gap: 8 },
  who: { flex: 1, gap: 4, paddingHorizontal: 12 },
  // From the left, as a place that is cut wouldn't stand in the middle.
  where: { gap: 4, paddingRight: 12, width: normalize(92) },
  icon: { height: 20, width: 20 },
  place: { ...textStyles.caption, color: Colors.green_700 },
});
