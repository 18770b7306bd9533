/*
 * Builds the page of a plain meeting room on the same RoomPage as the MDT rooms, but without a
 * banner, members or a way to excuse oneself. The room query feeds the page and, once loaded, the
 * entry button; the number of files is queried separately by the item's id, so the body doesn't
 * use the loaded room.
 */
import { StyleSheet, View } from 'react-native';
import type { MeetRoom } from '../../../api/records/meetingRooms';
import { Images } from '../../../Image/Images';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { toServerDay } from '../../../utils/dates';
import { logMdtEvent } from '../logMdtEvent';
import { CountTile } from '../parts/CountTile';
import { EnterButton } from '../parts/EnterButton';
import { useMeetingFileCount, useMeetingRoom } from '../queries';
import { nextMeetingDay } from '../records';
import type { RoomItem } from '../routes';
import { DETAIL_SCREEN, RoomPage } from './parts/RoomPage';

/** The room of a plain meeting: when it meets, its papers, and the way in. */
export const MeetRoomDetail = ({ item }: { item: RoomItem }) => {
  const room = useMeetingRoom(item.id);
  const fileCount = useMeetingFileCount(item.id);
  const screen = useOwnScreen();

  // Takes the loaded room as an argument because the footer exists only after loading, which
  // spares a check for undefined here.
  const enter = (roomDetails: MeetRoom) => {
    logMdtEvent('Click to Join button', DETAIL_SCREEN, item);
    const selectDate = toServerDay(nextMeetingDay(roomDetails));
    // The is_meeting flag marks this as a plain meeting for the next screen, which the MDT page
    // does without.
    screen.navigate('BeforeMeetRoom', { item, roomDetails, selectDate, is_meeting: true });
  };

  return (
    <RoomPage
      item={item}
      room={room}
      kind="DisciplinaryDetailScreen.meeting"
      footer={(loaded) => (
        <EnterButton
          isMeeting
          id={item.id}
          tx="DisciplinaryDetailScreen.enterMeetingRoom"
          onPress={() => enter(loaded)}
        />
      )}
    >
      {() => (
        <View style={styles.tiles}>
          <CountTile
            tx="DisciplinaryDetailScreen.attachmentList"
            icon={Images.MDT_DISEASES}
            count={fileCount}
            onPress={() =>
              screen.navigate('DisciplinaryDocument', { meeting_id: item.id, is_meeting: true })
            }
          />
        </View>
      )}
    </RoomPage>
  );
};

const styles = StyleSheet.create({ tiles: { flexDirection: 'row' } });
