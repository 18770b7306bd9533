/*
 * Lets the user pick the app's language from a small drop-down. The parent holds whether the menu
 * is open and is told through onToggle, while the language itself is read from langStr and set
 * with changeLanguage. The menu lists each entry of languages, the current one included and
 * marked.
 */
import { Image, Pressable, StyleSheet, Text, View } from 'react-native';
import { TranslatedText } from '../../../Components/TranslatedText';
import { FontPicker } from '../../../Image/FontPicker';
import { Images } from '../../../Image/Images';
import { changeLanguage } from '../../../i18n/i18n';
import { langStr } from '../../../i18n/language';
import type { LanguageCode } from '../../../i18n/textKey';
import { useText } from '../../../i18n/useText';
import { Colors, getColor } from '../../../utils/colors';
import { normalize } from '../../../utils/normalize';
import { languages } from '../records';

type Props = { isOpen: boolean; onToggle: (isOpen: boolean) => void };

/** Shows the language in force; the others drop down below it. */
export const LanguagePicker = ({ isOpen, onToggle }: Props) => {
  const t = useText();
  // Looked up on each render. If no entry has the code in force this is undefined, and the button
  // then shows neither flag nor label but can still be opened.
  const current = languages.find(({ code }) => code === langStr());

  // The menu is asked to close first, and changeLanguage isn't awaited, so closing doesn't depend
  // on how the change turns out. Choosing the current language again takes the same path.
  const choose = (code: LanguageCode) => {
    onToggle(false);
    changeLanguage(code);
  };

  // The button announces title and language together, and the menu is a radio group with one
  // checked entry, so a screen reader can tell what is in force without seeing the flag or the
  // marked row.
  return (
    <View style={styles.row}>
      <TranslatedText tx="LoginScreen.chooseLanguage" style={styles.title} />
      <View>
        <Pressable
          role="button"
          aria-label={`${t('LoginScreen.chooseLanguage')}: ${current?.label ?? ''}`}
          aria-expanded={isOpen}
          onPress={() => onToggle(!isOpen)}
          style={[styles.entry, styles.current, isOpen && styles.open]}
        >
          {current ? <Flag picture={current.picture} /> : null}
          <Text style={styles.label}>{current?.label}</Text>
          <Image source={Images.DOWN} style={[styles.arrow, isOpen && styles.arrowUp]} />
        </Pressable>
        {isOpen ? (
          <View role="radiogroup" style={styles.menu}>
            {languages.map(({ label, code, picture }) => (
              <Pressable
                key={code}
                role="radio"
                aria-checked={code === current?.code}
                onPress={() => choose(code)}
                style={({ pressed }) => [
                  styles.entry,
                  (pressed || code === current?.code) && styles.marked,
                ]}
              >
                <Flag picture={picture} />
                <Text style={styles.label}>{label}</Text>
              </Pressable>
            ))}
          </View>
        ) : null}
      </View>
    </View>
  );
};

/**
 * The picture must be a key of Images, so a language with an unknown flag doesn't compile.
 */
const Flag = ({ picture }: { picture: keyof typeof Images }) => (
  <Image source={Images[picture]} style={styles.flag} />
);

/**
 * Shared by button and menu, so that their edges line up.
 */
const WIDTH = 168;

/**
 * The menu is positioned absolutely and doesn't push the content below it down. Its top of 48 is
 * the button's height of 44 and a gap of 4. The zIndex of the row lifts the open menu above the
 * siblings that follow; without it they could cover the menu.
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
  entry: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 8,
    height: 44,
    paddingHorizontal: 12,
  },
  current: {
    borderColor: Colors.neutral_40,
    borderRadius: 10,
    borderWidth: 1,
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
  marked: { backgroundColor: Colors.primary_50 },
});
