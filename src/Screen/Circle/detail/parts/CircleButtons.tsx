/*
 * Lays out two rows of two buttons that lead out of a circle's page. The left one in each row
 * works through `rooms`, which brings the handlers and the busy flags with it, while the right
 * ones navigate directly with the circle's id.
 */
import { StyleSheet, View } from 'react-native';
import type { Circle } from '../../../../api/records/circles';
import { useOwnScreen } from '../../../../navigation/useOwnScreen';
import type { useCircleRooms } from '../../live/useCircleRooms';
import { CircleType, isEnterable } from '../../records';
import { CircleButton } from '../../shared/CircleButton';

type Props = { circle: Circle; rooms: ReturnType<typeof useCircleRooms> };

/** The ways into the circle's rooms, documents and forum. */
export const CircleButtons = ({ circle, rooms }: Props) => {
  const { navigate } = useOwnScreen();
  const { id: circle_id, type } = circle;
  // Changes only the icon and the words of the first button; a press calls `rooms.openLive` for
  // either kind of circle.
  const isOpen = type === CircleType.open;
  // Both room buttons look at `rooms.isBusy`, so neither can be pressed while the other's room is
  // being opened. The conference button also stays disabled as long as there is no
  // `conferenceStep`, and shows the conferenceRoom text meanwhile.
  return (
    <View style={styles.buttons}>
      <View style={styles.row}>
        <CircleButton
          icon={isOpen ? 'LIVE' : 'u_camera'}
          tx={isOpen ? 'CircleDetail.viewLiveRoom' : 'CircleDetail.appointmentRoom'}
          isBusy={rooms.isOpeningLive}
          disabled={rooms.isBusy || !isEnterable(circle)}
          onPress={rooms.openLive}
        />
        <CircleButton
          icon="FILE_CIRCLE"
          tx="CircleDetail.resource"
          onPress={() => navigate('CircleDocument', { circle_id })}
        />
      </View>
      <View style={styles.row}>
        <CircleButton
          icon="u_channel"
          tx={
            rooms.conferenceStep === 'create'
              ? 'VideoConference.createRoom'
              : 'VideoConference.conferenceRoom'
          }
          isBusy={rooms.isOpeningConference}
          disabled={rooms.isBusy || !rooms.conferenceStep}
          onPress={rooms.openConference}
        />
        <CircleButton
          icon="QA_CIRCLE"
          tx="CircleDetail.qa"
          onPress={() => navigate('CircleTopicList', { circle_id })}
        />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  buttons: { gap: 12 },
  row: { flexDirection: 'row', gap: 12 },
});
