import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { MdtCaseCounts, MdtCheckin, MdtRoom } from '../../../api/records/mdtRooms';
import { TextButton } from '../../../Components/buttons/TextButton';
import { Loaded } from '../../../Components/lists/Loaded';
import { Images } from '../../../Image/Images';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { useAppSelector } from '../../../store/store';
import { Colors } from '../../../utils/colors';
import { toServerDay } from '../../../utils/dates';
import { hospitalNow } from '../../../utils/hospitalClock';
import { logMdtEvent } from '../logMdtEvent';
import { CountTile } from '../parts/CountTile';
import { EnterButton } from '../parts/EnterButton';
import { MdtCaseCard } from '../parts/MdtCaseCard';
import { useCaseCounts, useCases, useMdtMembers, useMdtRoom, useOwnCheckin } from '../queries';
import {
  ABSENT,
  CONCLUDED,
  DISCUSSED,
  hasCome,
  nextMeetingDay,
  nextStart,
  WAITING,
} from '../records';
import type { RoomItem } from '../routes';
import { AbsenceBanner } from './parts/AbsenceBanner';
import { AbsenceReasonModal } from './parts/AbsenceReasonModal';
import { MemberSection } from './parts/MemberSection';
import { DETAIL_SCREEN, RoomPage } from './parts/RoomPage';
import { SectionTitle } from './parts/SectionTitle';

type Props = { item: RoomItem };

const isAbsence = (checkin?: MdtCheckin | null): checkin is MdtCheckin =>
  checkin?.status === ABSENT;

/** A room of case meetings: when it meets, its cases, its members, and the way in. */
export const MdtRoomDetail = ({ item }: Props) => {
  const room = useMdtRoom(item.id);
  const checkin = useOwnCheckin(room.data);
  const { data: counts } = useCaseCounts(item.id);
  const members = useMdtMembers(item.id);

  return (
    <RoomPage
      item={item}
      room={room}
      kind="DisciplinaryDetailScreen.mdt"
      banner={
        <Loaded isPart spinner={null} query={checkin}>
          {(known) => isAbsence(known) && <AbsenceBanner reason={known.reason_not_attend} />}
        </Loaded>
      }
      footer={(loaded) => <Attendance item={item} room={loaded} checkin={checkin.data} />}
    >
      {(loaded) => (
        <>
          <CaseTiles item={item} counts={counts} />
          <MemberSection room={loaded} members={members} />
        </>
      )}
    </RoomPage>
  );
};

const CaseTiles = ({ item, counts }: Props & { counts?: MdtCaseCounts }) => {
  const { navigate } = useOwnScreen();
  const { rows: discussed } = useCases(item.id, { status: DISCUSSED });

  const open = (status: 0 | 2, stage: string) => {
    logMdtEvent(`Open ${stage} MTD case list`, DETAIL_SCREEN, item);
    navigate('DisciplinaryDiseaseList', { mdt_room_id: item.id, roomInfo: item, status });
  };

  return (
    <View style={styles.section}>
      <SectionTitle tx="DisciplinaryDetailScreen.caseList" />
      {/* It is in neither of the lists below. */}
      {discussed?.map((disease) => (
        <MdtCaseCard key={disease.id} disease={disease} />
      ))}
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

type AttendanceProps = Props & { room: MdtRoom; checkin?: MdtCheckin | null };

/** Enters the meeting, or tells the others why the doctor can't come. */
const Attendance = ({ item, room, checkin }: AttendanceProps) => {
  const { navigate } = useOwnScreen();
  const [isExcusing, setExcusing] = useState(false);
  const { roomDetail, is_meeting } = useAppSelector((state) => state.meetReducer.meetInfo);
  const isInside = roomDetail?.id === item.id && !is_meeting;
  const absence = isAbsence(checkin) ? checkin : null;
  const isAbsent = !!absence;
  // Else he could say after a wrong decision that he had no part in it.
  const wasThere = !!checkin && hasCome(checkin) && nextStart(room).isBefore(hospitalNow());

  const enter = () => {
    logMdtEvent(isAbsent ? 'Click to Re-join' : 'Click to Join button', DETAIL_SCREEN, item);
    const selectDate = toServerDay(nextMeetingDay(room));
    navigate('BeforeDisciplinaryScreen', { item, roomDetail: room, selectDate });
  };

  const excuse = () => {
    logMdtEvent('Click to Absent button', DETAIL_SCREEN, item);
    setExcusing(true);
  };

  return (
    <>
      <EnterButton
        id={item.id}
        tx={
          isAbsent ? 'DisciplinaryDetailScreen.joinAgain' : 'DisciplinaryDetailScreen.enterMdtRoom'
        }
        onPress={enter}
      />
      {isAbsent || isInside || wasThere ? null : (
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
