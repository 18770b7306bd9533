/*
 * Tells the doctor which details his profile lacks and leads to the account details, where the
 * button takes him. The caller works out the missing ones; the card only translates and lists
 * them.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { PrimaryButton } from '../../../Components/buttons/PrimaryButton';
import { Card } from '../../../Components/frame/Card';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { normalize } from '../../../utils/normalize';
import type { missingDetails } from '../records';

/**
 * Tied to the return type of missingDetails, so a change there shows up here when types are
 * checked. Its items serve as text keys.
 */
type Props = { missing: ReturnType<typeof missingDetails> };

export const CompleteProfileCard = ({ missing }: Props) => {
  const { navigate } = useOwnScreen();
  const t = useText();
  // Two missing keys become "first, second" in the current language. An empty list would still
  // draw the card, with nothing named, so the caller decides whether it is shown.
  const fields = missing.map((key) => t(key)).join(', ');
  return (
    <Card style={styles.card}>
      <View style={styles.texts}>
        <TranslatedText tx="ConferenceHome.addInformation" style={styles.text} />
        <Text style={textStyles.quiet}>{t('ConferenceHome.missing', { fields })}</Text>
        <PrimaryButton
          tx="ConferenceHome.completeProfile"
          onPress={() => navigate('AccountDetail')}
          customStyle={styles.button}
        />
      </View>
      <Image source={Images.COPMPLETE_PROFILE} style={styles.picture} />
    </Card>
  );
};

const styles = StyleSheet.create({
  card: { alignItems: 'center', flexDirection: 'row', gap: 12, marginHorizontal: 24 },
  texts: { flex: 1, gap: 12 },
  text: { ...textStyles.strong, lineHeight: normalize(20) },
  button: { alignSelf: 'flex-start', minHeight: 44 },
  picture: { height: 104, width: 104 },
});
