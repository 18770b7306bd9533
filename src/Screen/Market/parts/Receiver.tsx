/*
 * Shows name, phone and address as three lines in a fragment, so the parent's layout decides the
 * spacing between them.
 */
import { Text } from 'react-native';
import { textStyles } from '../../../Components/texts/textStyles';
import { addressText } from '../addresses/records';

type Props = { name?: string; phone?: string; street?: string; city?: string };

/** Who gets an order, and where */
export const Receiver = ({ name, phone, street, city }: Props) => (
  <>
    <Text style={textStyles.strong}>{name}</Text>
    <Text style={textStyles.text}>{phone}</Text>
    <Text style={textStyles.text}>{addressText(street, city)}</Text>
  </>
);
