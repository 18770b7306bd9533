/*
 * Checks that a missing time gives a dash, with or without a format.
 */
import { timeSince } from './timeSince';

it('says nothing of a time that the server has left out', () => {
  expect([timeSince(undefined), timeSince(null, 'DD/MM/YYYY')]).toEqual(['–', '–']);
});
