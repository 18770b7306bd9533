/*
 * Shows name, phone and postal address of a receiver as three lines of text. It returns a
 * fragment, so the parent decides on the layout around them.
 */
import { StyleSheet, Text } from 'react-native';
import { FontPicker } from '../../../../Image/FontPicker';
import { Colors } from '../../../../utils/colors';
import { normalize } from '../../../../utils/normalize';
import { postalLine } from '../records';

/**
 * All parts may be missing, for instance while an order is loading. The line then stays empty, and
 * postalLine has to cope with a missing street or city.
 */
type Props = { name?: string; phone?: string; street?: string; city?: string };

/** Who gets an order, and where */
export const Receiver = ({ name, phone, street, city }: Props) => (
  <>
    <Text style={styles.name}>{name}</Text>
    <Text style={styles.text}>{phone}</Text>
    <Text style={styles.text}>{postalLine(street, city)}</Text>
  </>
);

const styles = StyleSheet.create({
  name: { color: Colors.neutral_90, fontFamily: FontPicker.bold, fontSize: normalize(15) },
  text: {
    color: Colors.gray_700,
    fontFamily: FontPicker.normal,
    fontSize: normalize(14),
    lineHeight: normalize(21),
  },
});
