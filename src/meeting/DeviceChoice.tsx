/*
 * Shows the camera's preview, or a picture in its place while the camera is chosen off, together
 * with a switch each for camera and microphone. It stores no choice itself: a press hands the
 * parent a whole new `Devices` object, and the switches change only once the parent passes that
 * back.
 */
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '../Image/Images';
import type { TrackKind } from '../platform/videoRooms/records';
import { TrackView } from '../platform/videoRooms/TrackView';
import { Colors } from '../utils/colors';
import { DeviceSwitch } from './DeviceSwitch';
import { PREVIEW, useCameraPreview } from './useCameraPreview';

/**
 * True means on.
 */
export type Devices = Record<TrackKind, boolean>;

type Props = {
  devices: Devices;
  /**
   * Gets the full new choice and the kind that was pressed: with both on, a press on the
   * microphone gives `{ video: true, audio: false }` and `'audio'`.
   */
  onChange: (devices: Devices, changed: TrackKind) => void;
  /** Whether the camera is free to be opened */
  mayOpen: boolean;
  /** The switches stand below each other then. */
  isSmall?: boolean;
};

/** The doctor looks at himself, and chooses what he goes into a meeting with. */
export const DeviceChoice = ({ devices, onChange, mayOpen, isSmall }: Props) => {
  // The hook gets true only if both hold, so a camera that is switched on still waits for
  // `mayOpen`.
  const media = useCameraPreview(mayOpen && devices.video);
  return (
    <>
      <View style={[styles.preview, isSmall ? styles.small : styles.large]}>
        {devices.video ? (
          <TrackView media={media} trackId={PREVIEW} isMirrored isFilled />
        ) : (
          <Image source={Images.NO_CAMERA} style={styles.noCamera} />
        )}
      </View>
      <View style={isSmall ? styles.column : styles.row}>
        {(['video', 'audio'] as const).map((type) => {
          const isOn = devices[type];
          return (
            <DeviceSwitch
              key={type}
              type={type}
              color={isOn ? Colors.gray_300 : Colors.red_535}
              tint={isOn ? Colors.black : Colors.white}
              isOn={isOn}
              onPress={() => onChange({ ...devices, [type]: !isOn }, type)}
            />
          );
        })}
      </View>
    </>
  );
};

/**
 * `large` takes the full width up to 420, and the aspect ratio of 1 makes the height follow.
 */
const styles = StyleSheet.create({
  preview: {
    alignItems: 'center',
    aspectRatio: 1,
    backgroundColor: Colors.gray_585,
    borderRadius: 16,
    // The switches keep their room in a low window.
    flexShrink: 1,
    justifyContent: 'center',
    overflow: 'hidden',
  },
  small: { width: 180 },
  large: { maxWidth: 420, width: '100%' },
  noCamera: { height: 64, tintColor: Colors.white, width: 64 },
  column: { gap: 16 },
  row: { flexDirection: 'row', gap: 24 },
});
