/*
 * Checks that nested names are tamed while message text stays unchanged.
 */
import { tameNames } from './tameNames';

it('lets no name turn or hide what stands beside it, wherever it comes along', () => {
  // Builds fresh data per call, as `tameNames` changes its argument.
  const received = (name: string) => ({
    channel: { name },
    messages: [{ text: 'Một\nhai', mentioned_users: [{ name }], user: undefined }, null],
  });
  expect(tameNames(received('Khoa\n\u202eE'))).toEqual(received('Khoa E'));
});
