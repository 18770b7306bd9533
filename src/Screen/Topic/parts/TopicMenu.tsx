/*
 * Lists the actions for the chosen item in a `MenuSheet`, which is open as long as `item` is set.
 * The entries only navigate, and take `patient` along for the next screen; closing is left to the
 * sheet, which gets `onClose`.
 */
import { MenuSheet } from '../../../Components/dialogs/MenuSheet';
import { Images } from '../../../Image/Images';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import type { CurrentItem } from '../records';

type Props = { item?: CurrentItem; patient?: string; onClose: () => void };

/** What can be done with a topic or a comment; a doctor changes only his own. */
export const TopicMenu = ({ item, patient, onClose }: Props) => {
  const { navigate } = useOwnScreen();
  return (
    <MenuSheet
      visible={!!item}
      onClose={onClose}
      entries={[
        {
          icon: Images.HISTORY_DARKGRAY,
          tx: 'Topic.history',
          // `item` may be undefined here, as this entry is listed even while the sheet is hidden.
          onPress: () => item && navigate('TopicHistory', { topicItem: item, patient }),
        },
        item?.isMine && {
          icon: Images.PEN_DARKGRAY,
          tx: 'Topic.edit',
          // Listed only for the doctor's own item. Without the topic's mark, `isComment` is true.
          onPress: () =>
            navigate('TopicCreate', {
              id: item.ID,
              isComment: !item.thisIsTheTopic,
              note: item.content,
              patient,
            }),
        },
      ]}
    />
  );
};
