/*
 * Offers the history of the chosen item, and editing if it is the doctor's own. The item also
 * opens the sheet: it is visible as long as `item` is set, so the caller has to clear it in
 * `onClose`. Both actions close the sheet before they navigate.
 */
import { StyleSheet, View } from 'react-native';
import { MenuEntry } from '../../../Components/buttons/MenuEntry';
import { BottomSheet } from '../../../Components/dialogs/BottomSheet';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { Colors } from '../../../utils/colors';
import type { CurrentItem } from '../records';

type Props = { item?: CurrentItem; onClose: () => void };

/** What can be done with a topic or a comment; a doctor changes only his own. */
export const OptionSheet = ({ item, onClose }: Props) => {
  const { navigate } = useOwnScreen();
  const t = useText();

  // `item` is the one of this render: it can still be passed on after `onClose` has cleared the
  // caller's.
  const openHistory = () => {
    onClose();
    if (item) navigate('TopicHistory', { topicItem: item });
  };

  // An item counts as a comment unless it is marked as the topic. `TopicThread` marks only the
  // topic, so a comment has `thisIsTheTopic` undefined and `isComment` becomes true.
  const openEditor = () => {
    onClose();
    if (item)
      navigate('TopicCreate', {
        id: item.ID,
        isComment: !item.thisIsTheTopic,
        note: item.content,
      });
  };

  return (
    <BottomSheet visible={!!item} onClose={onClose} label={t('Topic.options')}>
      <MenuEntry icon={Images.HISTORY_DARKGRAY} tx="Topic.history" onPress={openHistory} />
      {item?.isMine ? (
        <>
          <View style={styles.line} />
          <MenuEntry icon={Images.PEN_DARKGRAY} tx="Topic.edit" onPress={openEditor} />
        </>
      ) : null}
    </BottomSheet>
  );
};

const styles = StyleSheet.create({
  line: { backgroundColor: Colors.gray_300, height: StyleSheet.hairlineWidth },
});
