import { Image, type ImageSourcePropType, Pressable, StyleSheet, Text } from 'react-native';
import { BottomSheet } from '../../../../Components/dialogs/BottomSheet';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';

type Props = {
  visible: boolean;
  onClose: () => void;
  /** Absent where it can't be done */
  onCopy?: () => void;
  onRemove?: () => void;
};

type RowProps = { icon: ImageSourcePropType; text: string; onPress: () => void };

const Row = ({ icon, text, onPress }: RowProps) => (
  <Pressable role="button" onPress={onPress} style={styles.row}>
    <Image source={icon} resizeMode="contain" style={styles.icon} />
    <Text style={textStyles.reading}>{text}</Text>
  </Pressable>
);

/** What can be done with a message */
export const OptionMessage = ({ visible, onClose, onCopy, onRemove }: Props) => {
  const t = useText();
  return (
    <BottomSheet visible={visible} onClose={onClose} label={t('Channel.messageOptions')}>
      {onCopy ? <Row icon={Images.COPY} text="Sao chép tin nhắn" onPress={onCopy} /> : null}
      {onRemove ? <Row icon={Images.DELETE_CIRCLE} text="Xoá tin nhắn" onPress={onRemove} /> : null}
    </BottomSheet>
  );
};

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 12,
    minHeight: 50,
    paddingHorizontal: 20,
  },
  icon: { height: 28, width: 28 },
});
