import type { Peer } from '../../../../platform/videoRooms/records';

const emojis = new Map([
  ['+1', '👍'],
  ['-1', '👎'],
  ['wave', '👋'],
  ['clap', '👏'],
  ['fire', '🔥'],
  ['tada', '🎉'],
  ['heart_eyes', '😍'],
  ['joy', '😂'],
  ['open_mouth', '😮'],
  ['sob', '😭'],
]);

type Reaction = { type?: string; senderId?: string; emojiId?: string };

/** The text that viewers see for an event of the stream, like "Lan 👏". Only reactions have one. */
export const cueNotice = (payload: string, peers: readonly Peer[]) => {
  let cue: Reaction | null;
  try {
    cue = JSON.parse(payload);
  } catch (failure) {
    return `HLS Cue Payload is not JSON: ${failure}`;
  }
  if (cue?.type !== 'EMOJI_REACTION') return undefined;
  const emoji = emojis.get(cue.emojiId ?? '') ?? '👍';
  const sender = peers.find(({ peerID }) => peerID === cue.senderId);
  return sender ? `${sender.name} ${emoji}` : emoji;
};
