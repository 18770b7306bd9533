/*
 * Draws a heading row whose link opens the product search for the same group. The whole `TagItem`
 * is handed over as a route parameter, not just its title, so the search screen knows which group
 * to list.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { textStyles } from '../../../Components/texts/textStyles';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import type { TagItem } from '../records';

/** Above a few products of a group, with the way to all of them. */
export const ProductListHeader = ({ item }: { item: TagItem }) => {
  const { navigate } = useOwnScreen();
  return (
    <View style={styles.row}>
      <Text role="heading" style={styles.title}>
        {item.title}
      </Text>
      <Pressable
        role="link"
        onPress={() => navigate('SearchProduct', { tagItem: item })}
        style={styles.link}
      >
        <TranslatedText tx="WorkspaceScreen.seeAll" style={textStyles.link} />
      </Pressable>
    </View>
  );
};

/**
 * The title may shrink, so a long one wraps rather than pushing the link off the row. The link's
 * height and left padding enlarge the area that reacts to a finger beyond its short text.
 */
const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', justifyContent: 'space-between' },
  title: { ...textStyles.heading, flexShrink: 1 },
  link: { justifyContent: 'center', minHeight: 44, paddingLeft: 16 },
});
