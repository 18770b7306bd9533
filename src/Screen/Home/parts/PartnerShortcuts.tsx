/*
 * Draws a row of four shortcuts, each a picture with a translated title that opens another screen.
 * One component draws them all, and the parent row supplies the targets. Only the inbox gets a
 * count, passed in from outside, and the target of the health profile depends on a flag in the
 * doctor's info.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { Touchable } from '../../../Components/buttons/Touchable';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import type { TextKey } from '../../../i18n/textKey';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { useDoctorInfo } from '../../../session/useDoctorInfo';
import { Colors, getColor } from '../../../utils/colors';
import { badgeText } from '../../../utils/counts';
import { FontPicker } from '../../../utils/FontPicker';

type ShortcutProps = {
  tx: TextKey;
  /**
   * A name within Images and not the picture itself, so a misspelt one fails the type check.
   */
  picture: keyof typeof Images;
  /** How many new things wait behind it. */
  count?: number;
  onPress: () => void;
};

/**
 * A count of 0 is treated like a missing one and shows no badge. The condition gives null and not
 * the count itself, because React Native can't draw a bare 0 outside a Text.
 */
const Shortcut = ({ tx, picture, count, onPress }: ShortcutProps) => {
  const t = useText();
  return (
    <Touchable onPress={onPress} style={styles.shortcut}>
      <View>
        <Image source={Images[picture]} style={styles.picture} />
        {count ? (
          <View style={styles.badge}>
            <Text style={textStyles.badge}>{badgeText(count, 9)}</Text>
          </View>
        ) : null}
      </View>
      <Text numberOfLines={2} style={styles.title}>
        {t(tx)}
      </Text>
    </Touchable>
  );
};

export const PartnerShortcuts = ({ unreadTopics }: { unreadTopics?: number }) => {
  const { navigate } = useOwnScreen();
  // Decides where the health profile leads: when set, straight to a list screen with its own
  // parameter, otherwise to the care plan stack.
  const { is_conf_newuser: hasNoCareplanTab } = useDoctorInfo();
  return (
    <View style={styles.row}>
      <Shortcut
        tx="homeRuxa.inbox"
        picture="Envelope"
        count={unreadTopics}
        onPress={() => navigate('ListTopic')}
      />
      <Shortcut
        tx="homeRuxa.healthProfile"
        picture="HeartMedical"
        onPress={() =>
          hasNoCareplanTab
            ? navigate('CareplanListNewFromChat', { person_id: '' })
            : navigate('CareplanHomeStack')
        }
      />
      <Shortcut tx="homeRuxa.mdt" picture="Frame" onPress={() => navigate('MdtListScreen')} />
      <Shortcut
        tx="homeRuxa.exploreZeva"
        picture="CirclesFour"
        onPress={() => navigate('ExploreZeva')}
      />
    </View>
  );
};

/**
 * Four shortcuts of 25% fill the row exactly, so a fifth would need another width. The badge is a
 * circle, as its radius of 10 is half its size of 20, and its negative offsets let it stick out
 * over the corner of the picture's own wrapper, not of the whole shortcut.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingHorizontal: 12 },
  shortcut: { alignItems: 'center', gap: 6, padding: 8, width: '25%' },
  picture: { height: 36, width: 36 },
  badge: {
    alignItems: 'center',
    backgroundColor: Colors.error,
    borderColor: Colors.white,
    borderRadius: 10,
    borderWidth: 1,
    height: 20,
    justifyContent: 'center',
    position: 'absolute',
    right: -8,
    top: -6,
    width: 20,
  },
  title: {
    ...textStyles.caption,
    color: getColor('main-color'),
    fontFamily: FontPicker.bold,
    textAlign: 'center',
  },
});
