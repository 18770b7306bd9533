/*
 * Draws one search result as a pressable row that leads to its topic. The title goes through
 * stringToHTML once and then serves as heading, as accessible name and as the title for the
 * UTDDetail screen, while slugOf cuts the slug out of the result's address.
 */
import { StyleSheet, Text } from 'react-native';
import type { UtdSearchResult } from '../../../api/records/clinicalReference';
import { Touchable } from '../../../Components/buttons/Touchable';
import { HtmlView } from '../../../Components/texts/HtmlView';
import { textStyles } from '../../../Components/texts/textStyles';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { Colors } from '../../../utils/colors';
import { stringToHTML } from '../../../utils/text';
import { windowWidth } from '../../../utils/window';
import { slugOf } from '../records';

/**
 * Used as the row's side padding and taken off the window width twice, so both must change
 * together: a window of 375 leaves the snippet 327.
 */
const MARGIN = 24;
const look = { color: Colors.gray_600 };

/** A passage that was found, below the title of its topic. */
export const ResultRow = ({ result }: { result: UtdSearchResult }) => {
  const { navigate } = useOwnScreen();
  const title = stringToHTML(result.title);
  return (
    <Touchable
      aria-label={title}
      onPress={() => navigate('UTDDetail', { title, slug: slugOf(result.url) })}
      style={styles.row}
    >
      <Text style={textStyles.title}>{title}</Text>
      <HtmlView isPlain html={result.snippet} style={look} width={windowWidth - 2 * MARGIN} />
    </Touchable>
  );
};

const styles = StyleSheet.create({
  row: {
    borderBottomColor: Colors.gray_300,
    borderBottomWidth: 1,
    gap: 4,
    paddingHorizontal: MARGIN,
    paddingVertical: 14,
  },
});
