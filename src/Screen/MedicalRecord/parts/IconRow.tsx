import { Image, type ImageSourcePropType, StyleSheet, Text, View } from 'react-native';
import { Touchable } from '../../../Components/buttons/Touchable';
import { textStyles } from '../../../Components/texts/textStyles';

type Props = {
  icon: ImageSourcePropType;
  title: string;
  detail?: string;
  /** Without it the row leads nowhere and looks like it. */
  onPress?: () => void;
  isLink?: boolean;
  isExpanded?: boolean;
  right?: React.ReactNode;
};

/** A file or a folder. */
export const IconRow = ({ icon, title, detail, onPress, isLink, isExpanded, right }: Props) => (
  <Touchable
    disabled={!onPress}
    aria-expanded={isExpanded}
    onPress={onPress}
    style={[styles.row, !onPress && styles.disabled]}
  >
    <Image source={icon} style={styles.icon} />
    <View style={styles.texts}>
      <Text style={isLink ? textStyles.link : textStyles.text}>{title}</Text>
      {detail ? <Text style={textStyles.quiet}>{detail}</Text> : null}
    </View>
    {right}
  </Touchable>
);

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', gap: 12, minHeight: 48, paddingVertical: 6 },
  disabled: { opacity: 0.45 },
  icon: { height: 28, resizeMode: 'contain', width: 28 },
  texts: { flex: 1, gap: 2 },
});
