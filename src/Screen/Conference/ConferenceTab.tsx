/*
 * Lists the conferences as cards with their state, name, days and place. useConferences supplies
 * the pages, and PagedList draws a ConferenceRow for each entry. The row works out from start and
 * end whether the conference is coming, running or over, and a press opens it by its id.
 */
import { StyleSheet } from 'react-native';
import type { Conference } from '../../api/records/conferences';
import { Card } from '../../Components/frame/Card';
import { ScreenFrame } from '../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../Components/headers/HeaderCustom';
import { PagedList } from '../../Components/lists/PagedList';
import { TranslatedText } from '../../Components/texts/TranslatedText';
import { textStyles } from '../../Components/texts/textStyles';
import type { TextKey } from '../../i18n/textKey';
import { useText } from '../../i18n/useText';
import { useOwnScreen } from '../../navigation/useOwnScreen';
import { localTime } from '../../utils/dates';
import { DAY } from '../../utils/timeFormats';
import { useTimePassing } from '../../utils/useTimePassing';
import { EmptyConference } from './parts/EmptyConference';
import { useConferences } from './queries';
import { type TimeState, timeStateOf } from './records';
import { IconLine } from './shared/IconLine';
import { StateChip } from './shared/StateChip';

/** The conferences of the doctor. */
export default function ConferenceTab() {
  const t = useText();
  return (
    <ScreenFrame>
      <HeaderCustom title={t('CustomTabbar.conference')} />
      <PagedList
        pages={useConferences()}
        emptyComponent={<EmptyConference />}
        renderRow={(conference) => <ConferenceRow conference={conference} />}
        contentStyle={styles.list}
      />
    </ScreenFrame>
  );
}

/**
 * The Record type demands a text for each TimeState, so a new state won't compile until it has one
 * here.
 */
const states: Record<TimeState, TextKey> = {
  running: 'Conference.online',
  coming: 'Conference.incoming',
  over: 'Conference.ended',
};

/**
 * Passed straight to map, which also hands over index and array; with a single parameter these are
 * ignored.
 */
const dayOf = (time: number) => localTime(time).format(DAY);

const ConferenceRow = ({ conference }: { conference: Conference }) => {
  const { navigate } = useOwnScreen();
  // The state depends on the present moment, not only on the record. Without this call nothing in
  // the row would make it draw again as time goes by, and the chip could go on saying "coming"
  // after the start.
  useTimePassing('minute');
  // The Set works on the formatted days and not on the times. A conference from 08:00 to 17:00
  // gives the same text twice and shows one day, while one over two days shows both, joined by " -
  // ".
  const { id, name, location, start_date, end_date } = conference;
  const state = timeStateOf(start_date, end_date);
  return (
    <Card onPress={() => navigate('ConferenceList', { conferenceId: id })} style={styles.card}>
      <StateChip state={state} tx={states[state]} />
      <TranslatedText text={name} style={textStyles.heading} />
      <IconLine
        icon="APPT_CALENDAR"
        text={[...new Set([start_date, end_date].map(dayOf))].join(' - ')}
      />
      {location ? <IconLine icon="location_point" text={location} /> : null}
    </Card>
  );
};

const styles = StyleSheet.create({
  list: { padding: 16 },
  card: { marginBottom: 12 },
});
