import { ActivityIndicator, Image, StyleSheet, View } from 'react-native';
import type { Circle } from '../../../../api/records/circles';
import { Touchable } from '../../../../Components/buttons/Touchable';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import type { TextKey } from '../../../../i18n/textKey';
import { useOwnScreen } from '../../../../navigation/useOwnScreen';
import { Colors } from '../../../../utils/colors';
import type { useCircleRooms } from '../../live/useCircleRooms';
import { CircleType, isOnAir } from '../../records';

type Props = { circle: Circle; isOwner: boolean; rooms: ReturnType<typeof useCircleRooms> };

/** The ways into the circle's rooms, documents and forum. */
export const CircleButtons = ({ circle, isOwner, rooms }: Props) => {
  const { navigate } = useOwnScreen();
  const { id: circle_id, type, one_hundred_ms_conf_id } = circle;
  const isOpen = type === CircleType.open;
  return (
    <View style={styles.buttons}>
      <View style={styles.row}>
        <CircleButton
          icon={isOpen ? 'LIVE' : 'u_camera'}
          tx={isOpen ? 'CircleDetail.viewLiveRoom' : 'CircleDetail.appointmentRoom'}
          isBusy={rooms.isOpeningLive}
          disabled={rooms.isBusy || (isOpen && !isOnAir(circle))}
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
            isOwner && !one_hundred_ms_conf_id
              ? 'VideoConference.createRoom'
              : 'VideoConference.conferenceRoom'
          }
          isBusy={rooms.isOpeningConference}
          disabled={rooms.isBusy || (!isOwner && !one_hundred_ms_conf_id)}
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

type ButtonProps = {
  icon: keyof typeof Images;
  tx: TextKey;
  disabled?: boolean;
  /** The wait shows here: the doctor may go back meanwhile. */
  isBusy?: boolean;
  onPress: () => void;
};

const CircleButton = ({ icon, tx, disabled, isBusy, onPress }: ButtonProps) => {
  const color = disabled ? Colors.gray_400 : Colors.blue_primary;
  return (
    <Touchable
      disabled={disabled}
      aria-busy={isBusy}
      onPress={onPress}
      style={[styles.button, disabled && styles.disabled]}
    >
      {isBusy ? (
        <ActivityIndicator size="small" color={Colors.blue_primary} style={styles.icon} />
      ) : (
        <Image source={Images[icon]} resizeMode="contain" tintColor={color} style={styles.icon} />
      )}
      <TranslatedText tx={tx} style={[styles.label, { color }]} />
    </Touchable>
  );
};

const styles = StyleSheet.create({
  buttons: { gap: 12 },
  row: { flexDirection: 'row', gap: 12 },
  button: {
    alignItems: 'center',
    backgroundColor: Colors.primary_50,
    borderRadius: 12,
    flex: 1,
    flexDirection: 'row',
    gap: 8,
    justifyContent: 'center',
    minHeight: 52,
    paddingHorizontal: 12,
    paddingVertical: 8,
  },
  disabled: { backgroundColor: Colors.gray_100 },
  icon: { height: 20, width: 20 },
  label: { ...textStyles.link, flexShrink: 1 },
});
