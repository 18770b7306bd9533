/*
 * Draws a row of tabs and reports the index of the pressed one. It keeps no state: the raised tab
 * moves only when the parent passes a new current.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Colors } from '../../../../utils/colors';

/**
 * The titles serve as React keys, so they must differ. An index outside of them leaves no tab
 * raised.
 */
type Props = { titles: string[]; current: number; onChange: (segment: number) => void };

/** Two views of one list; the chosen one is raised. */
export const SegmentControl = ({ titles, current, onChange }: Props) => (
  <View role="tablist" style={styles.track}>
    {titles.map((title, index) => {
      // Drives the look and aria-selected alike, so screen readers announce the tab that appears
      // raised.
      const isCurrent = index === current;
      return (
        <Pressable
          key={title}
          role="tab"
          aria-selected={isCurrent}
          onPress={() => onChange(index)}
          style={[styles.segment, isCurrent && styles.current]}
        >
          <TranslatedText text={title} style={[styles.title, isCurrent && styles.currentTitle]} />
        </Pressable>
      );
    })}
  </View>
);

/**
 * The segment's radius of 10 is the track's 12 less its padding of 2, which keeps both curves
 * parallel.
 */
const styles = StyleSheet.create({
  track: {
    backgroundColor: Colors.gray_300,
    borderRadius: 12,
    flexDirection: 'row',
    margin: 16,
    marginBottom: 12,
    padding: 2,
  },
  segment: {
    alignItems: 'center',
    borderRadius: 10,
    flex: 1,
    justifyContent: 'center',
    minHeight: 44,
  },
  current: { backgroundColor: Colors.white, boxShadow: '0 1px 3px rgba(16, 24, 40, 0.15)' },
  title: { ...textStyles.link, color: Colors.gray_500 },
  currentTitle: { color: Colors.blue_primary },
});
