/*
 * Lists the people a meeting is for and marks with a dot which of them are in the video room. The
 * list is read from the server while the sheet is visible; presence comes from the live peers.
 * Both meet where a peer's `identity`, read as a number, equals a member's `user_id`. Presence is
 * worked out on each render, so the dots follow the peers without another request.
 */
import { useQuery } from '@tanstack/react-query';
import { FlatList, StyleSheet, View } from 'react-native';
import { backEnd } from '../../../../api/backEnd';
import { BottomSheet } from '../../../../Components/dialogs/BottomSheet';
import { EmptyList } from '../../../../Components/lists/EmptyList';
import { Loaded } from '../../../../Components/lists/Loaded';
import { PersonRow } from '../../../../Components/lists/PersonRow';
import { useText } from '../../../../i18n/useText';
import type { Peer } from '../../../../platform/videoRooms/records';
import { Colors } from '../../../../utils/colors';

type Props = { visible: boolean; onClose: () => void; roomId: number; peers: readonly Peer[] };

/** Whom the meeting is for, and who of them is there */
export const MembersSheet = ({ visible, onClose, roomId, peers }: Props) => {
  const t = useText();
  // Not a `useScreenQuery`, because the meeting lies above all screens and belongs to none.
  const query = useQuery({
    queryKey: ['TwilioMeet', roomId],
    queryFn: () => backEnd().getMeetingDetailsGo(roomId),
    enabled: visible,
  });
  // A `Set` compares without converting, so the identity "57" has to become 57 to match the
  // `user_id` 57. An identity that isn't a number becomes NaN and matches no member, but still
  // counts in `size` and so lets the dots appear.
  const present = new Set(peers.map(({ identity }) => Number(identity)));
  return (
    <BottomSheet
      hasTitle
      visible={visible}
      onClose={onClose}
      label={t('common.participant')}
      ownScroll
      style={styles.sheet}
    >
      <View style={styles.list}>
        <Loaded isPart query={query} empty={<EmptyList />}>
          {({ members }) => (
            <FlatList
              data={members}
              keyExtractor={({ user_id }) => String(user_id)}
              renderItem={({ item: { user, user_id, doctor } }) => (
                <PersonRow avatar={user?.avatar} name={user?.name || user?.email || doctor?.name}>
                  {/* Before the doctor is in the room, it isn't known who is there. */}
                  {present.size > 0 ? (
                    <View
                      role="img"
                      aria-label={t(present.has(user_id) ? 'Meeting.present' : 'Meeting.away')}
                      style={[styles.dot, present.has(user_id) && styles.present]}
                    />
                  ) : null}
                </PersonRow>
              )}
            />
          )}
        </Loaded>
      </View>
    </BottomSheet>
  );
};

/**
 * The sheet's fixed share of the height gives the `flex: 1` list bounds within which it can
 * scroll.
 */
const styles = StyleSheet.create({
  sheet: { height: '70%' },
  list: { flex: 1 },
  dot: { backgroundColor: Colors.gray_350, borderRadius: 6, height: 12, width: 12 },
  present: { backgroundColor: Colors.green_430 },
});
