import { withoutSecrets } from './withoutSecrets';

test.each([
  ['Authorization: Bearer 3f9a', 'Authorization: •••'],
  ['sent with Bearer 3f9a.x and failed', 'sent with Bearer ••• and failed'],
  ['token eyJhbGciOi.eyJleHAi.sig-1 refused', 'token ••• refused'],
  ['{"refresh_token":"a b","id":7}', '{"refresh_token":•••,"id":7}'],
  ['/socket?token=3f9a&room=7', '/socket?token=•••&room=7'],
  ['password = "x y", next', 'password = •••, next'],
  ['App has come to the foreground!', 'App has come to the foreground!'],
])('%s', (line, written) => {
  expect(withoutSecrets(line)).toBe(written);
});
