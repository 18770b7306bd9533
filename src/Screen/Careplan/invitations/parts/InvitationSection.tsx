/*
 * Draws a card with an icon and a translated heading, then the given fields below it in their
 * order. A field with a `tx` gets a quiet label above its value, one without shows the value
 * alone.
 */
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { Card } from '../../../../Components/frame/Card';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { textStyles } from '../../../../Components/texts/textStyles';
import type { TextKey } from '../../../../i18n/textKey';
import { Colors } from '../../../../utils/colors';

type Props = {
  tx: TextKey;
  icon: ImageSourcePropType;
  /**
   * A null or empty `value` is shown as the text of 'common.noInformation'. The `tx` is also the
   * React key, with '' for a missing one, so within a section each may occur once, and at most one
   * field may go without.
   */
  fields: { tx?: TextKey; value: string | null }[];
};

export const InvitationSection = ({ tx, icon, fields }: Props) => (
  <Card style={styles.card}>
    <View style={styles.heading}>
      <Image source={icon} resizeMode="contain" style={styles.icon} />
      <TranslatedText role="heading" tx={tx} style={styles.title} />
    </View>
    {fields.map(({ tx: name, value }) => (
      <View key={name ?? ''} style={styles.field}>
        {name ? <TranslatedText tx={name} style={textStyles.quiet} /> : null}
        <TranslatedText
          tx={value ? undefined : 'common.noInformation'}
          text={value ?? ''}
          style={textStyles.reading}
        />
      </View>
    ))}
  </Card>
);

const styles = StyleSheet.create({
  card: { gap: 12 },
  heading: { alignItems: 'center', flexDirection: 'row', gap: 8 },
  icon: { height: 24, width: 24 },
  title: { ...textStyles.heading, color: Colors.blue_primary, flex: 1 },
  field: { gap: 4 },
});
