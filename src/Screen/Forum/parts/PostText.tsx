import { memo, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { firstPart } from '../../../Components/texts/firstPart';
import { HtmlView } from '../../../Components/texts/HtmlView';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { textStyles } from '../../../Components/texts/textStyles';
import { Colors } from '../../../utils/colors';
import { isHtml } from '../../../utils/text';

type Props = {
  text: string;
  width: number;
  /** Cuts off a long text and adds "see more". */
  isCut?: boolean;
};

const LONGEST = 300;

/** What a post says. */
export const PostText = memo(({ text, width, isCut }: Props) => {
  const [isLong, setLong] = useState(false);
  const content = isHtml(text) ? (
    // Its first part may be a single line: it goes on until the card is full.
    <HtmlView isOfColleague isCut={isLong} html={text} width={width} style={textStyles.text} />
  ) : (
    <Text selectable={!isCut} style={textStyles.text}>
      {isCut ? firstPart(text.trim()) : text.trim()}
    </Text>
  );
  if (!isCut) return content;

  return (
    <View style={styles.cut}>
      <View onLayout={({ nativeEvent }) => setLong(nativeEvent.layout.height > LONGEST)}>
        {content}
      </View>
      {isLong ? (
        <View style={styles.end}>
          <View style={styles.fade} />
          <TranslatedText tx="common.seeMore" style={[textStyles.link, styles.more]} />
        </View>
      ) : null}
    </View>
  );
});

const styles = StyleSheet.create({
  // A tap anywhere on it opens the post, where its links open, too.
  cut: { maxHeight: LONGEST, overflow: 'hidden', pointerEvents: 'none' },
  end: { bottom: 0, left: 0, position: 'absolute', right: 0 },
  fade: { backgroundImage: `linear-gradient(${Colors.light_0}, ${Colors.white})`, height: 64 },
  more: {
    backgroundColor: Colors.white,
    paddingTop: 4,
    textAlign: 'center',
    textDecorationLine: 'underline',
  },
});
