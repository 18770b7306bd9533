/*
 * Draws a menu row with the label and picture of the current language and, while it is open, the
 * list of choices under it. The row itself keeps only whether it is open: the language comes from
 * `useLanguage`, and the list reports back through `onChosen` without saying what was picked.
 */
import { useState } from 'react';
import { Image, Pressable, StyleSheet, Text, View } from 'react-native';
import { LanguageChoices } from '../../../Components/language/LanguageChoices';
import { useLanguage } from '../../../Components/language/languages';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { FontPicker } from '../../../Image/FontPicker';
import { Images } from '../../../Image/Images';
import { Colors, getColor } from '../../../utils/colors';
import { normalize } from '../../../utils/normalize';
import { menuRow } from './menuRow';

/** Shows the language in force; pressed, the choices open below it. */
export const LanguageRow = () => {
  // Starts closed. A press on the row flips it and a choice sets it to false, so the list is
  // mounted only between an opening press and the next press or choice.
  const [isOpen, setOpen] = useState(false);
  const current = useLanguage();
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
        <Text style={styles.current}>{current.label}</Text>
        <Image source={Images[current.picture]} style={styles.flag} />
      </Pressable>
      {isOpen ? (
        <View style={styles.choices}>
          <LanguageChoices onChosen={() => setOpen(false)} />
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
    padding: 8,
  },
});
