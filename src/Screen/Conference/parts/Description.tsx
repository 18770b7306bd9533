/*
 * Shows a text below a section title and cuts it when it is long, with a link that switches
 * between the two forms.
 */
import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { FontPicker } from '../../../Image/FontPicker';
import { Colors } from '../../../utils/colors';
import { normalize } from '../../../utils/normalize';
import { Section, TextLink } from './Section';

const SHORT = 135;

/** The beginning of a long text, and the rest when it is asked for. */
export const Description = ({ text }: { text: string }) => {
  const [isWhole, setWhole] = useState(false);
  // Exactly 135 characters still appear whole and without a link; 136 are cut to 135. Spaces at
  // the cut are trimmed, so the dots follow the last word directly.
  const isLong = text.length > SHORT;
  return (
    <Section icon="CHAT_DESCRIPTION" tx="CircleDetail.description">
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
