import { type ImageSourcePropType, StyleSheet, Text, View } from 'react-native';
import { IconButton } from '../../../Components/IconButton';
import { TranslatedText } from '../../../Components/TranslatedText';
import { FontPicker } from '../../../Image/FontPicker';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { navigate } from '../../../navigation/navigationService';
import { Colors, getColor } from '../../../utils/colors';
import { normalize } from '../../../utils/normalize';
import { useHasNewNotices } from '../../NotificationScreens/queries';

type RoundButtonProps = { icon: ImageSourcePropType; label: string; onPress: () => void };

const RoundButton = (props: RoundButtonProps) => (
  <IconButton {...props} size={20} style={styles.button} />
);

type Props = {
  /** Under the greeting */
  name?: string;
  /** Left out where the account has a tab of its own. */
  hasAccount?: boolean;
};

/** The greeting, and the ways to notices, scanner and account. */
export const HomeHeader = ({ name, hasAccount = true }: Props) => {
  const t = useText();
  const hasNewNotices = useHasNewNotices();
  const notices = t('NotificationScreen.title');
  return (
    <View style={styles.row}>
      <View style={styles.greeting}>
        <TranslatedText
          role="heading"
          tx="WorkspaceScreen.welcome"
          numberOfLines={1}
          style={styles.title}
        />
        {name ? (
          <Text numberOfLines={1} style={styles.name}>
            {name}
          </Text>
        ) : null}
      </View>
      <View>
        <RoundButton
          icon={Images.BELL_LINE}
          label={hasNewNotices ? `${notices}, ${t('NotificationScreen.unread')}` : notices}
          onPress={() => navigate('NotificationTypeScreen')}
        />
        {hasNewNotices ? <View style={styles.dot} /> : null}
      </View>
      <RoundButton
        icon={Images.SCAN}
        label={t('common.scanqr')}
        onPress={() => navigate('SnapScanQR')}
      />
      {hasAccount ? (
        <RoundButton
          icon={Images.SETTING}
          label={t('AccountScreen.account')}
          onPress={() => navigate('AccountScreen')}
        />
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 12,
    paddingHorizontal: 24,
    paddingVertical: 16,
  },
  greeting: { flex: 1 },
  title: {
    color: Colors.neutral_90,
    fontFamily: FontPicker.Inter.bold,
    fontSize: normalize(24),
  },
  name: { color: getColor('gray-text'), fontFamily: FontPicker.bold, fontSize: normalize(16) },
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
    pointerEvents: 'none',
    position: 'absolute',
    right: 0,
    top: 0,
    width: 9,
  },
});
