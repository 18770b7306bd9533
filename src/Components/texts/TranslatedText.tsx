import { Text, type TextProps } from 'react-native';
import type { TextKey, TextValues } from '../../i18n/textKey';
import { useText } from '../../i18n/useText';
import { Colors } from '../../utils/colors';

type Props = TextProps & { tx?: TextKey; option?: TextValues; text?: string };

/** A text of the dictionaries, or `text` where there is none to show. */
export const TranslatedText = ({ tx, option, text, style, ...rest }: Props) => {
  const t = useText();
  return (
    <Text style={[{ color: Colors.black }, style]} {...rest}>
      {(tx && t(tx, option)) || text}
    </Text>
  );
};
