/*
 * Sums up a stay on one card: its place, state, type of bed, times and length. The end comes from
 * `endOfStay`, and both the time out and the length are worked out from it, so the two agree.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { Reservation } from '../../../../api/records/beds';
import { Card } from '../../../../Components/frame/Card';
import { textStyles } from '../../../../Components/texts/textStyles';
import { useText } from '../../../../i18n/useText';
import { Colors } from '../../../../utils/colors';
import { Fact } from '../../parts/Fact';
import { StateBadge } from '../../parts/StateBadge';
import { endOfStay, stayTimeText } from '../../records';
import { stayLength } from '../records';

/** The bed, and for how long. */
export const StayCard = ({ stay }: { stay: Reservation }) => {
  const t = useText();
  // `loadStay` puts an empty object for a missing bed or room, so the names can be undefined; the
  // title drops those and the dash with them.
  const { bed, room, status, date_in } = stay;
  const end = endOfStay(stay);
  // Without a beginning or an end there is no length to show. Otherwise the parts are joined in
  // order, so 2 days and 5 hours become one text with a space between them.
  const length =
    date_in &&
    end &&
    stayLength(date_in, end)
      .map(([count, unit]) => `${count} ${t(unit).toLowerCase()}`)
      .join(' ');

  return (
    <Card>
      <View style={styles.top}>
        <Text style={styles.place}>{[bed.name, room.name].filter(Boolean).join(' - ')}</Text>
        <StateBadge status={status} />
      </View>
      <Fact tx="RoomBedScreen.bedType" value={bed.type_bed} color={Colors.blue_760} />
      <Fact tx="RoomBedScreen.timeIn" value={stayTimeText(date_in)} />
      <Fact tx="RoomBedScreen.timeOut" value={stayTimeText(end)} />
      <Fact tx="RoomBedScreen.total" value={length} />
    </Card>
  );
};

const styles = StyleSheet.create({
  top: { alignItems: 'center', flexDirection: 'row', gap: 8, marginBottom: 4 },
  place: { ...textStyles.title, flex: 1 },
});
