/*
 * Lists the people of a room in three titled parts: chairs, speakers and technical staff. One
 * query brings the three lists, `Loaded` hands them over when they are there, and `People` draws
 * each in the same way.
 */
import { View } from 'react-native';
import type { CircleMember } from '../../../api/records/circles';
import type { ConferenceCircle } from '../../../api/records/conferences';
import { Section } from '../../../Components/frame/Section';
import { Loaded } from '../../../Components/lists/Loaded';
import type { Images } from '../../../Image/Images';
import type { TextKey } from '../../../i18n/textKey';
import { avatarOf, doctorIdOf, memberTexts } from '../../Circle/shared/memberTexts';
import { DoctorRow } from '../../Workspace/shared/DoctorRow';
import { useRoomPeople } from '../queries';

/**
 * The hook stands in the JSX but runs on every render of `RoomMembers`, outside the function given
 * to `Loaded`, as React requires.
 */
export const RoomMembers = ({ room }: { room: ConferenceCircle }) => (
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
 * `title` gathers the remaining props, `icon` and `tx`, for `Section`. With no members the whole
 * part is left out, so no title stands above an empty space.
 */
const People = ({ members, ...title }: PeopleProps) =>
  members.length ? (
    <Section {...title}>
      {/* The rows have a margin of their own. */}
      <View style={{ marginHorizontal: -16 }}>
        {members.map((member) => {
          // The name, job and workplace come from one call, and the last two become the row's
          // details in that order.
          const { name, job, workplace } = memberTexts(member);
          return (
            <DoctorRow
              key={member.id}
              doctorId={doctorIdOf(member)}
              avatar={avatarOf(member)}
              name={name}
              details={[job, workplace]}
            />
          );
        })}
      </View>
    </Section>
  ) : null;
