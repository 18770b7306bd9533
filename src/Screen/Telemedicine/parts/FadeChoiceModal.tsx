/*
 * Shows a titled dialog with one radio choice for each item, in the order given. It holds no
 * state: the caller decides on visibility and selection, and a tap only hands the item to
 * onSelect.
 */
import { StyleSheet, Text } from 'react-native';
import { DialogBox } from '../../../Components/dialogs/DialogBox';
import { RadioChoice } from '../../../Components/forms/RadioChoice';
import { textStyles } from '../../../Components/texts/textStyles';

/**
 * `id` serves as the React key, so it must be unique within the list.
 */
type Item = { id: number; text: string };
type Props = {
  IsShowModal: boolean;
  _onClose: () => void;
  Title: string;
  ListItems: Item[];
  onSelect: (item: Item) => void;
  /**
   * Compared by reference: an equal copy of an item would leave its choice unmarked.
   */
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
}: Props) => (
  <DialogBox visible={IsShowModal} onClose={_onClose} label={Title} role="radiogroup">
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
  </DialogBox>
);

const styles = StyleSheet.create({
  title: { ...textStyles.heading, marginBottom: 8, textAlign: 'center' },
});
