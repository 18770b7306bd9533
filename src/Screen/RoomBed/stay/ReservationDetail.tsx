/*
 * Shows one stay with its patient and diary, and offers the actions on it while the stay is
 * running. The stay and the diary are separate queries under the ID from the route, so the diary
 * can fail or load while the rest is in use. The menu and the buttons don't act themselves: they
 * set `sheet`, and `StaySheets` receives that value together with the stay.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useRef, useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  RefreshControl,
  ScrollView,
  StyleSheet,
} from 'react-native';
import { underButton } from '../../../Components/buttons/FloatingButton';
import { OptionsButton } from '../../../Components/buttons/OptionsButton';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { Loaded } from '../../../Components/lists/Loaded';
import { useText } from '../../../i18n/useText';
import { logWardEvent } from '../logWardEvent';
import { NewStayButton } from '../parts/NewStayButton';
import { PatientInfoCard } from '../parts/PatientInfoCard';
import { SectionTitle } from '../parts/SectionTitle';
import { isRunning, patientOfStay } from '../records';
import type { RoomBedParams } from '../routes';
import { Diary } from './parts/Diary';
import { StayButtons } from './parts/StayButtons';
import { StayCard } from './parts/StayCard';
import { type StaySheet, StaySheets } from './parts/StaySheets';
import { useStay, useStayDiary } from './queries';

/** A patient's time in a bed, and what a doctor can do about it. */
export default function ReservationDetail() {
  const t = useText();
  const { reservationId } = useRoute<RouteProp<RoomBedParams, 'ReservationDetail'>>().params;
  const stay = useStay(reservationId);
  const diary = useStayDiary(reservationId);
  // Undefined while no sheet has been chosen. It is kept here because the header, the buttons and
  // the sheets themselves all set it.
  const [sheet, openSheet] = useState<StaySheet>();
  const reportEnd = useEndReport(reservationId);

  // Serves the pull to refresh and the retry of the outer `Loaded`, so the diary is read again
  // along with the stay. The inner `Loaded` gets the diary's query as it is and retries that
  // alone.
  const reload = () => {
    void stay.refetch();
    void diary.refetch();
  };

  return (
    <ScreenFrame>
      <HeaderCustom
        showBack
        title={stay.data?.bed.name}
        subTitle={stay.data?.persons.name}
        RightComponents={
          stay.data && isRunning(stay.data) ? (
            <OptionsButton about={stay.data.persons.name} onPress={() => openSheet('menu')} />
          ) : null
        }
      />
      <ScrollView
        refreshControl={<RefreshControl refreshing={false} onRefresh={reload} />}
        onScroll={reportEnd}
        scrollEventThrottle={400}
        contentContainerStyle={styles.page}
      >
        <Loaded isPart query={{ ...stay, refetch: reload }}>
          {(shown) => (
            <>
              <SectionTitle text={t('RoomBedScreen.ravInfo')} />
              <StayCard stay={shown} />
              <SectionTitle text={t('RoomBedScreen.patientInfo')} />
              <PatientInfoCard patient={patientOfStay(shown)} />
              {isRunning(shown) ? <StayButtons stayId={shown.ID} onOpen={openSheet} /> : null}
              <Loaded isPart query={diary}>
                {(entries) => <Diary entries={entries} stayId={shown.ID} />}
              </Loaded>
            </>
          )}
        </Loaded>
      </ScrollView>
      <NewStayButton />
      {stay.data ? <StaySheets stay={stay.data} sheet={sheet} onOpen={openSheet} /> : null}
    </ScreenFrame>
  );
}

/** Once in a visit */
const useEndReport = (stayId: number) => {
  // A ref rather than state, as setting it needs no new render. It lasts until the screen is
  // unmounted, so scrolling up and down again logs nothing more.
  const isReported = useRef(false);
  return ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { layoutMeasurement, contentOffset, contentSize } = nativeEvent;
    // The end is reached when the visible height plus the offset covers the content: with 600
    // visible of 1000, an offset of 399 is too little and 400 reports. Content shorter than the
    // view counts at the first scroll event.
    if (isReported.current || layoutMeasurement.height + contentOffset.y < contentSize.height)
      return;
    isReported.current = true;
    logWardEvent('Scroll to end detail patient schedule', 'Reservation Detail', stayId);
  };
};

const styles = StyleSheet.create({ page: { paddingHorizontal: 16, ...underButton } });
