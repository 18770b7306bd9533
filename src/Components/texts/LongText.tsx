import { useState } from 'react';
import { Text, type TextProps } from 'react-native';
import { useText } from '../../i18n/useText';
import { TextButton } from '../buttons/TextButton';
import { BottomSheet } from '../dialogs/BottomSheet';
import { firstPart } from './firstPart';
import { textStyles } from './textStyles';

type Props = Pick<TextProps, 'selectable' | 'style'> & {
  text: string;
  /** Signs that are shown at first */
  short?: number;
  /** Of the words that show the rest, on a dark ground */
  linkColor?: string;
};

/** The beginning of a long text, and the rest when it is asked for */
export const LongText = ({ text, short, linkColor, ...look }: Props) => {
  const t = useText();
  const [isOpen, setOpen] = useState(false);
  const beginning = firstPart(text, short);
  // A row that gets longer by screens takes whoever wants to read on to its end.
  const isEndless = firstPart(text) !== text;
  const isWhole = isOpen && !isEndless;
  return (
    <>
      <Text {...look}>{isWhole ? text : beginning}</Text>
      {beginning === text ? null : (
        <TextButton
          tx={isWhole ? 'CircleDetail.seeLess' : 'CircleDetail.seeMore'}
          color={linkColor}
          onPress={() => setOpen(!isOpen)}
          style={{ alignSelf: 'flex-start' }}
        />
      )}
      {isEndless ? (
        <BottomSheet
          hasTitle
          label={t('TopicDetail.content')}
          visible={isOpen}
          onClose={() => setOpen(false)}
          style={{ paddingHorizontal: 16 }}
        >
          <Text selectable style={textStyles.reading}>
            {text}
          </Text>
        </BottomSheet>
      ) : null}
    </>
  );
};
