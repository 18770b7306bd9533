/*
 * Draws a short text on a coloured, rounded ground, and picks text and colours for a paid or
 * unpaid order.
 */
import { StyleSheet, Text } from 'react-native';
import { textStyles } from '../../../../Components/texts/textStyles';
import { useText } from '../../../../i18n/useText';
import { Colors } from '../../../../utils/colors';
import { FontPicker } from '../../../../utils/FontPicker';

type Props = { text: string; ground: string; color?: string };

/**
 * The inline colours come after the shared style, so they win over a colour that the caption style
 * may bring.
 */
export const Chip = ({ text, ground, color = Colors.white }: Props) => (
  <Text style={[styles.chip, { backgroundColor: ground, color }]}>{text}</Text>
);

export const PaidChip = ({ isPaid }: { isPaid: boolean }) => {
  const t = useText();
  return isPaid ? (
    <Chip text={t('Market.order.paid')} ground={Colors.green_110} color={Colors.green_625} />
  ) : (
    <Chip text={t('Market.order.unpaid')} ground={Colors.orange_140} color={Colors.orange_655} />
  );
};

/**
 * Flex-start keeps the ground as wide as its text instead of stretching it over the column, and
 * the hidden overflow clips it to the round corners.
 */
const styles = StyleSheet.create({
  chip: {
    ...textStyles.caption,
    fontFamily: FontPicker.Inter.semiBold,
    alignSelf: 'flex-start',
    borderRadius: 8,
    overflow: 'hidden',
    paddingHorizontal: 10,
    paddingVertical: 4,
  },
});
