/*
 * Lists the next few live sessions of a circle, with a link to the whole schedule and, for its
 * owner, a button to create a session. The sessions go from the query through Loaded to the
 * function that picks and draws them. The owner's button stands outside of Loaded, so it doesn't
 * wait for them.
 */
import { StyleSheet, View } from 'react-native';
import type { GivenId } from '../../../../api/records/values';
import { ALREADY_READ } from '../../../../api/useScreenQuery';
import { OutlinedButton } from '../../../../Components/buttons/OutlinedButton';
import { Section } from '../../../../Components/frame/Section';
import { Loaded } from '../../../../Components/lists/Loaded';
import { useOwnScreen } from '../../../../navigation/useOwnScreen';
import { useTimePassing } from '../../../../utils/useTimePassing';
import { nextSessions } from '../../../Conference/records';
import { useCircleSessions } from '../../queries';
import { ScheduleCard } from '../../shared/ScheduleCard';
import { ScheduleEmpty } from '../../shared/ScheduleEmpty';

const SHOWN = 3;

type Props = { circleId: GivenId; isOwner: boolean };

/** The next live sessions; the rest is behind the section's link. */
export const ComingSessions = ({ circleId: circle_id, isOwner }: Props) => {
  const { navigate } = useOwnScreen();
  // The sessions are picked while rendering, so the choice is only as recent as the last render.
  useTimePassing('minute');
  return (
    <Section tx="circle.liveSchedule" onMore={() => navigate('LiveStreamSchedule', { circle_id })}>
      <View style={styles.sessions}>
        <Loaded isPart query={useCircleSessions(circle_id, ALREADY_READ)}>
          {(sessions) => {
            // Cut only after picking, so sessions that nextSessions leaves out don't use up a
            // place: of five coming ones the first 3 are shown.
            const next = nextSessions(sessions).slice(0, SHOWN);
            // This also covers a circle that has sessions, but none that nextSessions picks.
            if (!next.length) return <ScheduleEmpty />;
            return next.map((session) => (
              <ScheduleCard
                key={session.id}
                item={session}
                onPress={() => navigate('ScheduleDetail', { schedule_id: session.id, circle_id })}
              />
            ));
          }}
        </Loaded>
        {isOwner ? (
          <OutlinedButton
            tx="circle.createSchedule"
            onPress={() => navigate('CreateSchedule', { circle_id })}
          />
        ) : null}
      </View>
    </Section>
  );
};

const styles = StyleSheet.create({ sessions: { gap: 12 } });
