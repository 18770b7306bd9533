import { Text, type TextProps } from 'react-native';
import { Colors } from '../../../utils/colors';

type Props = TextProps & { text: string; keyword: string };

const asPattern = (keyword: string) => keyword.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');

/** A text in which the words that were looked for stand out. */
export const MarkedText = ({ text, keyword, ...rest }: Props) => {
  const pieces = keyword ? text.split(new RegExp(`(${asPattern(keyword)})`, 'gi')) : [text];
  return (
    <Text {...rest}>
      {pieces.map((piece, index) =>
        index % 2 ? (
          // biome-ignore lint/suspicious/noArrayIndexKey: a piece is its place in the text
          <Text key={index} style={{ backgroundColor: Colors.yellow_175 }}>
            {piece}
          </Text>
        ) : (
          piece
        ),
      )}
    </Text>
  );
};
