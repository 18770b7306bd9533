/*
 * Renders a radio group of languages in which a press tells the caller and changes the language.
 * The row in force is found through useLanguage and gets the same background as a row being
 * pressed. The group keeps no state of its own.
 */
import { Image, Pressable, StyleSheet, Text, View } from 'react-native';
import { FontPicker } from '../../Image/FontPicker';
import { Images } from '../../Image/Images';
import { changeLanguage } from '../../i18n/i18n';
import type { LanguageCode } from '../../i18n/textKey';
import { useText } from '../../i18n/useText';
import { Colors } from '../../utils/colors';
import { normalize } from '../../utils/normalize';
import { languages, useLanguage } from './languages';

/** The app's languages with their flags; a tap changes to one. */
export const LanguageChoices = ({ onChosen }: { onChosen: () => void }) => {
  const t = useText();
  // This is an entry of the languages table itself, not a copy, so the rows below can be compared
  // with it by identity.
  const current = useLanguage();
  // The caller is told first and doesn't wait for the change of language. Both calls are made also
  // for the language already in force.
  const choose = (code: LanguageCode) => {
    onChosen();
    changeLanguage(code);
  };

  return (
    <View role="radiogroup" aria-label={t('AccountScreen.language')}>
      {languages.map((language) => (
        <Pressable
          key={language.code}
          role="radio"
          aria-checked={language === current}
          onPress={() => choose(language.code)}
          style={({ pressed }) => [
            styles.choice,
            (pressed || language === current) && styles.marked,
          ]}
        >
          <Image source={Images[language.picture]} style={styles.flag} />
          <Text style={styles.label}>{language.label}</Text>
        </Pressable>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  choice: {
    alignItems: 'center',
    borderRadius: 8,
    flexDirection: 'row',
    gap: 12,
    height: 48,
    paddingHorizontal: 12,
  },
  marked: { backgroundColor: Colors.primary_50 },
  flag: { height: 24, width: 24 },
  label: {
    color: Colors.neutral_90,
    flex: 1,
    fontFamily: FontPicker.normal,
    fontSize: normalize(14),
  },
});
