/*
 * Shows a search term as a row that hands the term back when it is pressed. Whether onDelete is
 * given decides the whole look: with it the row has a clock and a delete button, without it just
 * an arrow. The row keeps no state, so a deleted term vanishes when the parent drops it from its
 * list.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { IconButton } from '../../../Components/buttons/IconButton';
import { Touchable } from '../../../Components/buttons/Touchable';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { Colors } from '../../../utils/colors';

type Props = {
  term: string;
  onPick: (term: string) => void;
  /** Given for a term that was searched for before */
  onDelete?: (term: string) => void;
};

/**
 * The delete button stands beside the Touchable and not inside it, so deleting doesn't pick the
 * term as well. Its label carries the term, which tells the buttons of several rows apart for a
 * screen reader.
 */
export const TermRow = ({ term, onPick, onDelete }: Props) => {
  const t = useText();
  return (
    <View style={styles.row}>
      <Touchable onPress={() => onPick(term)} style={styles.term}>
        <Text numberOfLines={2} style={styles.text}>
          {term}
        </Text>
        <Image
          source={onDelete ? Images.CLOCK : Images.ARROW_RIGHT}
          resizeMode="contain"
          style={styles.icon}
        />
      </Touchable>
      {onDelete ? (
        <IconButton
          icon={Images.DELETE_CIRCLE}
          label={`${t('common.delete')}: ${term}`}
          size={20}
          onPress={() => onDelete(term)}
        />
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    borderBottomColor: Colors.gray_300,
    borderBottomWidth: 1,
    flexDirection: 'row',
    gap: 8,
  },
  term: { alignItems: 'center', flex: 1, flexDirection: 'row', gap: 12, minHeight: 52 },
  text: { ...textStyles.reading, flex: 1 },
  icon: { height: 20, width: 20 },
});
