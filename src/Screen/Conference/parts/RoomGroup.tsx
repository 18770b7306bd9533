/*
 * Shows a titled group of room cards that a press on the header opens or closes. The open state
 * lives here, so groups on the same page fold independently. `groupId` goes to the cards for their
 * picture, and `conferenceID` travels on to the detail page when a room is opened.
 */
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import type { ConferenceCircle } from '../../../api/records/conferences';
import type { GivenId } from '../../../api/records/values';
import { Touchable } from '../../../Components/buttons/Touchable';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { withCount } from '../../../utils/counts';
import { ConferenceCircleCard } from '../shared/ConferenceCircleCard';

type Props = {
  title: string;
  /**
   * The header counts this whole list, also while the group is closed. Each `id` has to be unique
   * here, since it is the key of its card.
   */
  rooms: ConferenceCircle[];
  /** Chooses the picture of the cards */
  groupId: number;
  /**
   * May be missing; the detail page then gets undefined for it.
   */
  conferenceID?: GivenId;
  /**
   * Read for the first render alone. A later change of this prop doesn't open or close a group
   * that is already on the page.
   */
  isOpenAtFirst: boolean;
};

/** Rooms of a conference below a title that opens and closes them. */
export const RoomGroup = ({ title, rooms, groupId, conferenceID, isOpenAtFirst }: Props) => {
  const { navigate } = useOwnScreen();
  const [isOpen, setOpen] = useState(isOpenAtFirst);
  // Closing removes the cards instead of hiding them, so they are built anew on opening and lose
  // any state of their own. `aria-expanded` tells a screen reader what the triangle shows by
  // turning.
  return (
    <View>
      <Touchable aria-expanded={isOpen} onPress={() => setOpen(!isOpen)} style={styles.header}>
        <TranslatedText text={withCount(title, rooms.length)} style={styles.title} />
        <Image
          source={Images.triangle_black}
          resizeMode="contain"
          style={[styles.triangle, !isOpen && styles.closed]}
        />
      </Touchable>
      {isOpen ? (
        <View style={styles.rooms}>
          {rooms.map((room) => (
            <ConferenceCircleCard
              key={room.id}
              item={room}
              groupId={groupId}
              onPress={() =>
                navigate('ConferenceDetail', { circle_id: room.id, isMember: true, conferenceID })
              }
            />
          ))}
        </View>
      ) : null}
    </View>
  );
};

/**
 * `closed` turns the triangle by 270 degrees, a quarter turn to the left, so one picture does for
 * both states. The title's `flex` pushes it to the right edge.
 */
const styles = StyleSheet.create({
  header: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 12,
    justifyContent: 'space-between',
    minHeight: 48,
  },
  title: { ...textStyles.heading, flex: 1 },
  triangle: { height: 12, marginRight: 4, width: 12 },
  closed: { transform: [{ rotate: '270deg' }] },
  rooms: { gap: 16, paddingBottom: 12, paddingTop: 8 },
});
