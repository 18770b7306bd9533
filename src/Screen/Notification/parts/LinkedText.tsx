/*
 * Splits a text into plain parts and web addresses and makes the addresses pressable, which then
 * go through `askToOpen`.
 */
import { type StyleProp, Text, type TextStyle } from 'react-native';
import { askToOpen } from '../../../utils/files/askToOpen';
import { pageAddress } from '../../../utils/pageAddress';

const LINK = /((?:https?:\/\/|\bwww\.)[^\s<>"]*[^\s<>".,;:!?)\]}'])/i;

type Props = { text: string; style?: StyleProp<TextStyle>; linkStyle?: StyleProp<TextStyle> };

/** A text whose web links open in the phone's browser. */
export const LinkedText = ({ text, style, linkStyle }: Props) => {
  // The offset of a part in the text serves as its key, so an address that occurs twice still gets
  // two different keys.
  let position = 0;
  return (
    <Text style={style}>
      {text.split(LINK).map((part) => {
        const key = position;
        position += part.length;
        if (!LINK.test(part)) return part;
        const open = () => askToOpen(pageAddress(part), part);
        return (
          <Text key={key} role="link" onPress={open} style={linkStyle}>
            {part}
          </Text>
        );
      })}
    </Text>
  );
};
