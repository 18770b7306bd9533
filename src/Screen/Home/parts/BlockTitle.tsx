import { Pressable, StyleSheet, Text, View } from 'react-native';
import { textStyles } from '../../../Components/texts/textStyles';
import { FontPicker } from '../../../Image/FontPicker';
import type { TextKey } from '../../../i18n/textKey';
import { useText } from '../../../i18n/useText';
import { Colors } from '../../../utils/colors';
import { normalize } from '../../../utils/normalize';

type Props = {
  tx: TextKey;
  /** How many there are in all; none shows nothing. */
  count?: number;
  /** In small letters under the title */
  note?: string;
  size?: number;
  link?: TextKey;
  onLink?: () => void;
};

/** What a block is about, and the way to all of it. */
export const BlockTitle = ({
  tx,
  count,
  note,
  size = 18,
  link = 'WorkspaceScreen.seeAll',
  onLink,
}: Props) => {
  const t = useText();
  const title = count ? `${t(tx)} (${count})` : t(tx);
  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        <Text role="heading" style={[styles.title, { fontSize: normalize(size) }]}>
          {title}
        </Text>
        {note ? <Text style={textStyles.quiet}>{note}</Text> : null}
      </View>
      {onLink ? (
        <Pressable
          role="button"
          aria-label={`${t(link)}: ${t(tx)}`}
          onPress={onLink}
          style={({ pressed }) => [styles.link, pressed && styles.pressed]}
        >
          <Text style={textStyles.link}>{t(link)}</Text>
        </Pressable>
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', gap: 12, minHeight: 44 },
  texts: { flex: 1, gap: 2 },
  title: { color: Colors.neutral_90, fontFamily: FontPicker.Inter.bold },
  link: { justifyContent: 'center', minHeight: 44 },
  pressed: { opacity: 0.6 },
});
