/*
 * Shows a cross that takes one upload out of the composer. The upload comes in as a prop and the
 * composer from the message input's context; a press hands the upload's id to
 * composer.uploads.remove.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { useText } from '../../i18n/useText';
import { colors } from '../base/theme';
import type { FileUpload, ImageUpload } from '../composer/uploadRecords';
import { Icon } from '../icons/Icon';
import { useMessageInputContext } from './MessageInputContext';

/** In the upper right corner of a preview. It ends an upload that is under way, too. */
export const RemoveUploadButton = ({ upload }: { upload: ImageUpload | FileUpload }) => {
  const t = useText();
  const { composer } = useMessageInputContext();
  return (
    <Pressable
      role="button"
      aria-label={`${t('common.delete')}: ${upload.file.name}`}
      onPress={() => composer.uploads.remove(upload.id)}
      style={styles.reach}
    >
      <View style={[styles.disc, { backgroundColor: colors.overlay }]}>
        <Icon name="Close" width={16} height={16} pathFill={colors.white} />
      </View>
    </Pressable>
  );
};

/**
 * The touch area is 44 by 44, larger than the disc of 24. With a padding of 8 and alignment to the
 * right end, the disc keeps 8 from the top and right edges, while touches beside it still count.
 */
const styles = StyleSheet.create({
  reach: {
    alignItems: 'flex-end',
    height: 44,
    padding: 8,
    position: 'absolute',
    right: 0,
    top: 0,
    width: 44,
  },
  disc: {
    alignItems: 'center',
    borderRadius: 12,
    height: 24,
    justifyContent: 'center',
    width: 24,
  },
});
