/*
 * Draws one stay as a card with the place on the left and the patient, times and state on the
 * right. Pressing it logs the event and opens the detail screen for the same reservation. Whether
 * the stay is overdue is worked out while drawing and shown in two places, the border and a
 * warning beside the state.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { ReservationRow } from '../../../../api/records/beds';
import { Card } from '../../../../Components/frame/Card';
import { textStyles } from '../../../../Components/texts/textStyles';
import { useOwnScreen } from '../../../../navigation/useOwnScreen';
import { Colors } from '../../../../utils/colors';
import { normalize } from '../../../../utils/normalize';
import { logWardEvent } from '../../logWardEvent';
import { Fact } from '../../parts/Fact';
import { StateBadge } from '../../parts/StateBadge';
import { endOfStay, isOvertime, stayTimeText } from '../../records';

/** Who is in which bed, and how long. */
export const ReservationItem = ({ item }: { item: ReservationRow }) => {
  const { navigate } = useOwnScreen();
  // Taken once per render, so the border and the warning can't disagree.
  const isLate = isOvertime(item);
  // The log entry and the route both carry `item.ID`; the detail screen gets just this id, not the
  // row.
  const open = () => {
    logWardEvent('Click to view detail patient schedule', 'Room Bed Screen', item.ID);
    navigate('ReservationDetail', { reservationId: item.ID });
  };

  // Name and reference are joined after empty ones are removed, so no dash is left hanging: 'An'
  // and 'R7' give 'An - R7', and 'An' alone gives 'An'. The time out comes from `endOfStay`, which
  // takes the whole row, unlike the time in.
  return (
    <Card onPress={open} style={[styles.card, isLate && styles.late]}>
      <View style={styles.place}>
        <Text style={styles.bed}>{item.name_bed}</Text>
        <Text style={styles.room}>{item.room_name}</Text>
      </View>
      <View style={styles.stay}>
        <Text style={styles.patient}>{[item.name, item.ref_id].filter(Boolean).join(' - ')}</Text>
        <Fact isSmall tx="RoomBedScreen.timeIn" value={stayTimeText(item.date_in)} />
        <Fact isSmall tx="RoomBedScreen.timeOut" value={stayTimeText(endOfStay(item))} />
        <View style={styles.state}>
          <StateBadge status={item.status} />
          {isLate ? <Text style={styles.warning}>Quá giờ</Text> : null}
        </View>
      </View>
    </Card>
  );
};

/**
 * The place has a fixed, normalized width so that the right-hand columns of all cards line up;
 * `stay` takes the rest.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', gap: 8, marginBottom: 12, padding: 12 },
  late: { borderColor: Colors.error },
  place: { alignItems: 'center', gap: 6, width: normalize(72) },
  bed: { ...textStyles.heading, color: Colors.blue_primary, textAlign: 'center' },
  room: {
    ...textStyles.caption,
    color: Colors.blue_primary,
    borderColor: Colors.blue_primary,
    borderRadius: 6,
    borderWidth: 1,
    paddingHorizontal: 4,
    paddingVertical: 2,
    textAlign: 'center',
  },
  stay: { flex: 1, gap: 2 },
  patient: { ...textStyles.strong, marginBottom: 2 },
  state: { alignItems: 'center', flexDirection: 'row', gap: 8, marginTop: 6 },
  warning: { ...textStyles.strong, color: Colors.error },
});
