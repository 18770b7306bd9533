/*
 * Shows the current language in a row that opens and closes a radio group of the languages below
 * it. Whether it is open is up to the caller: a press asks for the other state through onToggle,
 * and isOpen brings it back. Choosing a language asks to close the group and then changes the
 * language; a change that fails is reported with a toast.
 */
import type { ReactNode } from 'react';
import {
  Image,
  Pressable,
  type StyleProp,
  StyleSheet,
  Text,
  View,
  type ViewStyle,
} from 'react-native';
import { showNetworkToast } from '../../api/networkToast';
import { Images } from '../../Image/Images';
import { changeLanguage } from '../../i18n/i18n';
import { languageCodes } from '../../i18n/languageCodes';
import type { TextKey } from '../../i18n/textKey';
import { useText } from '../../i18n/useText';
import { Colors } from '../../utils/colors';
import { textStyles } from '../texts/textStyles';
import { languages, useLanguage } from './languages';

type Props = {
  /**
   * Names what is chosen here. It is read out before the current language on the row, and alone as
   * the name of the opened group.
   */
  tx: TextKey;
  isOpen: boolean;
  /**
   * Gets the state that is wanted, not the present one.
   */
  onToggle: (isOpen: boolean) => void;
  /** Stands before the language. */
  children: ReactNode;
  hasArrow?: boolean;
  /**
   * For the row itself. While the row is pressed, the marked background overrides the one given
   * here.
   */
  style?: StyleProp<ViewStyle>;
};

/** A row with the language in force; pressed, all languages of the app open below it. */
export const LanguagePicker = ({ tx, isOpen, onToggle, children, hasArrow, style }: Props) => {
  const t = useText();
  const current = useLanguage();
  return (
    <View>
      <Pressable
        role="button"
        aria-label={`${t(tx)}: ${current.label}`}
        aria-expanded={isOpen}
        onPress={() => onToggle(!isOpen)}
        style={({ pressed }) => [style, pressed && styles.marked]}
      >
        {children}
        <Text style={textStyles.quiet}>{current.label}</Text>
        <Image source={Images[current.picture]} style={styles.flag} />
        {hasArrow ? (
          <Image source={Images.DOWN} style={[styles.arrow, isOpen && styles.arrowUp]} />
        ) : null}
      </Pressable>
      {isOpen ? (
        <View role="radiogroup" aria-label={t(tx)} style={styles.choices}>
          {languageCodes.map((code) => {
            const { label, picture } = languages[code];
            // useLanguage hands out an entry of the same table, so identity is enough. When it
            // falls back to Vietnamese, that choice is the one marked.
            const isCurrent = languages[code] === current;
            return (
              <Pressable
                key={code}
                role="radio"
                aria-checked={isCurrent}
                onPress={() => {
                  // The group is asked to close before the change begins, so it doesn't stay open
                  // while the change is under way. If that fails, the toast tells, as the choices
                  // may be gone by then.
                  onToggle(false);
                  changeLanguage(code).catch(showNetworkToast);
                }}
                style={({ pressed }) => [styles.choice, (pressed || isCurrent) && styles.marked]}
              >
                <Image source={Images[picture]} style={styles.flag} />
                <Text style={styles.label}>{label}</Text>
              </Pressable>
            );
          })}
        </View>
      ) : null}
    </View>
  );
};

/**
 * The arrow has one picture, which points down; arrowUp turns it by half a circle while the group
 * is open.
 */
const styles = StyleSheet.create({
  marked: { backgroundColor: Colors.primary_50 },
  flag: { height: 24, width: 24 },
  arrow: { height: 16, width: 16 },
  arrowUp: { transform: [{ rotate: '180deg' }] },
  choices: {
    borderTopColor: Colors.gray_300,
    borderTopWidth: StyleSheet.hairlineWidth,
    padding: 8,
  },
  choice: {
    alignItems: 'center',
    borderRadius: 8,
    flexDirection: 'row',
    gap: 12,
    height: 48,
    paddingHorizontal: 12,
  },
  label: { ...textStyles.text, flex: 1 },
});
