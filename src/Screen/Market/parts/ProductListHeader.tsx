import { Pressable, StyleSheet, Text, View } from 'react-native';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { FontPicker } from '../../../Image/FontPicker';
import { navigate } from '../../../navigation/navigationService';
import { Colors } from '../../../utils/colors';
import { normalize } from '../../../utils/normalize';
import type { TagItem } from '../records';

/** Above a few products of a group, with the way to all of them. */
export const ProductListHeader = ({ item }: { item: TagItem }) => (
  <View style={styles.row}>
    <Text role="heading" style={styles.title}>
      {item.title}
    </Text>
    <Pressable
      role="link"
      onPress={() => navigate('SearchProduct', { tagItem: item })}
      style={styles.link}
    >
      <TranslatedText tx="WorkspaceScreen.seeAll" style={styles.all} />
    </Pressable>
  </View>
);

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', justifyContent: 'space-between' },
  title: {
    color: Colors.neutral_90,
    flexShrink: 1,
    fontFamily: FontPicker.Inter.semiBold,
    fontSize: normalize(16),
  },
  link: { justifyContent: 'center', minHeight: 44, paddingLeft: 16 },
  all: { color: Colors.blue_5, fontFamily: FontPicker.bold, fontSize: normalize(14) },
});
