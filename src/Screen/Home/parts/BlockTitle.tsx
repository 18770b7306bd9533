import { StyleSheet, Text, View } from 'react-native';
import { TextButton } from '../../../Components/buttons/TextButton';
import { textStyles } from '../../../Components/texts/textStyles';
import type { TextKey } from '../../../i18n/textKey';
import { useText } from '../../../i18n/useText';
import { withAnyCount } from '../../../utils/counts';

type Props = {
  tx: TextKey;
  /** How many there are in all; none shows nothing. */
  count?: number;
  /** In small letters under the title */
  note?: string;
  link?: TextKey;
  onLink?: () => void;
};

/** What a block is about, and the way to all of it. */
export const BlockTitle = ({ tx, count, note, link = 'WorkspaceScreen.seeAll', onLink }: Props) => {
  const t = useText();
  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        <Text role="heading" style={textStyles.title}>
          {withAnyCount(t(tx), count)}
        </Text>
        {note ? <Text style={textStyles.quiet}>{note}</Text> : null}
      </View>
      {onLink ? <TextButton tx={link} label={`${t(link)}: ${t(tx)}`} onPress={onLink} /> : null}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', gap: 12, minHeight: 44 },
  texts: { flex: 1, gap: 2 },
});
