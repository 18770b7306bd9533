/*
 * Shows one bed with a timetable of its stays in the current week. useBedPage joins both queries,
 * Loaded hands over their data, and cardsOf cuts each stay into cards by day. Pressing a card
 * opens the reservation it was cut from.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { Loaded } from '../../../Components/lists/Loaded';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { NewStayButton } from '../parts/NewStayButton';
import { SectionTitle } from '../parts/SectionTitle';
import type { RoomBedParams } from '../routes';
import { BedInfoCard } from './BedInfoCard';
import { useBedPage } from './queries';
import { cardsOf } from './records';
import { TimeTable } from './timeTable/TimeTable';

/**
 * Hours are counted from startHour and multiplied by cellHeight: a card that starts at 06:00 lies
 * (6 - 0) * 30 = 180 below the top.
 */
const configs = { numOfDays: 7, numOfDaysPerPage: 7, startHour: 0, endHour: 25, cellHeight: 30 };

/** A bed, and who has it this week. */
export default function BedDetail() {
  const { navigate } = useOwnScreen();
  const t = useText();
  const { bedInfo } = useRoute<RouteProp<RoomBedParams, 'BedDetail'>>().params;
  const query = useBedPage(bedInfo.id);

  // The title comes from the route, so it is there before anything has loaded. A stay from Monday
  // 20:00 to Wednesday 08:00 gives three cards with the same id, and each leads to the same
  // reservation.
  return (
    <ScreenFrame>
      <HeaderCustom
        showBack
        title={`${t('RoomBedScreen.bedDetail')} ${bedInfo.name} - ${bedInfo.name_room}`}
      />
      <Loaded query={query}>
        {({ detail, stays }) => (
          <>
            <View style={styles.bed}>
              <SectionTitle text={t('RoomBedScreen.bedInformation')} />
              <BedInfoCard bedDetail={detail} />
            </View>
            <TimeTable
              events={stays.flatMap((stay) => cardsOf(stay))}
              configs={configs}
              eventOnPress={({ id }) => id && navigate('ReservationDetail', { reservationId: id })}
            />
          </>
        )}
      </Loaded>
      <NewStayButton view="calendar" />
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({ bed: { paddingBottom: 8, paddingHorizontal: 16 } });
