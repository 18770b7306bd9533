/*
 * Supplies two independent parts of a room's page: its coming sessions and its people. Each runs
 * its own query by the room's id and draws through `Loaded`, so one can wait or fail without the
 * other. Within them, a list that turns out empty leaves no title behind.
 */
import { View } from 'react-native';
import type { CircleMember } from '../../../api/records/circles';
import type { ConferenceCircle } from '../../../api/records/conferences';
import { Section } from '../../../Components/frame/Section';
import { Loaded } from '../../../Components/lists/Loaded';
import type { Images } from '../../../Image/Images';
import type { TextKey } from '../../../i18n/textKey';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { useTimePassing } from '../../../utils/useTimePassing';
import { doctorIdOf, memberTexts } from '../../Circle/shared/memberTexts';
import { DoctorRow } from '../../Workspace/shared/DoctorRow';
import { useRoomPeople, useRoomSessions } from '../queries';
import { sessionState } from '../records';
import { ConferenceSessionItem } from '../shared/ConferenceSessionItem';

/**
 * Caps the sessions on the page; the rest are reached through the section's link to the schedule.
 */
const SHOWN_SESSIONS = 3;

/** What is running in a room, and what comes next */
export const ComingSessions = ({ room }: { room: ConferenceCircle }) => {
  const { navigate } = useOwnScreen();
  const { id: circle_id } = room;
  // The schedule opens at the date it is given, or without a `fromDate` when there is none.
  const openSchedule = (fromDate?: number) =>
    navigate('LiveStreamSchedule', { circle_id, isConference: true, fromDate });
  // The filter below compares with the state at render time, so a session that ends leaves the
  // list at the next render, without loading anew.
  useTimePassing('minute');
  return (
    <Loaded isPart query={useRoomSessions(circle_id)}>
      {(loaded) => {
        // Filtering goes before the cut to three. Of five sessions with the first one over, four
        // remain, the second to the fourth are shown, and the link passes the second's date. The
        // loaded order is kept, so "first" means first in the answer.
        const sessions = loaded.filter((session) => sessionState(session) !== 'over');
        return sessions.length ? (
          <Section
            icon="CALENDAR_5"
            tx="Conference.schedule"
            onMore={() => openSchedule(sessions[0]?.schedule_date)}
          >
            <View>
              {sessions.slice(0, SHOWN_SESSIONS).map((session) => (
                <ConferenceSessionItem key={session.id} session={session} />
              ))}
            </View>
          </Section>
        ) : null;
      }}
    </Loaded>
  );
};

/**
 * The three lists arrive in one answer, so the parts appear together and in this fixed order.
 */
export const RoomPeople = ({ room }: { room: ConferenceCircle }) => (
  <Loaded isPart query={useRoomPeople(room.id)}>
    {({ chairs, speakers, staff }) => (
      <>
        <People icon="SEED_CIRCLE" tx="Conference.presenter" members={chairs} />
        <People icon="MEMBERS_CIRCLE" tx="Conference.faculty" members={speakers} />
        <People icon="modem" tx="Conference.technicalStaff" members={staff} />
      </>
    )}
  </Loaded>
);

type PeopleProps = { icon: keyof typeof Images; tx: TextKey; members: CircleMember[] };

/**
 * The length decides between the section and null, since a bare `members.length &&` would yield
 * the number 0 for an empty list. `title` carries `icon` and `tx` on to `Section`.
 */
const People = ({ members, ...title }: PeopleProps) =>
  members.length ? (
    <Section {...title}>
      {/* The rows have a margin of their own. */}
      <View style={{ marginHorizontal: -16 }}>
        {members.map((member) => {
          // Worked out for each member, so the row gets ready texts and doesn't need to know the
          // shape of the record.
          const { name, job, workplace } = memberTexts(member);
          return (
            <DoctorRow
              key={member.id}
              doctorId={doctorIdOf(member)}
              avatar={member.avatar ?? member.user_info?.avatar}
              name={name}
              details={[job, workplace]}
            />
          );
        })}
      </View>
    </Section>
  ) : null;
