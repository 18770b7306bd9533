/*
 * Checks which text, if any, a cue gives, from whole reactions down to payloads that aren't JSON.
 */
import type { Peer } from '../../../../platform/videoRooms/records';
import { cueNotice } from './cueNotice';

const peers = [{ peerID: 'lan', name: 'Lê Thị Lan' }] as Peer[];
const reaction = { type: 'EMOJI_REACTION', senderId: 'lan', emojiId: 'clap' };

// The name "constructor" must not find something that objects inherit; it gets the thumb like any
// unknown emoji. The last row is valid JSON too, but holds no object.
it.each([
  [reaction, 'Lê Thị Lan 👏'],
  [{ ...reaction, emojiId: 'constructor' }, 'Lê Thị Lan 👍'],
  [{ ...reaction, senderId: 'gone' }, '👏'],
  [{ ...reaction, type: 'POLL' }, undefined],
  [{}, undefined],
  [null, undefined],
])('of what comes with a stream, viewers read reactions (%#)', (cue, expected) => {
  expect(cueNotice(JSON.stringify(cue), peers)).toBe(expected);
});

test('something else than JSON is told, and ends nothing', () => {
  expect(cueNotice('xin chào', peers)).toMatch(/^HLS Cue Payload is not JSON: SyntaxError/);
});
