import { useState } from 'react';
import { Text } from 'react-native';
import type { Images } from '../../Image/Images';
import { TextButton } from '../buttons/TextButton';
import { textStyles } from '../texts/textStyles';
import { Section } from './Section';

const SHORT = 135;

type Props = { text: string; icon?: keyof typeof Images };

/** What a page is about: the beginning of a long text, and the rest when it is asked for. */
export const Description = ({ text, icon }: Props) => {
  const [isWhole, setWhole] = useState(false);
  const isLong = text.length > SHORT;
  return (
    <Section icon={icon} tx="CircleDetail.description">
      <Text style={textStyles.text}>
        {isLong && !isWhole ? `${text.slice(0, SHORT).trimEnd()}...` : text}
      </Text>
      {isLong ? (
        <TextButton
          tx={isWhole ? 'CircleDetail.seeLess' : 'CircleDetail.seeMore'}
          onPress={() => setWhole(!isWhole)}
          style={{ alignSelf: 'flex-start' }}
        />
      ) : null}
    </Section>
  );
};
