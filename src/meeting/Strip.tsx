/*
 * Lays out a small square tile for each node in a row or a column that scrolls, as tabs of which
 * the followed one is selected. The strip doesn't remember the choice: a tap hands the node's id
 * to onFollow, and the mark moves once the caller passes that id back as followedId.
 */
import { Pressable, ScrollView, StyleSheet } from 'react-native';
import { TranslatedText } from '../Components/texts/TranslatedText';
import { whiteTexts } from '../Components/texts/whiteTexts';
import { useText } from '../i18n/useText';
import type { MediaShelf } from '../platform/videoRooms/MediaShelf';
import { Colors } from '../utils/colors';
import { MeetingTile } from './MeetingTile';
import { nameOnTile } from './nameOnTile';
import type { Nodes } from './peerTrackNodes';
import { stageColors } from './stageColors';

type Props = {
  nodes: Nodes;
  media?: MediaShelf;
  /**
   * Matches the id of a node. Left out, or when its node is gone, no tile is marked.
   */
  followedId?: string;
  onFollow: (id: string) => void;
  /** Stands there in place of the picture of whom the doctor follows. */
  followedText?: string;
  /** One below the other */
  isVertical?: boolean;
};

/** Those in the meeting; a tap brings one of them onto the stage. */
export const Strip = ({ nodes, media, followedId, onFollow, ...look }: Props) => {
  const t = useText();
  return (
    <ScrollView
      horizontal={!look.isVertical}
      role="tablist"
      showsHorizontalScrollIndicator={false}
      showsVerticalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.tiles}
    >
      {nodes.map((node) => {
        // Decides the white border, what a screen reader calls selected, and whether the text may
        // replace the picture.
        const isFollowed = node.id === followedId;
        // The text replaces the picture only on the followed tile, and not when that is the doctor
        // himself: his own small picture stays, even while he follows himself.
        return (
          <Pressable
            key={node.id}
            role="tab"
            aria-label={nameOnTile(node, t)}
            aria-selected={isFollowed}
            onPress={() => onFollow(node.id)}
            style={[styles.tile, isFollowed && styles.followed]}
          >
            {look.followedText && isFollowed && !node.peer.isLocal ? (
              <TranslatedText text={look.followedText} style={styles.text} />
            ) : (
              <MeetingTile node={node} media={media} size="small" />
            )}
          </Pressable>
        );
      })}
    </ScrollView>
  );
};

/**
 * Every tile has a border 1 wide, and following merely changes its colour, so the pictures don't
 * shift when the choice moves. With flexGrow at 0, the scroll view takes no more room than its
 * tiles need, where it would otherwise grow.
 */
const styles = StyleSheet.create({
  strip: { flexGrow: 0, marginTop: 4 },
  tiles: { gap: 4, paddingHorizontal: 4 },
  tile: {
    alignItems: 'center',
    borderColor: stageColors.background,
    borderRadius: 8,
    borderWidth: 1,
    height: 90,
    justifyContent: 'center',
    overflow: 'hidden',
    width: 90,
  },
  followed: { borderColor: Colors.white },
  text: { ...whiteTexts.caption, textAlign: 'center' },
});
