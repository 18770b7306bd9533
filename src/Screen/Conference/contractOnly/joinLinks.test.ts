/*
 * Checks which texts count as web addresses and which of those lead to our own rooms, and that
 * long input doesn't stall the pattern.
 */
import { endsSoon } from '../../../testing/endsSoon';
import { getMeetingUrl, isJoinLink, validateUrl } from './joinLinks';

// Fixes the host, so that the table below doesn't depend on the real settings.
jest.mock('../../../utils/settings', () => ({
  settings: { joinURL: 'https://hop.zeva.test', sampleRoomCode: 'abc-def-ghi' },
}));

// Columns: the text, whether it has the form of an address, whether it is accepted. The bare host
// fails the last one because a slash must follow it; with a port, a colon stands there instead.
test.each([
  ['https://hop.zeva.test/streaming/meeting/abc-def-ghi', true, true],
  ['HTTP://HOP.ZEVA.TEST/meeting/a?skip=1&b=%20#top', true, true],
  ['hop.zeva.test/', true, true],
  ['https://hop.zeva.test', true, false],
  ['https://hop.zeva.test:8443/meeting/a', true, false],
  ['https://hop.zeva.test.evil.test/meeting/a', true, false],
  ['https://evil.test/hop.zeva.test/meeting/a', true, false],
  ['https://evil.test/?to=hop.zeva.test', true, false],
  ['http://10.0.0.7:4000/a', true, false],
  ['https://evil.test@hop.zeva.test/meeting/a', false, false],
  ['https://evil.test\\@hop.zeva.test/', false, false],
  ['javascript:alert(1)//hop.zeva.test/', false, false],
  ['zevapro://hop.zeva.test/meeting/a', false, false],
  ['https://zeva.t/meeting', false, false],
  ['https://-zeva.test/', false, false],
  ['Phòng họp 3', false, false],
  ['', false, false],
])('%s', (link, isAddress, isAccepted) => {
  expect([validateUrl(link), isJoinLink(link)]).toEqual([isAddress, isAccepted]);
});

test('the link in the field at first is one of ours, and a long text is judged at once', () => {
  expect(isJoinLink(getMeetingUrl())).toBe(true);
  // The final "!" makes the match fail, which is when a pattern with several ways to split the
  // text would backtrack for very long.
  expect(endsSoon(() => validateUrl(`${'a'.repeat(500_000)}!`))).toBe(false);
  expect(endsSoon(() => validateUrl(`${'a-'.repeat(500_000)}!`))).toBe(false);
});
