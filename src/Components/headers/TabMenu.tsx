/*
 * Draws a row of equally wide tabs and reports the index of the one pressed. The caller holds the
 * choice: a press changes nothing here until current comes back with the new index. Tabs are told
 * apart by their place, so two may have the same title. The looks (underlined, dark, filled) come
 * from style lists in which a later entry overrides an earlier one.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { Colors } from '../../utils/colors';
import { TranslatedText } from '../texts/TranslatedText';
import { textStyles } from '../texts/textStyles';

type Props = {
  titles: string[];
  /**
   * An index into titles, from 0. With one outside their range, no tab is marked.
   */
  current: number;
  onChange: (tab: number) => void;
  isDark?: boolean;
  /** The chosen one is filled, not underlined. */
  isFilled?: boolean;
};

/** Tabs that share the width. */
export const TabMenu = ({ titles, current, onChange, isDark, isFilled }: Props) => (
  <View role="tablist" style={[styles.bar, isDark && styles.darkBar, isFilled && styles.filledBar]}>
    {titles.map((title, index) => {
      const isCurrent = index === current;
      return (
        <Pressable
          // biome-ignore lint/suspicious/noArrayIndexKey: a tab is its place, its title may change
          key={index}
          role="tab"
          aria-selected={isCurrent}
          onPress={() => onChange(index)}
          style={[
            styles.tab,
            isFilled && styles.segment,
            isCurrent && (isDark ? styles.currentDark : styles.current),
            isCurrent && isFilled && styles.filled,
          ]}
        >
          <TranslatedText
            text={title}
            style={[
              styles.title,
              isCurrent && (isDark || isFilled ? styles.currentDarkTitle : styles.currentTitle),
            ]}
          />
        </Pressable>
      );
    })}
  </View>
);

/**
 * A tab that isn't chosen has a transparent line of 3 below it, so the titles don't shift when the
 * line gets its colour. For filled tabs, segment takes that line away, and the background marks
 * the choice instead. The filled bar comes after the dark one, so its background wins when both
 * are set.
 */
const styles = StyleSheet.create({
  bar: { borderBottomColor: Colors.gray_300, borderBottomWidth: 1, flexDirection: 'row' },
  tab: {
    alignItems: 'center',
    borderBottomColor: Colors.transparent,
    borderBottomWidth: 3,
    flex: 1,
    justifyContent: 'center',
    minHeight: 48,
    paddingHorizontal: 8,
    paddingVertical: 6,
  },
  darkBar: { backgroundColor: Colors.gray_785, borderBottomWidth: 0 },
  filledBar: {
    backgroundColor: Colors.gray_100,
    borderBottomWidth: 0,
    borderRadius: 10,
    margin: 16,
    marginBottom: 8,
  },
  segment: { borderBottomWidth: 0, borderRadius: 10 },
  filled: { backgroundColor: Colors.blue_primary },
  current: { borderBottomColor: Colors.blue_primary },
  currentDark: { borderBottomColor: Colors.white },
  title: { ...textStyles.link, color: Colors.gray_500, textAlign: 'center' },
  currentTitle: { color: Colors.blue_primary },
  currentDarkTitle: { color: Colors.white },
});
