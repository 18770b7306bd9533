/*
 * Shows a picture of the doctor with his name and role, and a button to enter the room. The
 * microphone and camera switches write to the shared room settings, which this view reads again at
 * once, so the preview follows them. The role decides whether there are switches at all; entering
 * is left to the caller's `join`.
 */
import { StyleSheet, Text, View } from 'react-native';
import { PrimaryButton } from '../../../Components/buttons/PrimaryButton';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { DeviceSwitch } from '../../../meeting/DeviceSwitch';
import { PREVIEW, useCameraPreview } from '../../../meeting/useCameraPreview';
import { VideoTile } from '../../../meeting/VideoTile';
import { useDoctor } from '../../../session/useDoctor';
import { useRoomSettings } from '../../../store/roomSettings';
import { Colors } from '../../../utils/colors';
import { PersonPicture } from '../room/parts/PersonPicture';
import { isSpeaker, roleText } from '../room/people';
import { roomColors } from '../room/roomColors';
import { roomTexts } from '../room/roomTexts';
import { NetworkBadge } from './NetworkBadge';

/**
 * Pairs the type of each device with the setting that holds its state.
 */
const devices = [
  ['audio', 'isAudioEnabled'],
  ['video', 'isVideoEnabled'],
] as const;

type Props = { role: string; join: () => void };

/**
 * Shows the doctor as the others will see him. Speakers can switch their microphone and camera
 * here.
 */
export const PreviewModal = ({ role, join }: Props) => {
  // The name may be missing, but the tile and the picture below both get a text.
  const { name = '' } = useDoctor();
  const settings = useRoomSettings();
  const speaks = isSpeaker(role);
  // Someone who doesn't speak is never shown on camera here, even if the stored setting has video
  // on. The setting itself stays untouched.
  const isSeen = speaks && settings.isVideoEnabled;
  // The same value starts the preview and, negated, mutes the track in the tile, so the two can't
  // disagree.
  const media = useCameraPreview(isSeen);
  return (
    <>
      <VideoTile
        label={name}
        media={media}
        track={{ trackId: PREVIEW, isMuted: !isSeen }}
        isMirrored={settings.mirrorCamera}
        isFilled
        style={styles.picture}
      >
        <PersonPicture peer={{ name }} size={120} />
        <Text style={styles.name}>{name}</Text>
      </VideoTile>
      <View style={styles.panel}>
        <View style={styles.row}>
          <TranslatedText tx={roleText(role)} style={styles.role} />
          {speaks
            ? devices.map(([type, flag]) => {
                // A device that is off stands out: black on white instead of white on the raised
                // colour.
                const isOn = settings[flag];
                return (
                  <DeviceSwitch
                    key={type}
                    type={type}
                    size={52}
                    color={isOn ? roomColors.raised : Colors.white}
                    tint={isOn ? Colors.white : Colors.black}
                    isOn={isOn}
                    onPress={() => useRoomSettings.setState({ [flag]: !isOn })}
                  />
                );
              })
            : null}
          <NetworkBadge />
        </View>
        <PrimaryButton tx="VideoConference.join" onPress={join} customStyle={styles.join} />
      </View>
    </>
  );
};

const styles = StyleSheet.create({
  picture: { backgroundColor: roomColors.surface, flex: 1, gap: 16 },
  name: { ...roomTexts.large, textAlign: 'center' },
  panel: { gap: 16, padding: 16 },
  row: { alignItems: 'center', flexDirection: 'row', gap: 16, minHeight: 52 },
  role: { ...roomTexts.strong, flex: 1 },
  join: { backgroundColor: roomColors.primary },
});
