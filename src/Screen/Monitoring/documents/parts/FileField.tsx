import {
  ActivityIndicator,
  Image,
  type ImageSourcePropType,
  Pressable,
  StyleSheet,
  View,
} from 'react-native';
import { IconButton } from '../../../../Components/buttons/IconButton';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { FontPicker } from '../../../../Image/FontPicker';
import { Images } from '../../../../Image/Images';
import type { TextKey } from '../../../../i18n/textKey';
import { useText } from '../../../../i18n/useText';
import { Colors } from '../../../../utils/colors';
import { normalize } from '../../../../utils/normalize';
import type { ChosenFile } from '../useChosenFile';

type Props = {
  file?: ChosenFile;
  choosePhoto: () => void;
  chooseDocument: () => void;
  removeFile: () => void;
};

/** The file of an upload, or the ways to choose one. */
export const FileField = ({ file, choosePhoto, chooseDocument, removeFile }: Props) => {
  const t = useText();
  if (file)
    return (
      <View style={[styles.box, styles.file]}>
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
      <TranslatedText tx="Medicine.SelectModal.uploadImage" style={styles.hint} />
      <View style={styles.choices}>
        <Choice icon={Images.GALLERY} tx="components.image" onPress={choosePhoto} />
        <Choice icon={Images.DOCUMENT_TEXT} tx="components.document" onPress={chooseDocument} />
      </View>
    </View>
  );
};

type ChoiceProps = { icon: ImageSourcePropType; tx: TextKey; onPress: () => void };

const Choice = ({ icon, tx, onPress }: ChoiceProps) => (
  <Pressable
    role="button"
    onPress={onPress}
    style={({ pressed }) => [styles.box, styles.choice, pressed && styles.pressed]}
  >
    <Image source={icon} resizeMode="contain" style={styles.icon} />
    <TranslatedText tx={tx} style={styles.label} />
  </Pressable>
);

const styles = StyleSheet.create({
  field: { gap: 8 },
  hint: { color: Colors.gray_600, fontFamily: FontPicker.Inter.medium, fontSize: normalize(14) },
  choices: { flexDirection: 'row', gap: 12 },
  box: { borderColor: Colors.gray_300, borderRadius: 16, borderWidth: 1 },
  choice: {
    alignItems: 'center',
    borderColor: Colors.blue_5,
    borderStyle: 'dashed',
    flex: 1,
    gap: 8,
    padding: 16,
  },
  pressed: { backgroundColor: Colors.primary_50 },
  icon: { height: 24, width: 24 },
  label: { color: Colors.blue_5, fontFamily: FontPicker.bold, fontSize: normalize(14) },
  file: { alignItems: 'center', flexDirection: 'row', gap: 12, padding: 8 },
  preview: { backgroundColor: Colors.primary_50, borderRadius: 12, height: 60, width: 60 },
  name: {
    color: Colors.neutral_90,
    flex: 1,
    fontFamily: FontPicker.normal,
    fontSize: normalize(15),
  },
  remove: { height: 44, width: 44 },
});
