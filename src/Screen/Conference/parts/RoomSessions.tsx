/*
 * Shows a few sessions of a room as cards that open their detail page, with a link to the full
 * schedule. `useRoomSessions` loads them, `nextSessions` picks from them at each render, and the
 * section disappears when nothing is left.
 */
import { StyleSheet, View } from 'react-native';
import type { ConferenceCircle } from '../../../api/records/conferences';
import { Section } from '../../../Components/frame/Section';
import { Loaded } from '../../../Components/lists/Loaded';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { useTimePassing } from '../../../utils/useTimePassing';
import { ScheduleCard } from '../../Circle/shared/ScheduleCard';
import { useRoomSessions } from '../queries';
import { nextSessions } from '../records';

/**
 * The most cards shown at once; a shorter list is shown as it is.
 */
const SHOWN = 3;

/** What is running in a room, and what comes next */
export const RoomSessions = ({ room }: { room: ConferenceCircle }) => {
  const { navigate } = useOwnScreen();
  const { id: circle_id } = room;
  const openSchedule = (fromDate?: number) =>
    navigate('LiveStreamSchedule', { circle_id, isConference: true, fromDate });
  // Picking happens in the render, so without renders as time passes the choice would stay as it
  // was when the page opened.
  useTimePassing('minute');
  return (
    <Loaded isPart query={useRoomSessions(circle_id)}>
      {(loaded) => {
        // Picks first and cuts afterwards; the other way round, sessions that aren't picked could
        // use up the three places. The first one left also gives the date at which the schedule
        // opens.
        const sessions = nextSessions(loaded).slice(0, SHOWN);
        return sessions.length ? (
          <Section
            icon="CALENDAR_5"
            tx="Conference.schedule"
            onMore={() => openSchedule(sessions[0]?.schedule_date)}
          >
            <View style={styles.sessions}>
              {sessions.map((session) => (
                <ScheduleCard
                  key={session.id}
                  item={session}
                  onPress={() => navigate('ConferenceScheduleDetail', { schedule_id: session.id })}
                />
              ))}
            </View>
          </Section>
        ) : null;
      }}
    </Loaded>
  );
};

const styles = StyleSheet.create({ sessions: { gap: 12 } });
