import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { FontPicker } from '../../Image/FontPicker';
import type { Images } from '../../Image/Images';
import { Colors } from '../../utils/colors';
import { normalize } from '../../utils/normalize';
import { Section, TextLink } from './Section';

const SHORT = 135;

type Props = { text: string; icon?: keyof typeof Images };

/** What a page is about: the beginning of a long text, and the rest when it is asked for. */
export const Description = ({ text, icon }: Props) => {
  const [isWhole, setWhole] = useState(false);
  const isLong = text.length > SHORT;
  return (
    <Section icon={icon} tx="CircleDetail.description">
      <Text style={styles.text}>
        {isLong && !isWhole ? `${text.slice(0, SHORT).trimEnd()}...` : text}
      </Text>
      {isLong ? (
        <TextLink
          tx={isWhole ? 'CircleDetail.seeLess' : 'CircleDetail.seeMore'}
          onPress={() => setWhole(!isWhole)}
        />
      ) : null}
    </Section>
  );
};

const styles = StyleSheet.create({
  text: {
    color: Colors.gray_700,
    fontFamily: FontPicker.normal,
    fontSize: normalize(15),
    lineHeight: normalize(22),
  },
});
