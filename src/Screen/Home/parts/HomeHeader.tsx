/*
 * Draws the top row of a home: a greeting that takes the space left over, then round buttons for
 * notices, scanner and account. The bell gets its dot and its spoken label from the same flag, so
 * the two agree. The buttons are larger than the rings seen in them, and the spacing of the row is
 * worked out to hide that difference.
 */
import {
  Image,
  type ImageSourcePropType,
  type PressableProps,
  StyleSheet,
  Text,
  View,
} from 'react-native';
import { Touchable } from '../../../Components/buttons/Touchable';
import { OldNoteLine } from '../../../Components/headers/OldNoteLine';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { Colors, getColor } from '../../../utils/colors';
import { clearNewNotices, useHasNewNotices } from '../../Notification/queries';

/**
 * The label is required, as the button holds only a picture and a screen reader would have nothing
 * to say.
 */
type HeaderButtonProps = PressableProps & {
  icon: ImageSourcePropType;
  'aria-label': string;
  /** Something new waits behind it. */
  hasDot?: boolean;
};

/**
 * The press handler and the label reach the Touchable through the rest. The style comes after it,
 * so a style passed in wouldn't take effect.
 */
const HeaderButton = ({ icon, hasDot, ...rest }: HeaderButtonProps) => (
  <Touchable {...rest} style={styles.button}>
    <View style={styles.ring}>
      <Image source={icon} style={styles.icon} />
      {hasDot ? <View style={styles.dot} /> : null}
    </View>
  </Touchable>
);

type Props = {
  /** Under the greeting */
  name?: string;
  /** Left out where the account has a tab of its own. */
  hasAccount?: boolean;
};

/** The greeting, and the ways to notices, scanner and account. */
export const HomeHeader = ({ name, hasAccount = true }: Props) => {
  const { navigate } = useOwnScreen();
  const t = useText();
  // The dot can't be heard, so the same flag also adds the word for unread to the label of the
  // bell.
  const hasNewNotices = useHasNewNotices();
  const notices = t('NotificationScreen.title');
  return (
    <View style={styles.row}>
      <View style={styles.greeting}>
        <TranslatedText
          role="heading"
          tx="WorkspaceScreen.welcome"
          numberOfLines={1}
          style={textStyles.large}
        />
        <OldNoteLine
          instead={
            name ? (
              <Text numberOfLines={1} style={styles.name}>
                {name}
              </Text>
            ) : null
          }
        />
      </View>
      <HeaderButton
        icon={Images.BELL_LINE}
        aria-label={hasNewNotices ? `${notices}, ${t('NotificationScreen.unread')}` : notices}
        hasDot={hasNewNotices}
        onPress={() => {
          // Called on the press itself, before the screen changes, and so without waiting for the
          // notices to be read or loaded.
          clearNewNotices();
          navigate('NotificationTypeScreen');
        }}
      />
      <HeaderButton
        icon={Images.SCAN}
        aria-label={t('common.scanqr')}
        onPress={() => navigate('SnapScanQR')}
      />
      {hasAccount ? (
        <HeaderButton
          icon={Images.SETTING}
          aria-label={t('AccountScreen.account')}
          onPress={() => navigate('AccountScreen')}
        />
      ) : null}
    </View>
  );
};

/** A thumb needs more than the ring that can be seen. */
const TOUCHED = 44;
/**
 * The ring sits in the middle of the touch area, which leaves (44 - 36) / 2 = 4 around it that can
 * be tapped but not seen.
 */
const RING = 36;

/**
 * The gap is 12 - 8 = 4; with the unseen 4 of both neighbours the rings stand 12 apart. On the
 * right 24 - 4 = 20 is padded, so the last ring ends 24 from the edge, as far as the greeting
 * starts from the left. Changing either size keeps both distances, provided the difference stays
 * below 12.
 */
const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 12 - (TOUCHED - RING),
    height: 68,
    paddingLeft: 24,
    paddingRight: 24 - (TOUCHED - RING) / 2,
  },
  greeting: { flex: 1 },
  name: { ...textStyles.heading, color: Colors.neutral_60 },
  button: {
    alignItems: 'center',
    borderRadius: TOUCHED / 2,
    height: TOUCHED,
    justifyContent: 'center',
    width: TOUCHED,
  },
  ring: {
    alignItems: 'center',
    borderColor: Colors.gray_300,
    borderRadius: RING / 2,
    borderWidth: 1,
    height: RING,
    justifyContent: 'center',
    width: RING,
  },
  icon: { height: 20, tintColor: getColor('gray'), width: 20 },
  dot: {
    backgroundColor: getColor('red'),
    borderRadius: 5,
    height: 9,
    position: 'absolute',
    right: -1,
    top: -1,
    width: 9,
  },
});
