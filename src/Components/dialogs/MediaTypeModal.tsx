import { Image, type ImageSourcePropType, Pressable, StyleSheet } from 'react-native';
import { Images } from '../../Image/Images';
import type { TextKey } from '../../i18n/textKey';
import { useText } from '../../i18n/useText';
import {
  pickDocumentAttachment,
  pickPhotoAttachments,
  type SetAttachments,
} from '../../utils/files/pickAttachments';
import { TranslatedText } from '../texts/TranslatedText';
import { textStyles } from '../texts/textStyles';
import { DialogBox } from './DialogBox';

type Props = { visible: boolean; onClose: () => void; setMedia: SetAttachments };

/** Asks what to attach, a document or photos, and adds what the doctor then picks. */
export const MediaTypeModal = ({ visible, onClose, setMedia }: Props) => {
  const t = useText();
  return (
    <DialogBox visible={visible} onClose={onClose} label={t('Channel.attach')} style={styles.box}>
      <Choice
        icon={Images.DOCUMENT_TEXT}
        tx="components.document"
        onPress={() => pickDocumentAttachment(setMedia, onClose)}
      />
      <Choice
        icon={Images.GALLERY}
        tx="components.image"
        onPress={() => pickPhotoAttachments(setMedia, onClose)}
      />
    </DialogBox>
  );
};

type ChoiceProps = { icon: ImageSourcePropType; tx: TextKey; onPress: () => void };

const Choice = ({ icon, tx, onPress }: ChoiceProps) => (
  <Pressable
    role="button"
    onPress={onPress}
    style={({ pressed }) => [styles.row, pressed && styles.pressed]}
  >
    <Image source={icon} resizeMode="contain" style={styles.icon} />
    <TranslatedText tx={tx} style={styles.label} />
  </Pressable>
);

const styles = StyleSheet.create({
  box: { padding: 8 },
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 12,
    minHeight: 56,
    paddingHorizontal: 16,
  },
  pressed: { opacity: 0.6 },
  icon: { height: 24, width: 24 },
  label: { ...textStyles.strong, color: '#2A4BA7' },
});
