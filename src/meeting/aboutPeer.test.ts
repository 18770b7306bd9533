/*
 * Checks which avatars `aboutOf` keeps: a storage path and full addresses stay, while a malformed
 * address or an array becomes undefined without touching `isHandRaised`.
 */
import { aboutOf } from './aboutPeer';

test.each([
  ['storage/doctors/anh.png', true],
  ['http://localhost:4000/storage/anh.png', true],
  ['https://cdn.test/anh.png', true],
  ['//cdn.test/https:', false],
  [['https://cdn.test/anh.png'], false],
])('a portrait at %s is shown: %s', (avatar, isShown) => {
  const metadata = JSON.stringify({ avatar, isHandRaised: true });
  expect(aboutOf({ metadata })).toEqual({
    avatar: isShown ? avatar : undefined,
    isHandRaised: true,
  });
});
