import { aboutOf } from './aboutPeer';

test.each([
  ['storage/doctors/anh.png', true],
  ['http://localhost:4000/storage/anh.png', true],
  ['https://evil.test/x.png', false],
  ['//evil.test/https:', false],
  [['https://evil.test/x.png'], false],
])('a portrait at %s comes from the own servers: %s', (avatar, isOwn) => {
  const metadata = JSON.stringify({ avatar, isHandRaised: true });
  expect(aboutOf({ metadata })).toEqual({ avatar: isOwn ? avatar : undefined, isHandRaised: true });
});
