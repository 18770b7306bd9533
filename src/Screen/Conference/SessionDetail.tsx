/*
 * Shows one talk, found by the route's `schedule_id`, with its speakers, time, files and abstract.
 * `SessionPage` gets the query and draws `SessionContent` from the loaded session, while the
 * header, the calendar button and the join bar read the same query data directly and so must cope
 * with its absence. `sessionState` is worked out anew on each render, which ties the join bar and
 * the state chip to the clock.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { StyleSheet, Text, View } from 'react-native';
import type { ConferenceCircle, ConferenceSession } from '../../api/records/conferences';
import { BottomBar } from '../../Components/buttons/BottomBar';
import { IconButton } from '../../Components/buttons/IconButton';
import { IconTextButton } from '../../Components/buttons/IconTextButton';
import { TranslatedText } from '../../Components/texts/TranslatedText';
import { textStyles } from '../../Components/texts/textStyles';
import { Images } from '../../Image/Images';
import { useText } from '../../i18n/useText';
import { localTime } from '../../utils/dates';
import { DAY, TIME } from '../../utils/timeFormats';
import { translated } from '../../utils/translated';
import { useTimePassing } from '../../utils/useTimePassing';
import { SessionFiles } from './parts/SessionFiles';
import { useConferenceSession } from './queries';
import { durationText, sessionState } from './records';
import type { ConferenceParams } from './routes';
import { IconLine } from './shared/IconLine';
import { offerSession } from './shared/offerSession';
import { SessionPage } from './shared/SessionPage';
import { SessionSpeakers } from './shared/SessionSpeakers';
import { SpeakerPictures } from './shared/SpeakerPictures';
import { StateChip } from './shared/StateChip';
import { useRoomEntry } from './shared/useRoomEntry';

/** A talk in a conference room. */
export default function SessionDetail() {
  const t = useText();
  // Renders the page again as time passes. Without it the join bar would not appear when the talk
  // begins, nor go when it ends, unless something else caused a render.
  useTimePassing('minute');
  const { params } = useRoute<RouteProp<ConferenceParams, 'ConferenceScheduleDetail'>>();
  const query = useConferenceSession(params.schedule_id);
  // Undefined until the talk has loaded. Until then the title is a general one, a press on the
  // calendar button does nothing and there is no join bar.
  const session = query.data;

  return (
    <SessionPage
      query={query}
      title={session ? titleOf(session) : t('VideoConference.Conference')}
      button={
        <IconButton
          icon={Images.calendar_text}
          label={t('DisciplinaryDetailScreen.addToCalendar')}
          onPress={() => session && void offerSession(session)}
        />
      }
      content={(loaded) => <SessionContent session={loaded} />}
    >
      {session?.circle_info && sessionState(session) === 'running' ? (
        <JoinBar room={session.circle_info} />
      ) : null}
    </SessionPage>
  );
}

/**
 * Used for both the page title and the heading in the content, so the two agree in any language.
 */
const titleOf = ({ pape_multilanguage, title }: ConferenceSession) =>
  translated(pape_multilanguage, 'title', title);

const SessionContent = ({ session }: { session: ConferenceSession }) => {
  useText();
  // A duration of 0, like one that is absent, leaves out the clock line instead of showing an
  // empty length.
  const { schedule_date, duration = 0, file_schedule: files, pape_multilanguage: texts } = session;
  // A session without a speaker list is treated as one with an empty list: `SpeakerPictures` still
  // gets an array, and `SessionSpeakers` is left out.
  const speakers = session.circle_schedule_speakers ?? [];
  const abstract = translated(texts, 'abstract', session.abstract);
  return (
    <>
      <SpeakerPictures speakers={speakers} />
      <TranslatedText role="heading" text={titleOf(session)} style={textStyles.large} />
      {speakers.length ? <SessionSpeakers speakers={speakers} /> : null}
      <View style={styles.facts}>
        <StateChip state={sessionState(session)} />
        <IconLine icon="CALENDAR_5" text={localTime(schedule_date).format(`${DAY} - ${TIME}`)} />
        {duration ? <IconLine icon="CLOCK" text={durationText(session)} /> : null}
      </View>
      {files?.length ? <SessionFiles files={files} /> : null}
      {abstract ? <Text style={textStyles.text}>{abstract}</Text> : null}
    </>
  );
};

/** Into the room as a listener */
const JoinBar = ({ room }: { room: ConferenceCircle }) => {
  // `isBusy` changes the label and disables the button together, so a second press cannot start
  // another entry while the first is under way.
  const { isBusy, enter } = useRoomEntry();
  // Replaces the room's own name in the object given to `enter`, so the room is entered under the
  // name in the translated form. The role passed along is `guest`, even for someone who has a
  // higher one.
  const name = translated(room.circle_language, 'name', room.name);
  return (
    <BottomBar>
      <IconTextButton
        icon={Images.rss_alt}
        tx={isBusy ? 'Meeting.entering' : 'circle.joinLive'}
        disabled={isBusy}
        onPress={() => void enter({ ...room, name }, 'guest')}
      />
    </BottomBar>
  );
};

/**
 * The facts wrap onto further lines on a narrow screen; `rowGap` keeps those lines apart.
 */
const styles = StyleSheet.create({
  facts: { alignItems: 'center', columnGap: 16, flexDirection: 'row', flexWrap: 'wrap', rowGap: 8 },
});
