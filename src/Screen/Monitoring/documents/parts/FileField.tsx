/*
 * Draws one of three states. With no file it offers two buttons, for a photo or a document; with a
 * file that has no `part` yet it shows a spinner; with a finished file it shows a button to remove
 * it. It holds no state: the file and the three actions come from useChosenFile through the upload
 * sheet.
 */
import { ActivityIndicator, Image, StyleSheet, View } from 'react-native';
import { DashedButton } from '../../../../Components/buttons/DashedButton';
import { IconButton } from '../../../../Components/buttons/IconButton';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import type { TextKey } from '../../../../i18n/textKey';
import { useText } from '../../../../i18n/useText';
import { Colors } from '../../../../utils/colors';
import type { ChosenFile } from '../useChosenFile';

type Props = {
  tx: TextKey;
  /**
   * Absent means nothing is chosen yet. Present without a `part` means a photo that cannot be
   * uploaded yet.
   */
  file?: ChosenFile;
  choosePhoto: () => void;
  chooseDocument: () => void;
  /**
   * Offered only once the part is there. A photo removed earlier would come back as soon as the
   * picker delivered its finished version.
   */
  removeFile: () => void;
};

/** The file of an upload, or the ways to choose one. */
export const FileField = ({ tx, file, choosePhoto, chooseDocument, removeFile }: Props) => {
  // Called before the branch because hooks must run in the same order whether or not there is a
  // file.
  const t = useText();
  // A file without a `preview`, such as a PDF, shows the document icon at its own size; a photo
  // fills the square and is cropped. The remove button's label includes the file name, so a screen
  // reader says what would be deleted.
  if (file)
    return (
      <View style={styles.file}>
        <Image
          source={file.preview ? { uri: file.preview } : Images.DOCUMENT_TEXT}
          resizeMode={file.preview ? 'cover' : 'center'}
          style={styles.preview}
        />
        <TranslatedText text={file.name} numberOfLines={2} style={styles.name} />
        {file.part ? (
          <IconButton
            icon={Images.TRASH_CAN}
            label={`${t('common.delete')}: ${file.name}`}
            onPress={removeFile}
            style={styles.remove}
          />
        ) : (
          <ActivityIndicator color={Colors.blue_primary} style={styles.remove} />
        )}
      </View>
    );

  return (
    <View style={styles.field}>
      <TranslatedText tx={tx} style={textStyles.strong} />
      <View style={styles.choices}>
        <DashedButton
          icon={Images.GALLERY}
          tx="components.image"
          onPress={choosePhoto}
          style={styles.choice}
        />
        <DashedButton
          icon={Images.DOCUMENT_TEXT}
          tx="components.document"
          onPress={chooseDocument}
          style={styles.choice}
        />
      </View>
    </View>
  );
};

/**
 * `remove` gives the spinner and the button the same size, so the name does not shift when one
 * replaces the other. `flex: 1` on `name` lets long names wrap instead of pushing the button out,
 * and on `choice` it makes the two buttons equally wide.
 */
const styles = StyleSheet.create({
  field: { gap: 8 },
  choices: { flexDirection: 'row', gap: 12 },
  choice: { flex: 1 },
  file: {
    alignItems: 'center',
    borderColor: Colors.gray_300,
    borderRadius: 16,
    borderWidth: 1,
    flexDirection: 'row',
    gap: 12,
    padding: 8,
  },
  preview: { backgroundColor: Colors.primary_50, borderRadius: 12, height: 60, width: 60 },
  name: { ...textStyles.text, flex: 1 },
  remove: { height: 44, width: 44 },
});
