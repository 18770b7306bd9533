/*
 * Builds the page of one MDT room on RoomPage, which supplies the frame, the loading state and the
 * room's facts. The loaded room leads to the check-ins, and the doctor's own check-in among them
 * yields the absence. That absence drives both the banner and the footer: it changes the label of
 * the entry button, hides the link for excusing oneself and is handed to the form that asks for a
 * reason. Case counts and members are queried beside it and fill the body, whose tiles lead to the
 * case lists.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { MdtCaseCounts, MdtCheckin, MdtRoom } from '../../../api/records/mdtRooms';
import { TextButton } from '../../../Components/buttons/TextButton';
import { Loaded } from '../../../Components/lists/Loaded';
import { Images } from '../../../Image/Images';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { useDoctorId } from '../../../session/useDoctorId';
import { useAppSelector } from '../../../store/store';
import { Colors } from '../../../utils/colors';
import { toServerDay } from '../../../utils/dates';
import { hospitalNow } from '../../../utils/hospitalClock';
import { logMdtEvent } from '../logMdtEvent';
import { CountTile } from '../parts/CountTile';
import { EnterButton } from '../parts/EnterButton';
import {
  useCaseCounts,
  useDiscussedCase,
  useMdtMembers,
  useMdtRoom,
  useNextCheckins,
} from '../queries';
import { ABSENT, CONCLUDED, hasCome, isRunning, nextMeetingDay, WAITING } from '../records';
import type { RoomItem } from '../routes';
import { AbsenceBanner } from './parts/AbsenceBanner';
import { AbsenceReasonModal } from './parts/AbsenceReasonModal';
import { DiscussedCase } from './parts/DiscussedCase';
import { MemberSection } from './parts/MemberSection';
import { DETAIL_SCREEN, RoomPage } from './parts/RoomPage';
import { SectionTitle } from './parts/SectionTitle';

type Props = { item: RoomItem };

/** Until its day is over */
const isAbsence = ({ status, date }: MdtCheckin) =>
  status === ABSENT && date >= toServerDay(hospitalNow());

/** A room of case meetings: when it meets, its cases, its members, and the way in. */
export const MdtRoomDetail = ({ item }: Props) => {
  const room = useMdtRoom(item.id);
  // The room is still undefined on early renders, yet the hook must be called every time, so it is
  // given whatever has loaded so far.
  const checkins = useNextCheckins(room.data);
  const doctorId = useDoctorId();
  const own = checkins.data?.find(({ doctor_id }) => doctor_id === doctorId);
  // An excuse holds through its own day: dated 6 May, it still counts on 6 May by the hospital's
  // clock and is dropped on 7 May, which also takes the banner away. A check-in with any other
  // status never counts as an absence.
  const absence = own && isAbsence(own) ? own : undefined;
  const { data: counts } = useCaseCounts(item.id);
  const members = useMdtMembers(item.id);

  return (
    <RoomPage
      item={item}
      room={room}
      kind="DisciplinaryDetailScreen.mdt"
      banner={
        <Loaded isPart spinner={null} query={checkins}>
          {() => (absence ? <AbsenceBanner reason={absence.reason_not_attend} /> : null)}
        </Loaded>
      }
      footer={(loaded) => (
        <Attendance
          item={item}
          room={loaded}
          absence={absence}
          hasEntered={!!own && hasCome(own) && isRunning(loaded)}
        />
      )}
    >
      {(loaded) => (
        <>
          <CaseTiles item={item} counts={counts} />
          <MemberSection room={loaded} members={members} checkins={checkins.data} />
        </>
      )}
    </RoomPage>
  );
};

/**
 * An undefined count tells the tiles that the counts haven't come yet. Once they have, a missing
 * total is shown as 0, so the two cases stay distinct.
 */
const CaseTiles = ({ item, counts }: Props & { counts?: MdtCaseCounts }) => {
  const { navigate } = useOwnScreen();
  const discussed = useDiscussedCase(item.id);

  // The status selects the cases in the list screen, while the stage is only a word for the event
  // log.
  const open = (status: 0 | 2, stage: string) => {
    logMdtEvent(`Open ${stage} MTD case list`, DETAIL_SCREEN, item);
    navigate('DisciplinaryDiseaseList', { mdt_room_id: item.id, roomInfo: item, status });
  };

  return (
    <View style={styles.section}>
      <SectionTitle tx="DisciplinaryDetailScreen.caseList" />
      {discussed ? <DiscussedCase disease={discussed} /> : null}
      <View style={styles.tiles}>
        <CountTile
          tx="DisciplinaryDetailScreen.waitingCase"
          icon={Images.MDT_DISEASES}
          count={counts && (counts.pending_cases_count?.total ?? 0)}
          onPress={() => open(WAITING, 'waiting')}
        />
        <CountTile
          tx="DisciplinaryDetailScreen.closedCase"
          icon={Images.MDT_DISEASES}
          count={counts && (counts.finished_cases_count?.total ?? 0)}
          onPress={() => open(CONCLUDED, 'finished')}
        />
      </View>
    </View>
  );
};

type AttendanceProps = Props & {
  room: MdtRoom;
  absence?: MdtCheckin;
  /** The meeting that is running */
  hasEntered: boolean;
};

/** Enters the meeting, or tells the others why the doctor can't come. */
const Attendance = ({ item, room, absence, hasEntered }: AttendanceProps) => {
  const { navigate } = useOwnScreen();
  const [isExcusing, setExcusing] = useState(false);
  const { roomDetail, is_meeting } = useAppSelector((state) => state.meetReducer.meetInfo);
  // The same id is not enough: the meeting info in the store also carries an is_meeting flag, and
  // with that set the doctor isn't taken to be inside this MDT room.
  const isInside = roomDetail?.id === item.id && !is_meeting;

  const enter = () => {
    logMdtEvent(absence ? 'Click to Re-join' : 'Click to Join button', DETAIL_SCREEN, item);
    // The day is worked out at the press, not at render, so a page left open doesn't pass on an
    // outdated one.
    const selectDate = toServerDay(nextMeetingDay(room));
    navigate('BeforeDisciplinaryScreen', { item, roomDetail: room, selectDate });
  };

  const excuse = () => {
    logMdtEvent('Click to Absent button', DETAIL_SCREEN, item);
    setExcusing(true);
  };

  // The link for excusing oneself goes as soon as an absence is known, or the doctor is inside or
  // has already come to the running meeting. The form is rendered independently of that link: it
  // must stay mounted when the absence turns up, because it compares that record with its own
  // entries to close itself.
  return (
    <>
      <EnterButton
        id={item.id}
        tx={
          absence ? 'DisciplinaryDetailScreen.joinAgain' : 'DisciplinaryDetailScreen.enterMdtRoom'
        }
        onPress={enter}
      />
      {absence || isInside || hasEntered ? null : (
        <TextButton
          tx="DisciplinaryDetailScreen.noAttendRoom"
          color={Colors.error}
          onPress={excuse}
          style={styles.link}
        />
      )}
      {isExcusing ? (
        <AbsenceReasonModal
          item={item}
          room={room}
          absence={absence}
          onClose={() => setExcusing(false)}
        />
      ) : null}
    </>
  );
};

const styles = StyleSheet.create({
  section: { gap: 12 },
  tiles: { flexDirection: 'row', gap: 12 },
  link: { alignItems: 'center' },
});
