/*
 * Listens to the room's changes and shows the newest cue as a short notice over the stream. Each
 * new notice replaces the one before and starts the time anew, so there is no queue.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import type { RoomAccess } from '../../../../meeting/useRoom';
import type { Peer } from '../../../../platform/videoRooms/records';
import { roomColors } from '../roomColors';
import { roomTexts } from '../roomTexts';
import { cueNotice } from './cueNotice';

/** Milliseconds */
const VISIBLE_TIME = 3500;

type Props = { room?: RoomAccess; peers: readonly Peer[] };

/**
 * The latest reaction to the stream. It isn't a toast: a whole hall may clap at once, which would
 * hide the app's own messages.
 */
export const HLSPlayerEmoticons = ({ room, peers }: Props) => {
  // The text is wrapped in an object, so that the same reaction twice counts as a change and is
  // shown for the full time again.
  const [notice, setNotice] = useState<{ text: string }>();
  // Holds the current peers for the listener, which needn't subscribe again whenever somebody
  // comes or goes.
  const latest = useRef(peers);
  latest.current = peers;

  useEffect(
    () =>
      room?.subscribe((change) => {
        const text = change.event === 'cue' && cueNotice(change.payload, latest.current);
        if (text) setNotice({ text });
      }),
    [room],
  );

  // A new notice clears the old timer first: one that follows after 2000 ms is visible until 5500
  // ms, not 3500.
  useEffect(() => {
    if (!notice) return;
    const timer = setTimeout(() => setNotice(undefined), VISIBLE_TIME);
    return () => clearTimeout(timer);
  }, [notice]);

  return notice ? (
    <Text role="status" numberOfLines={2} style={styles.notice}>
      {notice.text}
    </Text>
  ) : null;
};

const styles = StyleSheet.create({
  notice: {
    ...roomTexts.reading,
    alignSelf: 'center',
    backgroundColor: roomColors.raised,
    borderRadius: 20,
    maxWidth: '90%',
    overflow: 'hidden',
    paddingHorizontal: 16,
    paddingVertical: 8,
    pointerEvents: 'none',
    position: 'absolute',
    top: 12,
    zIndex: 1,
  },
});
