/*
 * Checks that the 32 digits after `CA` become a lower-case id, and that a shorter sid gets a new
 * one.
 */
import { uuidOfCall } from './uuidOfCall';

jest.mock('../../utils/newUUID', () => ({ newUUID: () => 'new' }));

it('gives a call the id under which an iPhone has shown its push', () => {
  expect(uuidOfCall('CA0123456789ABCDEF0123456789abcdef')).toBe(
    '01234567-89ab-cdef-0123-456789abcdef',
  );
  expect(uuidOfCall('CA1')).toBe('new');
});
