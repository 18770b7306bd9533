import { ActivityIndicator, Image, Pressable, StyleSheet, TextInput, View } from 'react-native';
import { BottomSheet } from '../../../Components/dialogs/BottomSheet';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { FontPicker } from '../../../Image/FontPicker';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { Colors, getColor } from '../../../utils/colors';
import { normalize } from '../../../utils/normalize';

type Props = {
  visible: boolean;
  onClose: () => void;
  content: string;
  setContent: (content: string) => void;
  onSent: () => void;
  isLoadingCommenting: boolean;
};

const HINT = 'Nhập nội dung';

/** Where a comment is written. */
export const AddCommentModal = ({
  visible,
  onClose,
  content,
  setContent,
  onSent,
  isLoadingCommenting,
}: Props) => {
  const t = useText();
  return (
    <BottomSheet
      visible={visible}
      onClose={onClose}
      label={t('TopicDetail.AddAnswerModal.postComment')}
      style={styles.sheet}
    >
      <TextInput
        autoFocus
        multiline
        aria-label={HINT}
        placeholder={HINT}
        placeholderTextColor={getColor('blur-gray')}
        value={content}
        onChangeText={setContent}
        editable={!isLoadingCommenting}
        style={styles.input}
      />
      <Pressable
        role="button"
        aria-busy={isLoadingCommenting}
        disabled={!content || isLoadingCommenting}
        onPress={onSent}
        style={[styles.button, !content && styles.disabled]}
      >
        <TranslatedText tx="TopicDetail.AddAnswerModal.postComment" style={styles.label} />
        <Image source={Images.SEND_WHITE} style={styles.icon} />
        {isLoadingCommenting ? (
          <View style={styles.busy}>
            <ActivityIndicator color={Colors.white} />
          </View>
        ) : null}
      </Pressable>
    </BottomSheet>
  );
};

const styles = StyleSheet.create({
  sheet: { gap: 12, paddingHorizontal: 16 },
  input: {
    borderColor: Colors.gray_300,
    borderRadius: 12,
    borderWidth: 1,
    color: Colors.neutral_90,
    fontFamily: FontPicker.normal,
    fontSize: normalize(16),
    maxHeight: 150,
    minHeight: 75,
    padding: 12,
    textAlignVertical: 'top',
  },
  button: {
    alignItems: 'center',
    alignSelf: 'flex-end',
    backgroundColor: getColor('main-color'),
    borderRadius: 10,
    flexDirection: 'row',
    gap: 8,
    minHeight: 44,
    overflow: 'hidden',
    paddingHorizontal: 20,
  },
  disabled: { backgroundColor: '#aeb3bf' },
  label: { color: Colors.white, fontFamily: FontPicker.bold, fontSize: normalize(15) },
  icon: { height: 20, width: 20 },
  busy: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    backgroundColor: getColor('main-color'),
    justifyContent: 'center',
  },
});
