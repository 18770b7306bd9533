import { useState } from 'react';
import { Text, type TextProps } from 'react-native';
import { TextButton } from '../buttons/TextButton';

/** About two screens: whatever stands below a longer text would be hard to reach. */
const SHORT = 3000;
const FEW_LINES = 60;

type Props = Pick<TextProps, 'selectable' | 'style'> & {
  text: string;
  /** Signs that are shown at first */
  short?: number;
};

/** The beginning of a long text, and the rest when it is asked for */
export const LongText = ({ text, short = SHORT, ...look }: Props) => {
  const [isWhole, setWhole] = useState(false);
  const beginning = text.split('\n', FEW_LINES).join('\n').slice(0, short);
  const isLong = beginning.length < text.length;
  return (
    <>
      <Text {...look}>{isLong && !isWhole ? `${beginning.trimEnd()}...` : text}</Text>
      {isLong ? (
        <TextButton
          tx={isWhole ? 'CircleDetail.seeLess' : 'CircleDetail.seeMore'}
          onPress={() => setWhole(!isWhole)}
          style={{ alignSelf: 'flex-start' }}
        />
      ) : null}
    </>
  );
};
