/*
 * Draws a small picture and a text side by side. The picture is looked up in `Images` by its key,
 * so a caller names it and never passes a source.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';

type Props = { icon: keyof typeof Images; text: string };

/** When or where something is. */
export const IconLine = ({ icon, text }: Props) => (
  <View style={styles.line}>
    <Image source={Images[icon]} resizeMode="contain" style={styles.icon} />
    <Text style={styles.text}>{text}</Text>
  </View>
);

/**
 * Both the row and the text may shrink, so a long text wraps beside the picture instead of
 * widening the row.
 */
const styles = StyleSheet.create({
  line: { alignItems: 'center', flexDirection: 'row', flexShrink: 1, gap: 6 },
  icon: { height: 16, width: 16 },
  text: { ...textStyles.quiet, flexShrink: 1 },
});
