/*
 * Feeds the reader what a page might post: without a JSON record holding a string key nothing
 * comes back, and an unfit url becomes empty.
 */
import { readWebChatMessage } from './webChatMessage';

test.each([
  ['no text', { key: 'CLOSE_APP' }, undefined],
  ['no JSON', 'CLOSE_APP', undefined],
  ['no record', 'null', undefined],
  ['no key', '{"key":1}', undefined],
  [
    'fields of other kinds',
    '{"key":"OPEN_LINK","url":{"a":1},"person_id":7}',
    { key: 'OPEN_LINK', url: '', person_id: 7, channelUrl: '' },
  ],
])('a page may post %s', (_, data, message) => expect(readWebChatMessage(data)).toEqual(message));
