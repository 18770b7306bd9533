/*
 * Draws one address as a card that can be pressed: name, phone, the address on one line and a
 * badge if it is the default. It holds no state, and the same card serves the list for editing and
 * the one for choosing.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import type { EcomAddress } from '../../../../api/records/market';
import { Touchable } from '../../../../Components/buttons/Touchable';
import { textStyles } from '../../../../Components/texts/textStyles';
import { whiteTexts } from '../../../../Components/texts/whiteTexts';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { Colors } from '../../../../utils/colors';
import { addressText, DEFAULT } from '../records';

type Props = {
  address: EcomAddress;
  /** Left out where the addresses are edited, not chosen */
  isSelected?: boolean;
  onPress: () => void;
};

/**
 * The property isSelected has three meanings: undefined makes a plain button, false an unchecked
 * radio and true a checked one with a tinted ground and a check mark. Passing false where
 * addresses are edited would announce a radio button.
 */
export const AddressCard = ({ address, isSelected, onPress }: Props) => {
  const t = useText();
  return (
    <Touchable
      role={isSelected === undefined ? 'button' : 'radio'}
      aria-checked={isSelected}
      onPress={onPress}
      style={[styles.card, isSelected && styles.selected]}
    >
      <View style={styles.head}>
        <Text style={styles.name}>{address.name}</Text>
        {isSelected ? <Image source={Images.CHECKED} style={styles.check} /> : null}
      </View>
      <Text style={textStyles.text}>{address.phone}</Text>
      <Text style={textStyles.text}>{addressText(address.address, address.city)}</Text>
      {address.default === DEFAULT ? (
        <Text style={styles.badge}>{t('Market.address.default')}</Text>
      ) : null}
    </Touchable>
  );
};

/**
 * The head is at least 24 high, the height of the check mark, so that marking a card doesn't make
 * a lower head grow. The name takes the remaining width and pushes the mark to the right edge.
 */
const styles = StyleSheet.create({
  card: { backgroundColor: Colors.white, borderRadius: 12, gap: 4, marginTop: 12, padding: 16 },
  selected: { backgroundColor: Colors.blue_215 },
  head: { alignItems: 'center', flexDirection: 'row', gap: 12, minHeight: 24 },
  name: { ...textStyles.heading, flex: 1 },
  check: { height: 24, width: 24 },
  badge: {
    ...whiteTexts.caption,
    alignSelf: 'flex-start',
    backgroundColor: Colors.blue_5,
    borderRadius: 6,
    marginTop: 4,
    overflow: 'hidden',
    paddingHorizontal: 8,
    paddingVertical: 4,
  },
});
