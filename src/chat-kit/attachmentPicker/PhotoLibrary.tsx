/*
 * Shows the phone's photos in a grid that loads further pages as the doctor scrolls, and keeps the
 * ticks in step with the message. The pages come from `usePhotoLibrary`, the ticks from the
 * composer's uploads, so there is no second list of chosen photos that could differ. A touch
 * changes the composer, its new state draws the grid again, and the tick follows. If the photos
 * can't be read, a way to the settings takes the grid's place.
 */
import { FlatList, Linking, StyleSheet, Text, View } from 'react-native';
import { TextButton } from '../../Components/buttons/TextButton';
import { windowHeight } from '../../utils/window';
import { useChatContext } from '../base/ChatContext';
import { chatTexts } from '../base/chatTexts';
import type { LibraryAsset } from '../base/nativeHandlers';
import { colors } from '../base/theme';
import { takeFromLibrary } from '../composer/pickUploads';
import { Icon } from '../icons/Icon';
import { useComposerState, useMessageInputContext } from '../messageInput/MessageInputContext';
import { kitText } from '../texts/kitText';
import { LibraryTile } from './LibraryTile';
import { usePhotoLibrary } from './usePhotoLibrary';

/**
 * The width of a tile is worked out from it as well: with 3, each takes a third of the row.
 */
const COLUMNS = 3;

/**
 * Choosing a photo doesn't call `onClose`, so several can be chosen in a row. It is called on the
 * way to the settings.
 */
type Props = { onClose: () => void };

/** The phone's latest photos and films. A touch adds one to the message, or takes it out again. */
export const PhotoLibrary = ({ onClose }: Props) => {
  const { appSettings } = useChatContext();
  const { composer } = useMessageInputContext();
  const uploads = useComposerState((state) => state.uploads);
  const { assets, hasFailed, iOSLimited, loadMore, chooseShown } = usePhotoLibrary();
  // This must stay below the hooks, since React needs the same hooks in the same order each time.
  if (hasFailed) return <AttachmentPickerError onClose={onClose} />;

  // An asset and its upload have only the address in common. If an upload's `file.uri` changed,
  // its tile would lose the tick, and another touch would add the photo twice.
  const uploadOf = ({ uri }: LibraryAsset) => uploads.find(({ file }) => file.uri === uri);
  const toggle = (asset: LibraryAsset) => {
    const chosen = uploadOf(asset);
    if (chosen) composer.uploads.remove(chosen.id);
    else takeFromLibrary(asset, composer, appSettings);
  };
  // `extraData` passes the uploads on to the list, so that a new choice redraws the tiles although
  // `assets` is the same. The address serves as the key and has to be unique among the assets.
  return (
    <>
      {iOSLimited ? (
        <TextButton
          text={kitText('Select More Photos')}
          color={colors.accent_blue}
          onPress={chooseShown}
          style={styles.button}
        />
      ) : null}
      <FlatList
        data={assets}
        extraData={uploads}
        numColumns={COLUMNS}
        keyExtractor={({ uri }) => uri}
        onEndReached={loadMore}
        renderItem={({ item }) => (
          <LibraryTile
            asset={item}
            isSelected={!!uploadOf(item)}
            width={`${100 / COLUMNS}%`}
            onPress={() => toggle(item)}
          />
        )}
        testID="library"
        style={styles.grid}
      />
    </>
  );
};

/** Without the doctor's leave there is nothing to show, but a way to the phone's settings. */
const AttachmentPickerError = ({ onClose }: Props) => (
  <View style={styles.error}>
    <Icon name="Picture" width={96} height={96} pathFill={colors.grey_gainsboro} />
    <Text style={styles.text}>
      {kitText('Please enable access to your photos and videos so you can share them.')}
    </Text>
    <TextButton
      text={kitText('Allow access to your Gallery')}
      color={colors.accent_blue}
      onPress={() => {
        // Opened again, it shows what he has allowed meanwhile.
        onClose();
        // If the settings can't be opened, the failure ends here without a message.
        Linking.openSettings().catch(() => {});
      }}
    />
  </View>
);

/**
 * The grid takes 45% of the window, 360 of 800 for example, and `flexShrink` lets it become
 * smaller where the sheet has less room.
 */
const styles = StyleSheet.create({
  grid: { flexShrink: 1, height: windowHeight * 0.45 },
  error: { alignItems: 'center', padding: 24 },
  text: { ...chatTexts.quiet, marginTop: 16, textAlign: 'center' },
  button: { alignItems: 'center' },
});
