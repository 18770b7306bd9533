/*
 * Lets the doctor pick presenters from a circle, with the founder as the header of a paged list of
 * specialists. Both kinds of row are made by the same candidate function, which marks those
 * already in presenters. The list of presenters belongs to the caller: a tap hands over a changed
 * list and closes the sheet, so several presenters are picked by opening it several times.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import type { CircleUserInfo } from '../../../../api/records/circles';
import type { GivenId, Id } from '../../../../api/records/values';
import { PagedList } from '../../../../Components/lists/PagedList';
import { PressableRow } from '../../../../Components/lists/PressableRow';
import { Avatar } from '../../../../Components/pictures/Avatar';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import { toggled } from '../../../../utils/toggled';
import { windowHeight } from '../../../../utils/window';
import { useCircle, useCircleMembers } from '../../queries';
import type { Presenter } from '../SessionForm';
import { PickerSheet } from './PickerSheet';

type Props = {
  visible: boolean;
  circleId: GivenId;
  presenters: Presenter[];
  /**
   * Receives the whole new list, not just the person tapped.
   */
  onChange: (presenters: Presenter[]) => void;
  onClose: () => void;
};

/** The circle's founder and its specialists; a tap takes one in or out. */
export const ModalPickPresenter = ({ visible, circleId, presenters, onChange, onClose }: Props) => {
  // Undefined until the circle has arrived; the list then has no header.
  const founder = useCircle(circleId).data?.seed_info;
  const members = useCircleMembers(circleId, 'specialists');

  // The object made here is new on each tap, so it could never be found in the list by identity.
  // That is why toggled gets user_id as the key to compare by.
  const choose = (user_id: Id, name: string) => {
    onChange(toggled(presenters, { user_id, name }, (presenter) => presenter.user_id));
    onClose();
  };

  // Takes a partial record because a member may come without user_info, which the list replaces by
  // an empty object. With no id there is nobody to choose, so an empty view stands in for the row.
  const candidate = ({ id, name = '', avatar }: Partial<CircleUserInfo>) =>
    id === undefined ? (
      <View />
    ) : (
      <Candidate
        name={name}
        avatar={avatar}
        isChosen={presenters.some(({ user_id }) => user_id === id)}
        onPress={() => choose(id, name)}
      />
    );

  return (
    <PickerSheet tx="circle.presenter" visible={visible} onClose={onClose} ownScroll>
      <View style={styles.list}>
        <PagedList
          pages={members}
          header={founder ? candidate(founder) : undefined}
          emptyComponent={<View />}
          renderRow={({ user_info = {} }) => candidate(user_info)}
        />
      </View>
    </PickerSheet>
  );
};

type CandidateProps = {
  name: string;
  avatar?: string | null;
  isChosen: boolean;
  onPress: () => void;
};

const Candidate = ({ name, avatar, isChosen, onPress }: CandidateProps) => (
  <PressableRow role="checkbox" aria-checked={isChosen} onPress={onPress}>
    <Avatar path={avatar} fallback={Images.DOCTORDEFAULT} size={36} />
    <Text numberOfLines={2} style={styles.name}>
      {name}
    </Text>
    {isChosen ? <Image source={Images.CHECKED} resizeMode="contain" style={styles.mark} /> : null}
  </PressableRow>
);

/**
 * Half the window's height whatever the number of members, though it may shrink if the sheet has
 * less room.
 */
const styles = StyleSheet.create({
  list: { flexShrink: 1, height: windowHeight * 0.5 },
  name: { ...textStyles.strong, flex: 1 },
  mark: { height: 20, width: 20 },
});
