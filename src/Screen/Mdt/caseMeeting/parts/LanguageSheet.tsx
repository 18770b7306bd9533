/*
 * A bottom sheet with one radio row for each slide language. It holds no choice of its own: the
 * current language comes in, a press goes out through onChoose, and the mark moves when the caller
 * passes the new language. The table of names and flags is shared with UprightRoom, which shows
 * the flag on its button and logs the name.
 */
import { Image, StyleSheet, Text } from 'react-native';
import type { MdtCase } from '../../../../api/records/mdtRooms';
import { BottomSheet } from '../../../../Components/dialogs/BottomSheet';
import { PressableRow } from '../../../../Components/lists/PressableRow';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { Colors } from '../../../../utils/colors';
import type { SlideLanguage } from '../presentation';
import { isOffered } from '../slides/slideTexts';

/**
 * Looked up by the language of the shown slides, so each language they can have needs an entry
 * here.
 */
export const slideLanguages = {
  vi: { name: 'Tiếng Việt', flag: Images.FLAG_VN },
  en: { name: 'English', flag: Images.FLAG_UK },
  fr: { name: 'Français', flag: Images.FLAG_FR },
};

type Props = {
  visible: boolean;
  onClose: () => void;
  /**
   * Undefined until the cases are loaded; isOffered then gets an empty list.
   */
  cases?: readonly MdtCase[];
  current: SlideLanguage;
  onChoose: (language: SlideLanguage) => void;
};

/** In which language everybody sees the slides, of those that some case is written in */
export const LanguageSheet = ({ visible, onClose, cases = [], current, onChoose }: Props) => {
  const t = useText();
  return (
    <BottomSheet visible={visible} onClose={onClose} label={t('CaseSlides.language')}>
      {(['vi', 'en', 'fr'] as const).map((language) => {
        const { name, flag } = slideLanguages[language];
        // A language that no case offers keeps its row, faint and disabled, so the sheet has the
        // same three rows in each meeting.
        const isMissing = !isOffered(language, cases);
        return (
          <PressableRow
            key={language}
            role="radio"
            aria-checked={language === current}
            disabled={isMissing}
            onPress={() => {
              // Closes first, so the sheet goes away even if the chosen language is the current
              // one.
              onClose();
              onChoose(language);
            }}
            style={[language === current && styles.current, isMissing && styles.missing]}
          >
            <Image source={flag} resizeMode="contain" style={styles.flag} />
            <Text style={textStyles.heading}>{name}</Text>
          </PressableRow>
        );
      })}
    </BottomSheet>
  );
};

const styles = StyleSheet.create({
  current: { backgroundColor: Colors.primary_50 },
  missing: { opacity: 0.5 },
  flag: { height: 30, width: 30 },
});
