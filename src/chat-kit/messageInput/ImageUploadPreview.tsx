/*
 * Shows the uploads of kind `image` from the composer's store as a strip that scrolls sideways.
 * Each picture is wrapped in its upload progress and has a button to remove it; one that is
 * refused also gets a warning across its lower edge. The file and its state come from the upload
 * record, and nothing is kept here.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useShallow } from 'zustand/shallow';
import { Photo } from '../../Components/pictures/Photo';
import { whiteTexts } from '../../Components/texts/whiteTexts';
import { colors } from '../base/theme';
import type { ImageUpload } from '../composer/uploadRecords';
import { Icon } from '../icons/Icon';
import { kitText } from '../texts/kitText';
import { useComposerState } from './MessageInputContext';
import { RemoveUploadButton } from './RemoveUploadButton';
import { UploadProgressIndicator } from './UploadProgressIndicator';
import { useNewestInSight } from './useNewestInSight';

/** The pictures of the message, side by side */
export const ImageUploadPreview = () => {
  // Text and uploads live in the same store. The shallow comparison keeps typing from redrawing
  // the strip, as long as the same uploads stand in the same order.
  const images = useComposerState(
    useShallow(({ uploads }) => uploads.filter((upload) => upload.kind === 'image')),
  );
  const newest = useNewestInSight();
  // Returning nothing also drops the padding of the strip, which would otherwise leave a gap above
  // the text.
  if (images.length === 0) return null;
  return (
    <ScrollView
      {...newest}
      horizontal
      keyboardShouldPersistTaps="handled"
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.row}
    >
      {images.map((upload) => (
        <Picture key={upload.id} upload={upload} />
      ))}
    </ScrollView>
  );
};

/**
 * Badge and button come after the picture, so they are painted over it. The refused picture itself
 * stays visible, so that the doctor knows which one to take out.
 */
const Picture = ({ upload }: { upload: ImageUpload }) => (
  <View>
    <UploadProgressIndicator upload={upload} style={styles.picture}>
      <Photo source={upload.file.uri} alt={upload.file.name} style={styles.picture} />
    </UploadProgressIndicator>
    {upload.state === 'NOT_SUPPORTED' ? (
      <View role="alert" style={[styles.badge, { backgroundColor: colors.overlay }]}>
        <Icon name="Warning" width={16} height={16} pathFill={colors.accent_red} />
        <Text style={whiteTexts.caption}>{kitText('Not supported')}</Text>
      </View>
    ) : null}
    <RemoveUploadButton upload={upload} />
  </View>
);

/**
 * A picture of 100 with a padding of 8 on both sides makes a strip 116 high. The badge keeps 3
 * from the left and right edges, which leaves it 94 wide.
 */
const styles = StyleSheet.create({
  row: { gap: 8, padding: 8 },
  picture: { borderRadius: 10, height: 100, width: 100 },
  badge: {
    alignItems: 'center',
    borderRadius: 20,
    bottom: 8,
    flexDirection: 'row',
    gap: 4,
    left: 3,
    padding: 3,
    position: 'absolute',
    right: 3,
  },
});
