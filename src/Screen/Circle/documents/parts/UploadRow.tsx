/*
 * Draws one upload as a name with a progress bar, or with a failure text and a retry button once
 * it has failed. It holds no state: everything comes from the Upload record, and both buttons only
 * call back to the parent.
 */
import { StyleSheet, View } from 'react-native';
import { IconButton } from '../../../../Components/buttons/IconButton';
import { TextButton } from '../../../../Components/buttons/TextButton';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { Colors } from '../../../../utils/colors';
import type { Upload } from '../useDocumentUploads';

type Props = { upload: Upload; onRetry: () => void; onCancel: () => void };

/** A file on its way into the folder, or one that hasn't arrived. */
export const UploadRow = ({ upload, onRetry, onCancel }: Props) => {
  const t = useText();
  // The key is there once the bytes are in the object store. With a key and no failure, the file
  // is just being added to the circle, and the row then has no cancel button: cancelling would
  // look for a file that may not be listed yet. After a failure cancelling is offered again, key
  // or not.
  const { file, progress, hasFailed, key } = upload;
  // Progress runs from 0 to 1, so 0.426 becomes 43, used for both the accessible value and the
  // width of the bar.
  const percent = Math.round(progress * 100);
  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        <TranslatedText text={file.name} numberOfLines={1} style={textStyles.text} />
        {hasFailed ? (
          <TranslatedText tx="utils.uploadFileFail" style={styles.failure} />
        ) : (
          <View
            role="progressbar"
            aria-label={file.name}
            aria-valuenow={percent}
            style={styles.track}
          >
            <View style={[styles.done, { width: `${percent}%` }]} />
          </View>
        )}
      </View>
      {hasFailed ? (
        <TextButton
          tx="Channel.retry"
          label={`${t('Channel.retry')}: ${file.name}`}
          onPress={onRetry}
        />
      ) : null}
      {hasFailed || !key ? (
        <IconButton
          icon={Images.CLOSE_BLACK}
          label={`${t('common.cancel')}: ${file.name}`}
          onPress={onCancel}
          size={20}
          style={styles.button}
        />
      ) : null}
    </View>
  );
};

/**
 * The filled part has no round corners of its own; the track clips it by hiding what overflows.
 */
const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    backgroundColor: Colors.primary_50,
    flexDirection: 'row',
    gap: 12,
    minHeight: 64,
    paddingLeft: 16,
    paddingRight: 8,
  },
  texts: { flex: 1, gap: 8, paddingVertical: 12 },
  failure: { ...textStyles.quiet, color: Colors.error },
  track: { backgroundColor: Colors.white, borderRadius: 3, height: 6, overflow: 'hidden' },
  done: { backgroundColor: Colors.blue_primary, height: 6 },
  button: { height: 44, width: 44 },
});
