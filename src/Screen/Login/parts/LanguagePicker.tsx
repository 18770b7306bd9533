/*
 * Draws a button with the flag and name of the current language, and a menu of choices below it
 * while open. Whether it is open is decided by the parent: a press asks for the opposite through
 * onToggle, and a choice asks to close. The choosing itself is left to LanguageChoices, and
 * useLanguage gives the language to show.
 */
import { Image, Pressable, StyleSheet, Text, View } from 'react-native';
import { LanguageChoices } from '../../../Components/language/LanguageChoices';
import { useLanguage } from '../../../Components/language/languages';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { FontPicker } from '../../../Image/FontPicker';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { Colors, getColor } from '../../../utils/colors';
import { normalize } from '../../../utils/normalize';

type Props = { isOpen: boolean; onToggle: (isOpen: boolean) => void };

/** Shows the language in force; the choices drop down below it. */
export const LanguagePicker = ({ isOpen, onToggle }: Props) => {
  // Needed beside the translated title for the button's spoken label, which joins the same prompt
  // with the name of the language.
  const t = useText();
  const current = useLanguage();
  return (
    <View style={styles.row}>
      <TranslatedText tx="LoginScreen.chooseLanguage" style={styles.title} />
      <View>
        <Pressable
          role="button"
          aria-label={`${t('LoginScreen.chooseLanguage')}: ${current.label}`}
          aria-expanded={isOpen}
          onPress={() => onToggle(!isOpen)}
          style={[styles.current, isOpen && styles.open]}
        >
          <Image source={Images[current.picture]} style={styles.flag} />
          <Text style={styles.label}>{current.label}</Text>
          <Image source={Images.DOWN} style={[styles.arrow, isOpen && styles.arrowUp]} />
        </Pressable>
        {isOpen ? (
          <View style={styles.menu}>
            <LanguageChoices onChosen={() => onToggle(false)} />
          </View>
        ) : null}
      </View>
    </View>
  );
};

/**
 * Shared by the button and its menu, so that their edges line up.
 */
const WIDTH = 168;

/**
 * The menu is out of the flow and hangs at 48, which is the button's height of 44 and a gap of 4.
 * The row's zIndex lets it lie over what follows the picker, and overflow clips the choices to the
 * rounded corners.
 */
const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 12,
    justifyContent: 'space-between',
    zIndex: 1,
  },
  title: {
    color: getColor('black-text'),
    flexShrink: 1,
    fontFamily: FontPicker.normal,
    fontSize: normalize(14),
  },
  current: {
    alignItems: 'center',
    borderColor: Colors.neutral_40,
    borderRadius: 10,
    borderWidth: 1,
    flexDirection: 'row',
    gap: 12,
    height: 44,
    paddingHorizontal: 12,
    width: WIDTH,
  },
  open: { borderColor: getColor('main-color') },
  label: {
    color: Colors.neutral_90,
    flex: 1,
    fontFamily: FontPicker.normal,
    fontSize: normalize(14),
  },
  flag: { height: 24, width: 24 },
  arrow: { height: 16, width: 16 },
  arrowUp: { transform: [{ rotate: '180deg' }] },
  menu: {
    backgroundColor: Colors.white,
    borderRadius: 10,
    boxShadow: '0 4px 16px rgba(12, 12, 13, 0.16)',
    left: 0,
    overflow: 'hidden',
    position: 'absolute',
    top: 48,
    width: WIDTH,
  },
});
