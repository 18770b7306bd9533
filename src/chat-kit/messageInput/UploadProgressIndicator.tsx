/*
 * Wraps a preview and covers it according to the state of its upload. During the upload the cover
 * tells the percentage; after a failure it is a button that hands the same record to
 * composer.uploads.upload again. In other states the preview stands uncovered.
 */
import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { whiteTexts } from '../../Components/texts/whiteTexts';
import { useText } from '../../i18n/useText';
import { colors } from '../base/theme';
import type { FileUpload, ImageUpload } from '../composer/uploadRecords';
import { Icon } from '../icons/Icon';
import { useMessageInputContext } from './MessageInputContext';

type Props = {
  /**
   * The record itself, not its id, since a retry passes it on whole.
   */
  upload: ImageUpload | FileUpload;
  children: ReactNode;
  /**
   * Applied after the own style, so it can override that, even the clipping.
   */
  style?: StyleProp<ViewStyle>;
};

/** Lays over a preview how far its upload is, or a button to try it again. */
export const UploadProgressIndicator = ({ upload, children, style }: Props) => {
  const t = useText();
  const { composer } = useMessageInputContext();
  const { state, progress, file } = upload;
  // Progress is a share of 1: 0.256 becomes 26. Screen readers and the visible text get the same
  // rounded number.
  const percent = Math.round(progress * 100);
  // Shared by both covers, which fill the preview and exclude each other, as the state has one
  // value at a time.
  const cover = [styles.cover, { backgroundColor: colors.overlay }];
  return (
    <View style={[styles.preview, style]}>
      {children}
      {state === 'UPLOADING' ? (
        <View role="progressbar" aria-label={file.name} aria-valuenow={percent} style={cover}>
          <Text style={whiteTexts.strong}>{percent} %</Text>
        </View>
      ) : null}
      {state === 'UPLOAD_FAILED' ? (
        <Pressable
          role="button"
          aria-label={`${t('Channel.retry')}: ${file.name}`}
          onPress={() => composer.uploads.upload(upload)}
          style={cover}
        >
          <Icon name="Refresh" pathFill={colors.white_smoke} />
        </Pressable>
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({
  preview: { overflow: 'hidden' },
  cover: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
