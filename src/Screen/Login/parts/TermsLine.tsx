/*
 * Shows a checkbox beside a sentence that holds two links, to the terms and to the privacy page.
 * The consent is kept by the parent: a press on the box asks for the opposite value, while a press
 * on a link opens its page and leaves the consent as it is.
 */
import { Image, Pressable, StyleSheet, Text, View } from 'react-native';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import type { TextKey } from '../../../i18n/textKey';
import { useText } from '../../../i18n/useText';
import { getColor } from '../../../utils/colors';
import { FontPicker } from '../../../utils/FontPicker';
import { openUrl } from '../../../utils/files/openUrl';
import { normalize } from '../../../utils/normalize';
import { settings } from '../../../utils/settings';

type Props = { isAccepted: boolean; onChange: (isAccepted: boolean) => void };

/**
 * A page that can't be opened ends as a warning in the console; onPress ignores the promise, so a
 * rejection would otherwise go unhandled.
 */
const openPage = (address: string) =>
  openUrl(address).catch((failure: Error) => console.warn(failure.message));

export const TermsLine = ({ isAccepted, onChange }: Props) => {
  const t = useText();
  const link = (tx: TextKey, address: string) => (
    <Text role="link" onPress={() => openPage(address)} style={styles.link}>
      {t(tx)}
    </Text>
  );
  // The order matters: all five pieces joined make the label of the checkbox, while the visible
  // text takes 0, 2 and 4 and puts links where 1 and 3 stand.
  const sentence = [
    t('LoginScreen.accept'),
    t('LoginScreen.termOfService'),
    ` ${t('LoginScreen.like')} `,
    t('LoginScreen.privacy'),
    ` ${t('LoginScreen.ofZeva')} `,
  ];

  return (
    <View style={styles.row}>
      <Pressable
        role="checkbox"
        aria-checked={isAccepted}
        aria-label={sentence.join('').trim()}
        hitSlop={12}
        onPress={() => onChange(!isAccepted)}
      >
        <Image source={isAccepted ? Images.TICK_SQUARE : Images.TICK_SQUARE2} style={styles.box} />
      </Pressable>
      <Text style={styles.text}>
        {sentence[0]}
        {link('LoginScreen.termOfService', settings.termsURL)}
        {sentence[2]}
        {link('LoginScreen.privacy', settings.privacyURL)}
        {sentence[4]}
      </Text>
    </View>
  );
};

/**
 * With its margins of -4 above and below, the 28 high box takes up 20 in the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  // Its picture has a margin of its own.
  box: { height: 28, margin: -4, marginRight: 0, width: 28 },
  text: { ...textStyles.quiet, color: getColor('black-text'), flex: 1, lineHeight: normalize(20) },
  link: { color: getColor('main-color'), fontFamily: FontPicker.bold },
});
