/*
 * Shows what identifies a circle, in two pieces that can be placed apart from each other: a row
 * with its logo and name, and a section with its code and a button that copies it. Both draw only
 * what their props give them and keep no state.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import type { Circle } from '../../../../api/records/circles';
import { IconButton } from '../../../../Components/buttons/IconButton';
import { Section } from '../../../../Components/frame/Section';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { Colors } from '../../../../utils/colors';
import { copyText } from '../../../../utils/copyText';

/**
 * Without a logo the image isn't rendered at all, so it leaves neither a blank square nor a gap,
 * and the name takes the whole row.
 */
export const CircleName = ({ circle: { name, logo } }: { circle: Circle }) => (
  <View style={styles.head}>
    {logo ? <Image source={{ uri: logo }} style={styles.logo} /> : null}
    <Text role="heading" style={styles.name}>
      {name}
    </Text>
  </View>
);

/**
 * The code can also be selected by hand; the button hands the whole of it to copyText and doesn't
 * wait for the result.
 */
export const CircleCode = ({ code }: { code: string }) => {
  const t = useText();
  return (
    <Section tx="CircleDetail.circleCode">
      <View style={styles.code}>
        <Text selectable style={styles.codeText}>
          {code}
        </Text>
        <IconButton
          icon={Images.COPY}
          label={t('InvoiceScreen.copy')}
          onPress={() => void copyText(code)}
        />
      </View>
    </Section>
  );
};

/**
 * The logo's radius of 28 is half of its 56, which makes it round.
 */
const styles = StyleSheet.create({
  head: { alignItems: 'center', flexDirection: 'row', gap: 12 },
  logo: { borderRadius: 28, height: 56, width: 56 },
  name: { ...textStyles.large, flex: 1 },
  code: {
    alignItems: 'center',
    backgroundColor: Colors.gray_50,
    borderColor: Colors.gray_300,
    borderRadius: 12,
    borderWidth: 1,
    flexDirection: 'row',
    justifyContent: 'space-between',
    minHeight: 48,
    paddingHorizontal: 16,
  },
  codeText: { ...textStyles.title, color: Colors.blue_primary, letterSpacing: 2 },
});
