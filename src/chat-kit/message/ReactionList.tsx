import { Pressable, StyleSheet, View } from 'react-native';
import { useText } from '../../i18n/useText';
import type { ChatMessage } from '../../platform/chat/records';
import { useClient } from '../base/ChatContext';
import { colors } from '../base/theme';
import { Icon } from '../icons/Icon';
import { reactionsOf } from './reactions';

/** How far it rises above the message */
export const RISE = 16;
const HEIGHT = 28;
const ICON = 16;
/** Up to the size that a thumb finds */
const REACH = 8;

type Props = {
  message: ChatMessage;
  isOwn: boolean;
  onPress: () => void;
  /** Of the message: it covers much of a short one. */
  onLongPress?: () => void;
};

/** The kinds of reactions to a message, at its upper corner */
export const ReactionList = ({ message, isOwn, onPress, onLongPress }: Props) => {
  const t = useText();
  const { userID } = useClient();
  const reactions = reactionsOf(message.latest_reactions, userID);
  if (reactions.length === 0) return null;
  const look = {
    backgroundColor: isOwn ? colors.white : colors.grey_gainsboro,
    borderColor: isOwn ? colors.grey_gainsboro : colors.white,
  };
  return (
    <View style={[styles.edge, isOwn ? styles.ownEdge : styles.otherEdge]}>
      <Pressable
        role="button"
        aria-label={reactions.map(({ name }) => t(name)).join(', ')}
        onPress={onPress}
        onLongPress={onLongPress}
        style={[styles.reach, isOwn ? styles.left : styles.right]}
      >
        <View style={[styles.bubble, look]}>
          {reactions.map((reaction) => (
            <Icon
              key={reaction.type}
              name={reaction.icon}
              pathFill={reaction.isOwn ? colors.accent_blue : colors.grey}
              width={ICON}
              height={ICON}
            />
          ))}
        </View>
        <View style={[styles.tail, isOwn ? styles.tailLeft : styles.tailRight, look]} />
      </Pressable>
    </View>
  );
};

const styles = StyleSheet.create({
  // Above a short message many reactions grow towards the middle of the screen, not beyond its edge.
  edge: {
    flexDirection: 'row',
    minWidth: '100%',
    pointerEvents: 'box-none',
    position: 'absolute',
    top: -RISE - REACH,
    zIndex: 1,
  },
  ownEdge: { right: 0 },
  otherEdge: { justifyContent: 'flex-end', left: 0 },
  reach: { padding: REACH },
  left: { marginLeft: -12 - REACH },
  right: { marginRight: -12 - REACH },
  bubble: {
    alignItems: 'center',
    borderRadius: HEIGHT / 2,
    borderWidth: 2,
    flexDirection: 'row',
    gap: 6,
    height: HEIGHT,
    minWidth: HEIGHT,
    paddingHorizontal: 6,
  },
  tail: { borderRadius: 4, borderWidth: 1, height: 7, position: 'absolute', top: 34, width: 7 },
  tailLeft: { left: 24 },
  tailRight: { right: 24 },
});
