/*
 * Draws a card with a title and pairs of lines, a strong one above a quiet one, divided by
 * hairlines.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Card } from '../../../Components/frame/Card';
import { textStyles } from '../../../Components/texts/textStyles';
import { Colors, getColor } from '../../../utils/colors';

/**
 * In each pair the strong line comes first. Both texts together make the React key, so a fact may
 * occur twice with different details, but a whole pair must not repeat within a box.
 */
type Props = { title: string; facts?: [fact: string, detail: string][] };

/** A headed box of two-line entries; nothing where there are none. */
export const FactBox = ({ title, facts = [] }: Props) =>
  facts.length > 0 ? (
    <Card style={styles.box}>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      {facts.map(([fact, detail], index) => (
        <View key={`${fact} ${detail}`} style={[styles.entry, index > 0 && styles.nextEntry]}>
          <Text style={textStyles.strong}>{fact}</Text>
          <Text style={textStyles.quiet}>{detail}</Text>
        </View>
      ))}
    </Card>
  ) : null;

/**
 * The entries bring their own padding, hence no gap. The divider is the top border of each entry
 * but the first: three facts have two lines.
 */
const styles = StyleSheet.create({
  box: { gap: 0 },
  title: { ...textStyles.heading, color: getColor('main-color'), marginBottom: 4 },
  entry: { gap: 4, paddingVertical: 12 },
  nextEntry: { borderTopColor: Colors.gray_300, borderTopWidth: StyleSheet.hairlineWidth },
});
