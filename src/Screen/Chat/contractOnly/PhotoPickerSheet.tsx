/*
 * Offers the phone's photos in a sheet and hands the chosen ones to onSendFilesMessage. Photos
 * ticked in the grid gather in picked and wait for the send button, whereas those from the camera
 * or the other picker skip that list. Both ways close the sheet first and deliver afterwards, so
 * the caller may get photos when the sheet is no longer visible.
 */
import { memo, useState } from 'react';
import { Image, Pressable, StyleSheet, Text, View } from 'react-native';
import { BottomSheet } from '../../../Components/dialogs/BottomSheet';
import { textStyles } from '../../../Components/texts/textStyles';
import { whiteTexts } from '../../../Components/texts/whiteTexts';
import { prepareFile } from '../../../chat-kit/base/device/prepareFile';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { Colors } from '../../../utils/colors';
import { withCount } from '../../../utils/counts';
import { fileName } from '../../../utils/files/fileName';
import { chooseImageFromCamera } from '../../../utils/pictures/chooseImageFromCamera';
import { pickPhotos } from '../../../utils/pictures/pickPhotos';
import { showAlert } from '../../../utils/showAlert';
import { PhonePhotos } from '../shared/PhonePhotos';

/**
 * The uri also identifies a photo: two entries with the same uri count as one.
 */
type SentPhoto = { uri: string };

type Props = {
  visible: boolean;
  onClose: () => void;
  onSendFilesMessage: (kind: 'photos', photos: SentPhoto[], isHD: boolean) => void;
  /** Several photos may be picked. */
  multiple?: boolean;
};

/** Takes a photo or picks some of the phone's. */
export const PhotoPickerSheet = memo(
  ({ visible, onClose, onSendFilesMessage, multiple }: Props) => {
    const t = useText();
    const [picked, setPicked] = useState<SentPhoto[]>([]);
    // Applies to the photos ticked here. Closing does not reset it, so the choice holds for the
    // next opening while the component stays mounted.
    const [isHD, setHD] = useState(true);

    // Each way out passes here, so that no ticks are left when the sheet is opened again.
    const close = () => {
      setPicked([]);
      onClose();
    };
    const toggle = (photo: SentPhoto) => {
      // A shorter list means that the photo was ticked and is now taken out: with a and b picked,
      // a tap on b leaves a. Otherwise it is added at the end, or takes the place of the former
      // one if only one is allowed.
      const others = picked.filter(({ uri }) => uri !== photo.uri);
      if (others.length < picked.length) setPicked(others);
      else setPicked(multiple ? [...picked, photo] : [photo]);
    };
    const send = async () => {
      // Clears the state, but picked in this call is still the list of the render in which the
      // button was pressed, so the photos below are not lost.
      close();
      const files = picked.map(({ uri }) =>
        prepareFile('image', { uri, name: fileName(uri, 'jpg') }),
      );
      // The files are prepared side by side and keep the order in which they were picked. If one
      // fails, none is sent and the alert appears.
      try {
        onSendFilesMessage('photos', await Promise.all(files), isHD);
      } catch {
        showAlert('common.unknownErrorMessage');
      }
    };

    /** A photo that comes from elsewhere goes out at once. */
    const sendFrom = (source: () => Promise<SentPhoto[]>) => async () => {
      close();
      // A failed source counts as nothing taken, and so does a picker left without a choice if it
      // rejects: nothing is sent and no alert is shown.
      const taken = await source().catch(() => []);
      // The last argument is fixed, so the HD box has no say over these photos.
      if (taken.length > 0) onSendFilesMessage('photos', taken, true);
    };
    // The camera gives a single picture with a path; it is wrapped as a list of one to fit
    // sendFrom.
    const takePhoto = sendFrom(async () => [{ uri: (await chooseImageFromCamera()).path }]);
    const chooseFiles = sendFrom(() => pickPhotos({ allowsMultipleSelection: multiple }));

    return (
      <BottomSheet visible={visible} onClose={close} label={t('Channel.photo')} ownScroll>
        <PhonePhotos
          isPicked={(uri) => picked.some((photo) => photo.uri === uri)}
          onToggle={toggle}
          onTakePhoto={takePhoto}
          onChooseOthers={chooseFiles}
        />
        {picked.length > 0 ? (
          <View style={styles.bar}>
            <Pressable
              role="checkbox"
              aria-checked={isHD}
              onPress={() => setHD(!isHD)}
              style={styles.hd}
            >
              <Image
                source={isHD ? Images.radio_button_checked : Images.radio_button_unchecked}
                style={styles.icon}
              />
              <Text style={whiteTexts.strong}>HD</Text>
            </Pressable>
            <Pressable
              role="button"
              aria-label={withCount(t('Channel.sendAMessage'), picked.length)}
              onPress={send}
            >
              <Image source={Images.CHAT_SEND} style={styles.send} />
              <Text style={styles.count}>{picked.length}</Text>
            </Pressable>
          </View>
        ) : null}
      </BottomSheet>
    );
  },
);

const styles = StyleSheet.create({
  icon: { height: 24, width: 24 },
  bar: {
    alignItems: 'center',
    backgroundColor: Colors.backdrop,
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  hd: { alignItems: 'center', flexDirection: 'row', gap: 8, minHeight: 44 },
  send: { height: 50, width: 50 },
  count: {
    ...textStyles.badge,
    backgroundColor: Colors.error,
    borderRadius: 10,
    minWidth: 20,
    overflow: 'hidden',
    position: 'absolute',
    right: -4,
    top: -4,
  },
});
