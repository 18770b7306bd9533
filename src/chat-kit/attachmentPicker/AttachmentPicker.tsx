/*
 * Offers the ways to add something to a message: the phone's own pickers in a bar, and below it
 * the photo library where there is one. A touch on a source passes the composer from the context
 * to a pick function, which puts the chosen things there, and then the sheet is closed through
 * `onClose`. Nothing is handed back to the parent, and the library below works on the same
 * composer.
 */
import { StyleSheet, View } from 'react-native';
import { Touchable } from '../../Components/buttons/Touchable';
import { TranslatedText } from '../../Components/texts/TranslatedText';
import type { TextKey } from '../../i18n/textKey';
import { useChatContext } from '../base/ChatContext';
import { chatTexts } from '../base/chatTexts';
import { nativeHandlers } from '../base/nativeHandlers';
import { colors } from '../base/theme';
import { pickFile, pickPictures, takePicture } from '../composer/pickUploads';
import { Icon, type IconName } from '../icons/Icon';
import { useMessageInputContext } from '../messageInput/MessageInputContext';
import { PhotoLibrary } from './PhotoLibrary';

/** Where a message gets its pictures and files from. A browser has no photos to show. */
const AttachmentPicker = ({ onClose }: { onClose: () => void }) => {
  const { appSettings } = useChatContext();
  const { composer } = useMessageInputContext();
  // The camera depends on this as well, so where no `getPhotos` is registered, two sources remain.
  const hasLibrary = !!nativeHandlers.getPhotos;

  // Called while drawing, it returns the handler for the touch. `finally` closes the sheet whether
  // picking succeeds or fails. All pick functions must take the same arguments as `pickFile`.
  const choose = (pick: typeof pickFile) => () => {
    // The sheet closes after the picker: a phone shows no picker over a sheet that is closing.
    pick(composer, appSettings).finally(onClose);
  };
  return (
    <>
      <View style={styles.bar}>
        <Source icon="Picture" tx="Channel.photoAndVideo" onPress={choose(pickPictures)} />
        <Source icon="Folder" tx="Channel.file" onPress={choose(pickFile)} />
        {hasLibrary ? (
          <Source icon="Camera" tx="TopicDetail.takePhoto" onPress={choose(takePicture)} />
        ) : null}
      </View>
      {hasLibrary ? <PhotoLibrary onClose={onClose} /> : null}
    </>
  );
};

export default AttachmentPicker;

type SourceProps = { icon: IconName; tx: TextKey; onPress: () => void };

/**
 * With `flex: 1` the sources share the bar equally, whether there are two or three.
 */
const Source = ({ icon, tx, onPress }: SourceProps) => (
  <Touchable onPress={onPress} style={styles.source}>
    <View style={[styles.disc, { backgroundColor: colors.blue_alice }]}>
      <Icon name={icon} pathFill={colors.accent_blue} />
    </View>
    <TranslatedText tx={tx} style={chatTexts.text} />
  </Touchable>
);

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', paddingBottom: 12, paddingHorizontal: 8 },
  source: { alignItems: 'center', flex: 1, gap: 6, paddingVertical: 8 },
  disc: {
    alignItems: 'center',
    borderRadius: 26,
    height: 52,
    justifyContent: 'center',
    width: 52,
  },
});
