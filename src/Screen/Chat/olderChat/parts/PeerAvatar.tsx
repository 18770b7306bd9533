/*
 * Draws a colleague's picture with a dot in its lower right corner that follows useIsPeerOnline.
 */
import { StyleSheet, View } from 'react-native';
import { Avatar } from '../../../../Components/pictures/Avatar';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { Colors } from '../../../../utils/colors';
import { useIsPeerOnline } from '../queries';
import type { Peer } from '../records';

/** A colleague's picture, with a green dot while he has the older chat open. */
export const PeerAvatar = ({ peer, size }: { peer: Peer; size: number }) => {
  const t = useText();
  const isOnline = useIsPeerOnline(peer);
  // The dot is drawn in both states: gray at first, with the online style later in the array
  // turning it green. Colour says nothing to a screen reader, so it gets a label while online and
  // is hidden from it otherwise.
  return (
    <View>
      <Avatar path={peer.avatar} fallback={Images.DOCTORDEFAULT} size={size} />
      <View
        role="img"
        aria-label={isOnline ? t('Channel.online') : undefined}
        aria-hidden={!isOnline}
        style={[styles.dot, isOnline && styles.online]}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  dot: {
    backgroundColor: Colors.gray_355,
    borderColor: Colors.white,
    borderRadius: 6,
    borderWidth: 1,
    bottom: 0,
    height: 12,
    position: 'absolute',
    right: 0,
    width: 12,
  },
  online: { backgroundColor: Colors.green_570 },
});
