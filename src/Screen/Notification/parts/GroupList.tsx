/*
 * Shows the fixed list of notice groups as rows that lead to the notices of one group. The rows
 * come from `noticeGroups` and stand there at once, while the unread numbers come from a query and
 * are matched to the rows by `type`. A row's press passes that same `type` on to
 * `NotificationScreen`, so it ties together the row, its number and the list it opens.
 */
import { Image, RefreshControl, ScrollView, StyleSheet, View } from 'react-native';
import { Loaded } from '../../../Components/lists/Loaded';
import { PressableRow } from '../../../Components/lists/PressableRow';
import { usePull } from '../../../Components/lists/usePull';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { useNoticeCounts } from '../queries';
import { noticeGroups } from '../records';
import { CountBadge } from './CountBadge';

/** The groups of notices, each with the number of unread ones. */
export const GroupList = () => {
  const { navigate } = useOwnScreen();
  // A group without an entry in the answer gets an undefined count, and so no badge, just as one
  // with 0. The same holds for every group until the first answer is there.
  const counts = useNoticeCounts();
  // Pulling the list down reads the numbers again; the groups themselves are constant.
  const pull = usePull(counts.refetch);

  return (
    <ScrollView refreshControl={<RefreshControl {...pull} />} contentContainerStyle={styles.list}>
      {noticeGroups.map(({ type, icon, title, subtitle }) => (
        <PressableRow
          key={type}
          onPress={() => navigate('NotificationScreen', { type, from: 'AccountScreen' })}
          style={styles.row}
        >
          <Image source={Images[icon]} style={styles.icon} />
          <View style={styles.texts}>
            <TranslatedText tx={title} numberOfLines={1} style={textStyles.strong} />
            <TranslatedText tx={subtitle} numberOfLines={1} style={textStyles.quiet} />
          </View>
          <CountBadge count={counts.data?.find((entry) => entry.type === type)?.count} />
          <Image source={Images.ARROW_RIGHT} style={styles.arrow} />
        </PressableRow>
      ))}
      {/* Without the numbers all would look read. */}
      <Loaded isPart query={counts}>
        {() => null}
      </Loaded>
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  list: { paddingVertical: 8 },
  row: { minHeight: 72 },
  icon: { height: 36, width: 36 },
  texts: { flex: 1, gap: 4 },
  arrow: { height: 16, width: 16 },
});
