import { type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { IconButton } from '../../../Components/IconButton';
import { TranslatedText } from '../../../Components/TranslatedText';
import { FontPicker } from '../../../Image/FontPicker';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { navigate } from '../../../navigation/navigationService';
import { Colors, getColor } from '../../../utils/colors';
import { normalize } from '../../../utils/normalize';

type RoundButtonProps = { icon: ImageSourcePropType; label: string; onPress: () => void };

const RoundButton = (props: RoundButtonProps) => (
  <IconButton {...props} size={20} style={styles.button} />
);

/** The greeting, and the ways to notices, scanner and account. */
export const HomeHeader = ({ hasUnread }: { hasUnread: boolean }) => {
  const t = useText();
  return (
    <View style={styles.row}>
      <TranslatedText role="heading" tx="WorkspaceScreen.welcome" style={styles.title} />
      <View>
        <RoundButton
          icon={Images.BELL_LINE}
          label={t('NotificationScreen.title')}
          onPress={() => navigate('NotificationTypeScreen')}
        />
        {hasUnread ? <View style={styles.dot} /> : null}
      </View>
      <RoundButton
        icon={Images.SCAN}
        label={t('common.scanqr')}
        onPress={() => navigate('SnapScanQR')}
      />
      <RoundButton
        icon={Images.SETTING}
        label={t('AccountScreen.account')}
        onPress={() => navigate('AccountScreen')}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', gap: 8, padding: 16 },
  title: { flex: 1, fontFamily: FontPicker.Inter.bold, fontSize: normalize(24) },
  button: {
    borderColor: Colors.gray_300,
    borderRadius: 18,
    borderWidth: 1,
    height: 36,
    width: 36,
  },
  dot: {
    backgroundColor: getColor('red'),
    borderRadius: 5,
    height: 9,
    position: 'absolute',
    right: 0,
    top: 0,
    width: 9,
  },
});
