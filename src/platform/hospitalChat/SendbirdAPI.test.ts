import { chatUsers, type Metadata } from './chatUsers';
import { SendbirdAPI } from './SendbirdAPI';

jest.mock('../push/pushClient', () => ({}));
jest.mock('./chatUsers');

const rest = jest.mocked(chatUsers);
const own = { id: 1001, key: 'k' };

test.each<[string, Metadata, number | null, Metadata | null, Metadata | null]>([
  ['all there', { wsID: '301', role: 'doctor' }, 301, null, null],
  ['nothing there', {}, 301, null, { wsID: '301', role: 'doctor' }],
  ['all different', { wsID: '5', role: 'x' }, 301, { wsID: '301', role: 'doctor' }, null],
  ['one of each', { wsID: '5' }, 301, { wsID: '301' }, { role: 'doctor' }],
  ['no workspace', { wsID: '5', role: 'x' }, null, { role: 'doctor' }, null],
])('metadata with %s', async (_, stored, workspace, changed, added) => {
  rest.getMetadata.mockResolvedValue(stored);
  await SendbirdAPI.updateMetadata(own, workspace);
  expect(rest.changeMetadata.mock.calls).toEqual(changed ? [[own, changed]] : []);
  expect(rest.addMetadata.mock.calls).toEqual(added ? [[own, added]] : []);
});
