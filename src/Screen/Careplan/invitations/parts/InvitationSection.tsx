import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { textStyles } from '../../../../Components/texts/textStyles';
import type { TextKey } from '../../../../i18n/textKey';
import { Colors } from '../../../../utils/colors';

type Props = {
  tx: TextKey;
  icon: ImageSourcePropType;
  fields: { tx?: TextKey; value: string | null }[];
};

export const InvitationSection = ({ tx, icon, fields }: Props) => (
  <View style={styles.card}>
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
  </View>
);

const styles = StyleSheet.create({
  card: {
    backgroundColor: Colors.white,
    borderColor: Colors.gray_300,
    borderRadius: 16,
    borderWidth: 1,
    gap: 12,
    padding: 16,
  },
  heading: { alignItems: 'center', flexDirection: 'row', gap: 8 },
  icon: { height: 24, width: 24 },
  title: { ...textStyles.heading, color: Colors.blue_primary, flex: 1 },
  field: { gap: 4 },
});
