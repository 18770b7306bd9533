import { Image, Pressable, StyleSheet } from 'react-native';
import { BottomSheet } from '../../../../Components/dialogs/BottomSheet';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';

type Props = { visible: boolean; onClose: () => void; onEdit: () => void };

/** What the doctor can do with his own topic or comment. */
export const TopicEditOptionModal = ({ visible, onClose, onEdit }: Props) => {
  const t = useText();
  return (
    <BottomSheet visible={visible} onClose={onClose} label={t('Topic.options')}>
      <Pressable
        role="button"
        onPress={() => {
          onClose();
          onEdit();
        }}
        style={({ pressed }) => [styles.row, pressed && styles.pressed]}
      >
        <Image source={Images.EDIT} resizeMode="contain" style={styles.icon} />
        <TranslatedText tx="TopicDetail.TopicEditOptionModal.editTopic" style={textStyles.link} />
      </Pressable>
    </BottomSheet>
  );
};

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 12,
    minHeight: 56,
    paddingHorizontal: 20,
  },
  pressed: { opacity: 0.6 },
  icon: { height: 24, width: 24 },
});
