import { StyleSheet, Text } from 'react-native';
import { HtmlView } from '../../../Components/texts/HtmlView';
import { FontPicker } from '../../../Image/FontPicker';
import { Colors } from '../../../utils/colors';
import { normalize } from '../../../utils/normalize';

const hasTag = (text: string) => /<[^>]+>/.test(text);

/** A text of the server that may hold HTML; most don't, and show at once. */
export const RichText = ({ html }: { html: string }) =>
  hasTag(html) ? (
    <HtmlView html={html} style={styles.text} />
  ) : (
    <Text style={styles.text}>{html}</Text>
  );

const styles = StyleSheet.create({
  text: {
    color: Colors.neutral_90,
    fontFamily: FontPicker.normal,
    fontSize: normalize(15),
    lineHeight: normalize(22),
  },
});
