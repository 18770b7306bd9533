import { type StyleProp, Text, type TextStyle } from 'react-native';
import { openUrl } from '../../../utils/files/openUrl';
import { honestAddress } from '../../../utils/linkText';
import { pageAddress } from '../../../utils/pageAddress';

const LINK = /((?:https?:\/\/|\bwww\.)[^\s<>"]*[^\s<>".,;:!?)\]}'])/i;

type Props = { text: string; style?: StyleProp<TextStyle>; linkStyle?: StyleProp<TextStyle> };

/** A text whose web links open in the phone's browser. */
export const LinkedText = ({ text, style, linkStyle }: Props) => {
  let position = 0;
  return (
    <Text style={style}>
      {text.split(LINK).map((part) => {
        const key = position;
        position += part.length;
        if (!LINK.test(part)) return part;
        const open = () => openUrl(pageAddress(part)).catch(() => {});
        return (
          <Text key={key} role="link" onPress={open} style={linkStyle}>
            {honestAddress(part)}
          </Text>
        );
      })}
    </Text>
  );
};
