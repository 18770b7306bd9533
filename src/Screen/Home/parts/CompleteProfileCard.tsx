import { Image, StyleSheet, View } from 'react-native';
import { PrimaryButton } from '../../../Components/buttons/PrimaryButton';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { Colors } from '../../../utils/colors';
import { normalize } from '../../../utils/normalize';

/** Others find a doctor by his name, picture and phone. */
export const CompleteProfileCard = () => {
  const { navigate } = useOwnScreen();
  return (
    <View style={styles.card}>
      <View style={styles.texts}>
        <TranslatedText tx="ConferenceHome.addInformation" style={styles.text} />
        <PrimaryButton
          tx="ConferenceHome.completeProfile"
          onPress={() => navigate('AccountDetail')}
          customStyle={styles.button}
        />
      </View>
      <Image source={Images.COPMPLETE_PROFILE} style={styles.picture} />
    </View>
  );
};

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    borderColor: Colors.gray_300,
    borderRadius: 16,
    borderWidth: 1,
    flexDirection: 'row',
    gap: 12,
    marginHorizontal: 24,
    padding: 16,
  },
  texts: { flex: 1, gap: 12 },
  text: { ...textStyles.strong, lineHeight: normalize(20) },
  button: { alignSelf: 'flex-start', minHeight: 44 },
  picture: { height: 104, width: 104 },
});
