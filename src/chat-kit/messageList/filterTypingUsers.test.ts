/*
 * Checks whom `filterTypingUsers` names in the channel and in a thread, given typing events keyed
 * by user id.
 */
import { filterTypingUsers } from './useTypingString';

const types = (id: string, name?: string, parent_id?: string) => ({
  [id]: { type: 'typing.start', user: { id, name }, parent_id },
});

test('whoever writes elsewhere, or is the doctor himself, is not named', () => {
  const typing = {
    ...types('1', 'Anh'),
    ...types('7', 'Lan'),
    ...types('8', 'Đức', 'thread'),
    ...types('9'),
  };
  // '1' is the reader himself; '9' has no name, so his id stands in.
  const named = (thread?: { id: string }) => filterTypingUsers({ typing, ownId: '1', thread });
  expect([named(), named({ id: 'thread' }), named({ id: 'other' })]).toEqual([
    ['Lan', '9'],
    ['Đức'],
    [],
  ]);
});
