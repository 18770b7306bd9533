/*
 * Shows one live session with its speakers, time and state, a menu for changing it and, while it
 * can be joined, a bar with the way in. Two things must agree before anyone enters: the session's
 * own time, judged by isJoinable, and the circle's stream, judged by isEnterable. The first brings
 * up JoinBar, the second enables its button. Both are judged while rendering, so they depend on
 * the passing minutes and on fresh data of the circle.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import type { Circle } from '../../../api/records/circles';
import type { CircleSchedule } from '../../../api/records/liveStreams';
import { BottomBar } from '../../../Components/buttons/BottomBar';
import { IconTextButton } from '../../../Components/buttons/IconTextButton';
import { OptionsButton } from '../../../Components/buttons/OptionsButton';
import { LoadingOverlay } from '../../../Components/frame/LoadingOverlay';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { useSession } from '../../../session/useSession';
import { Colors } from '../../../utils/colors';
import { localTime } from '../../../utils/dates';
import { DAY, TIME } from '../../../utils/timeFormats';
import { useTimePassing } from '../../../utils/useTimePassing';
import { durationText, sessionState } from '../../Conference/records';
import { IconLine } from '../../Conference/shared/IconLine';
import { SessionPage } from '../../Conference/shared/SessionPage';
import { SessionSpeakers } from '../../Conference/shared/SessionSpeakers';
import { SpeakerPictures } from '../../Conference/shared/SpeakerPictures';
import { useCircle } from '../queries';
import { isEnterable } from '../records';
import type { CircleParams } from '../routes';
import { SessionChip } from './parts/SessionChip';
import { SessionMenu } from './parts/SessionMenu';
import { useLiveSession } from './queries';
import { isJoinable } from './records';
import { useCircleRooms } from './useCircleRooms';
import { useSessionChanges } from './useSessionChanges';

/** One live session, and the way in while it runs. */
export default function ScheduleDetail() {
  const { circle_id, schedule_id } = useRoute<RouteProp<CircleParams, 'ScheduleDetail'>>().params;
  const query = useLiveSession(schedule_id);
  const { data: session } = query;
  // Nothing is loaded when a session begins or ends by the clock, so the page has to render again
  // by itself to notice it.
  useTimePassing('minute');
  // False until the session has loaded, and then worked out anew at each render.
  const canJoin = !!session && isJoinable(session);
  // useCircle is told whether the session can be joined. The bar needs the circle's data as well,
  // so it can come a moment later than canJoin.
  const { data: circle } = useCircle(circle_id, canJoin);
  const [isMenuOpen, setMenuOpen] = useState(false);
  const userId = useSession()?.userID;
  const screen = useOwnScreen();
  // Lives on the page and not in the menu, so that isBusy can still put up the overlay once the
  // menu has closed. The way back is handed over because this page shows nothing but the one
  // session.
  const changes = useSessionChanges(screen.goBack);

  return (
    <SessionPage
      query={query}
      title={session?.title}
      button={<OptionsButton about={session?.title} onPress={() => setMenuOpen(true)} />}
      content={(loaded) => <SessionContent session={loaded} />}
    >
      {canJoin && circle ? <JoinBar circle={circle} /> : null}
      {session && isMenuOpen ? (
        <SessionMenu
          session={session}
          isOwn={session.create_by_info?.id === userId}
          changes={changes}
          onClose={() => setMenuOpen(false)}
        />
      ) : null}
      {changes.isBusy ? <LoadingOverlay /> : null}
    </SessionPage>
  );
}

/**
 * Gets a loaded session from SessionPage, so only the fields that a session may lack need care
 * here.
 */
const SessionContent = ({ session }: { session: CircleSchedule }) => {
  // Called for the renders it brings, not for its result: durationText and the formatted date get
  // no t passed to them.
  useText();
  const { title, content, schedule_date } = session;
  // A session stored without speakers gives an empty list to both components that show them.
  const speakers = session.circle_schedule_speakers ?? [];
  // Worked out once, so that the frame, the mark and the chip can't disagree. Only 'running' gets
  // the red frame and the mark; other states show the bare chip.
  const state = sessionState(session);
  return (
    <>
      <SpeakerPictures speakers={speakers} />
      <View style={[styles.state, state === 'running' && styles.live]}>
        {state === 'running' ? (
          <Image source={Images.rss_alt} tintColor={Colors.error} style={styles.liveMark} />
        ) : null}
        <SessionChip state={state} />
      </View>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      <SessionSpeakers isUntranslated tx="circle.presenter" speakers={speakers} />
      <View style={styles.facts}>
        <IconLine icon="CLOCK" text={durationText(session)} />
        <IconLine icon="CALENDAR_3" text={localTime(schedule_date).format(`${DAY} - ${TIME}`)} />
      </View>
      {content ? <Text style={textStyles.text}>{content}</Text> : null}
    </>
  );
};

/**
 * A component of its own, because useCircleRooms needs a circle that has loaded and can't be
 * called under a condition in ScheduleDetail.
 */
const JoinBar = ({ circle }: { circle: Circle }) => {
  const { isBusy, openLive } = useCircleRooms(circle);
  // The session may have begun while the stream has not: with is_live_stream at 1 the bar shows
  // the waiting text over a disabled button, and with 2 the text goes and the button works.
  const canEnter = isEnterable(circle);
  // The button is also disabled while entering, so a second tap doesn't call openLive again.
  return (
    <BottomBar>
      {canEnter ? null : (
        <TranslatedText role="status" tx="LiveStream.waitLiveStart" style={styles.wait} />
      )}
      <IconTextButton
        icon={Images.rss_alt}
        tx={isBusy ? 'Meeting.entering' : 'circle.joinLive'}
        disabled={!canEnter || isBusy}
        onPress={openLive}
      />
    </BottomBar>
  );
};

/**
 * The padding on the left of live keeps the mark off the border, which is there only while the
 * session runs.
 */
const styles = StyleSheet.create({
  wait: { ...textStyles.quiet, paddingBottom: 12, textAlign: 'center' },
  state: { alignItems: 'center', alignSelf: 'center', flexDirection: 'row' },
  live: {
    backgroundColor: Colors.red_75,
    borderColor: Colors.error,
    borderRadius: 18,
    borderWidth: 3,
    paddingLeft: 10,
  },
  liveMark: { height: 16, width: 16 },
  title: { ...textStyles.large, color: Colors.blue_primary },
  facts: { columnGap: 16, flexDirection: 'row', flexWrap: 'wrap', rowGap: 8 },
});
