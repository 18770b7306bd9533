/*
 * Shows the facts of the room the doctor is in, and below them its participants. Both kinds of
 * meeting share one page layout but take their people from different places: a plain meeting loads
 * them, a case meeting gets them in the route's params. Facts and participants are loaded apart,
 * so neither has to wait for the other.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { DownArrowTitleHeader } from '../../../Components/headers/DownArrowTitleHeader';
import { Loaded } from '../../../Components/lists/Loaded';
import { useText } from '../../../i18n/useText';
import { MemberRow } from '../parts/MemberRow';
import { useMdtRoom, useMeetingPeople, useMeetingRoom } from '../queries';
import { CHAIRMAN } from '../records';
import type { MdtParams, SomeMember } from '../routes';
import { RoomFacts, type SomeRoom } from './parts/RoomFacts';
import { SectionTitle } from './parts/SectionTitle';

type Params = MdtParams['DisciplinaryRoomDetail'];

/** About the meeting that the doctor is in, which goes on as a small card */
export default function JoinedMeetingDetail() {
  const { params } = useRoute<RouteProp<MdtParams, 'DisciplinaryRoomDetail'>>();
  return params.is_meeting ? <PlainMeeting {...params} /> : <CaseMeeting {...params} />;
}

/**
 * Loads people for the room and the chosen day, and doesn't use doctorList.
 */
const PlainMeeting = (params: Params) => {
  const { item, selectDate } = params;
  return (
    <Page {...params} query={useMeetingRoom(item.id)}>
      <Loaded isPart query={useMeetingPeople(item.id, selectDate)}>
        {(members) => <Members members={members} />}
      </Loaded>
    </Page>
  );
};

/**
 * Shows the members as they were when the page was opened; they don't change while it is open.
 */
const CaseMeeting = (params: Params) => (
  <Page {...params} query={useMdtRoom(params.item.id)}>
    <Members members={params.doctorList} />
  </Page>
);

type Props = Pick<Params, 'selectDate'> & {
  /**
   * The type of the query that Loaded takes for a room or null. It is derived from Loaded itself,
   * so it follows any change there.
   */
  query: Parameters<typeof Loaded<SomeRoom | null>>[0]['query'];
  children: ReactNode;
};

/**
 * A null room leaves out the facts, while the title and the participants stay.
 */
const Page = ({ selectDate, query, children }: Props) => {
  const t = useText();
  return (
    <ScreenFrame>
      <DownArrowTitleHeader title={t('DisciplinaryRoomDetail.title')} />
      <ScrollView contentContainerStyle={styles.page}>
        <Loaded isPart query={query}>
          {(room) => (room ? <RoomFacts room={room} day={selectDate} /> : null)}
        </Loaded>
        <SectionTitle tx="common.participant" />
        {children}
      </ScrollView>
    </ScreenFrame>
  );
};

/**
 * The default covers a doctorList that was undefined because the members hadn't loaded yet; the
 * section is then empty. Anyone who isn't the chairman is labelled a doctor.
 */
const Members = ({ members = [] }: { members?: readonly SomeMember[] }) =>
  members.map((member, index) => (
    <MemberRow
      // biome-ignore lint/suspicious/noArrayIndexKey: the list is as the meeting gave it
      key={index}
      member={member}
      note={member.role === CHAIRMAN ? 'common.chairman' : 'common.doctor'}
    />
  ));

const styles = StyleSheet.create({ page: { gap: 16, padding: 16, paddingBottom: 32 } });
