import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Modal } from '../../../Components/dialogs/Modal';
import { RadioChoice } from '../../../Components/forms/RadioChoice';
import { FontPicker } from '../../../Image/FontPicker';
import { useText } from '../../../i18n/useText';
import { Colors } from '../../../utils/colors';
import { normalize } from '../../../utils/normalize';
import { windowWidth } from '../../../utils/window';

type Item = { id: number; text: string };
type Props = {
  IsShowModal: boolean;
  _onClose: () => void;
  Title: string;
  ListItems: Item[];
  onSelect: (item: Item) => void;
  SelectedItem?: Item;
};

/** One choice out of a few. */
export const FadeChoiceModal = ({
  IsShowModal,
  _onClose,
  Title,
  ListItems,
  onSelect,
  SelectedItem,
}: Props) => {
  const t = useText();
  return (
    <Modal transparent animationType="fade" visible={IsShowModal} onRequestClose={_onClose}>
      <View style={styles.screen}>
        <Pressable
          role="button"
          aria-label={t('common.close')}
          onPress={_onClose}
          style={styles.backdrop}
        />
        <View role="radiogroup" aria-label={Title} style={styles.box}>
          <Text role="heading" style={styles.title}>
            {Title}
          </Text>
          {ListItems.map((item) => (
            <RadioChoice
              key={item.id}
              text={item.text}
              isChosen={item === SelectedItem}
              onChoose={() => onSelect(item)}
            />
          ))}
        </View>
      </View>
    </Modal>
  );
};

const styles = StyleSheet.create({
  screen: { alignItems: 'center', flex: 1, justifyContent: 'center' },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: Colors.backdrop },
  box: { backgroundColor: Colors.white, borderRadius: 14, padding: 20, width: windowWidth * 0.75 },
  title: {
    fontFamily: FontPicker.Inter.bold,
    fontSize: normalize(16),
    marginBottom: 8,
    textAlign: 'center',
  },
});
