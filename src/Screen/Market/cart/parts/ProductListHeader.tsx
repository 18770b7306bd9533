import { StyleSheet, Text, View } from 'react-native';
import { TextButton } from '../../../../Components/buttons/TextButton';
import { textStyles } from '../../../../Components/texts/textStyles';
import { useOwnScreen } from '../../../../navigation/useOwnScreen';
import type { TagItem } from '../../records';

/** Above a few products of a group, with the way to all of them. */
export const ProductListHeader = ({ item }: { item: TagItem }) => {
  const { navigate } = useOwnScreen();
  return (
    <View style={styles.row}>
      <Text role="heading" style={styles.title}>
        {item.title}
      </Text>
      <TextButton
        tx="WorkspaceScreen.seeAll"
        onPress={() => navigate('SearchProduct', { tagItem: item })}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', gap: 16, justifyContent: 'space-between' },
  title: { ...textStyles.heading, flexShrink: 1 },
});
