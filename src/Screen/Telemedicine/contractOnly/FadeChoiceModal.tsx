/*
 * Shows a titled dialog with one radio button for each item and reports the item that was pressed.
 * It keeps no state: the parent decides what is chosen and when the dialog closes.
 */
import { StyleSheet, Text } from 'react-native';
import { DialogBox } from '../../../Components/dialogs/DialogBox';
import { RadioChoice } from '../../../Components/forms/RadioChoice';
import { textStyles } from '../../../Components/texts/textStyles';

/**
 * The `id` serves as the React key, so it must be unique within the list.
 */
type Item = { id: number; text: string };
type Props = {
  visible: boolean;
  onClose: () => void;
  title: string;
  items: Item[];
  /**
   * Compared by identity, so it must be the very object from `items`; a copy with the same id
   * isn't marked. When it is left out, no item is.
   */
  chosen?: Item;
  /**
   * Doesn't close the dialog; a parent that wants this has to do so itself.
   */
  onChoose: (item: Item) => void;
};

/** One choice out of a few. */
export const FadeChoiceModal = ({ visible, onClose, title, items, chosen, onChoose }: Props) => (
  <DialogBox visible={visible} onClose={onClose} label={title} role="radiogroup">
    <Text role="heading" style={styles.title}>
      {title}
    </Text>
    {items.map((item) => (
      <RadioChoice
        key={item.id}
        text={item.text}
        isChosen={item === chosen}
        onChoose={() => onChoose(item)}
      />
    ))}
  </DialogBox>
);

const styles = StyleSheet.create({
  title: { ...textStyles.heading, marginBottom: 8, textAlign: 'center' },
});
