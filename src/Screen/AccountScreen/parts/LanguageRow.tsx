/*
 * Draws a menu row with the current language and, while it is open, a radio group of all the
 * languages under it. The list comes from `languages` and the current code from `langStr`;
 * comparing the two decides what the row shows and which radio is checked. A choice closes the
 * group and passes its code to `changeLanguage`, so the only state kept here is whether the group
 * is open.
 */
import { useState } from 'react';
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
import { languages } from '../../LoginScreen/records';
import { menuRow } from './menuRow';

/** Shows the language in force; pressed, the others open below it. */
export const LanguageRow = () => {
  const t = useText();
  // Flipped by a press on the row and set to false by a choice, including a choice of the language
  // already in force.
  const [isOpen, setOpen] = useState(false);
  // Looked up at each render rather than kept in state. When no entry has the current code this is
  // undefined: the row then shows neither label nor flag, and no radio is checked, but the choices
  // can still be opened.
  const current = languages.find(({ code }) => code === langStr());

  // Called with the code of the pressed radio. The row's label isn't set here; it follows from
  // `langStr` at the next render.
  const choose = (code: LanguageCode) => {
    setOpen(false);
    changeLanguage(code);
  };

  return (
    <>
      <Pressable
        role="button"
        aria-expanded={isOpen}
        onPress={() => setOpen(!isOpen)}
        style={({ pressed }) => [menuRow.row, menuRow.line, pressed && menuRow.pressed]}
      >
        <Image source={Images.ACCOUNT_LANGUAGE} style={menuRow.icon} />
        <TranslatedText tx="AccountScreen.language" style={menuRow.text} />
        {current ? (
          <>
            <Text style={styles.current}>{current.label}</Text>
            <Image source={Images[current.picture]} style={styles.flag} />
          </>
        ) : null}
      </Pressable>
      {isOpen ? (
        <View role="radiogroup" aria-label={t('AccountScreen.language')} style={styles.choices}>
          {languages.map(({ label, code, picture }) => (
            <Pressable
              key={code}
              role="radio"
              aria-checked={code === current?.code}
              onPress={() => choose(code)}
              style={({ pressed }) => [
                styles.choice,
                (pressed || code === current?.code) && menuRow.pressed,
              ]}
            >
              <Image source={Images[picture]} style={styles.flag} />
              <Text style={menuRow.text}>{label}</Text>
            </Pressable>
          ))}
        </View>
      ) : null}
    </>
  );
};

const styles = StyleSheet.create({
  current: {
    color: getColor('gray-text'),
    fontFamily: FontPicker.normal,
    fontSize: normalize(14),
  },
  flag: { height: 24, width: 24 },
  choices: {
    borderTopColor: Colors.gray_300,
    borderTopWidth: StyleSheet.hairlineWidth,
    paddingHorizontal: 8,
    paddingVertical: 8,
  },
  choice: {
    alignItems: 'center',
    borderRadius: 8,
    flexDirection: 'row',
    gap: 16,
    height: 48,
    paddingHorizontal: 8,
  },
});
