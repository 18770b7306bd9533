/*
 * Shows a person as a round picture of the given size: the avatar from his metadata, or a coloured
 * disc with up to two letters of his name. The lists, the stage and the small picture share it.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Avatar } from '../../../../Components/pictures/Avatar';
import { Images } from '../../../../Image/Images';
import { aboutOf } from '../../../../meeting/aboutPeer';
import type { Peer } from '../../../../platform/videoRooms/records';
import { Colors } from '../../../../utils/colors';
import { FontPicker } from '../../../../utils/FontPicker';
import { twoLettersOf } from '../people';
import { roomColors } from '../roomColors';

/**
 * Without a peer, the name counts as empty and the disc has no letters.
 */
type Props = { peer?: Pick<Peer, 'name' | 'metadata'>; size: number };

/** His portrait, else his initials */
export const PersonPicture = ({ peer, size }: Props) => {
  const { avatar } = aboutOf(peer);
  if (avatar) return <Avatar path={avatar} fallback={Images.DEFAULT_USER} size={size} />;
  return (
    <View style={[styles.disc, { borderRadius: size / 2, height: size, width: size }]}>
      <Text style={[styles.initials, { fontSize: size * 0.36 }]}>
        {twoLettersOf(peer?.name ?? '')}
      </Text>
    </View>
  );
};

/**
 * Size, radius and font depend on the size prop and are set inline: 96 gives a radius of 48 and
 * letters of 34.56.
 */
const styles = StyleSheet.create({
  disc: { alignItems: 'center', backgroundColor: roomColors.person, justifyContent: 'center' },
  initials: { color: Colors.white, fontFamily: FontPicker.bold },
});
