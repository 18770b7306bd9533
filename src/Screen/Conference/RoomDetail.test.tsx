/*
 * Renders the room page against hand-made endpoints and checks what a press on Conference leads
 * to: the role put into the token request, the device access asked for, the check-in and the
 * opened room. `enter` builds the room, opens the page and presses the button; the tables below it
 * vary the owner, the stored role or one endpoint. The call counts are meant for a single case, so
 * they depend on mock calls being cleared between cases.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { checkInOnline } from '../../api/checkInOnline';
import { changeLanguage } from '../../i18n/i18n';
import { callAccess } from '../../platform/permissions/callAccess';
import { videoAccess } from '../../platform/permissions/videoAccess';
import { openScreen, refusal } from '../../testing/openScreen';
import { tell } from '../../utils/tell';
import RoomDetail from './RoomDetail';
import { openRoom } from './shared/openRoom';

// Jest hoists these calls above the imports, so the page and this test get the same mocked
// functions.
jest.mock('./shared/openRoom', () => ({ openRoom: jest.fn() }));
jest.mock('../../api/checkInOnline', () => ({ checkInOnline: jest.fn() }));
jest.mock('../../utils/tell', () => ({ tell: jest.fn() }));
// The signed-in user is 9. A room with `created_by` 9 or '9' is therefore their own, and one with
// 8 belongs to somebody else.
jest.mock('../../session/useSession', () => ({ useSession: () => ({ userID: 9 }) }));
jest.mock('../../platform/permissions/callAccess', () => ({
  callAccess: { microphone: jest.fn() },
}));
jest.mock('../../platform/permissions/videoAccess', () => ({
  videoAccess: { request: jest.fn() },
}));

const reply = (data: unknown) => ({ status: 200, data });
/**
 * A stored role arrives as JSON text inside the reply. `roleText(null)` is a record that exists
 * but names no conference role, which differs from `undefined`, where nothing was stored.
 */
const roleText = (conference: string | null) => JSON.stringify({ conference, livestream: null });

/**
 * `endpoints` is spread last, so a case can replace one of the default answers by naming it.
 */
const enter = async (created_by: unknown, role?: string, endpoints = {}) => {
  const room = { id: 4, name: 'Plenary', created_by, one_hundred_ms_conf_id: 'room-4' };
  const none = async () => reply({ data: [] });
  // Echoes the role it was given, so the role in the later token request shows what was assigned.
  const putAssignCircleConference = jest.fn(async (body: { role: string }) =>
    reply({ data: { one_hundred_ms_role: body.role } }),
  );
  const postTokenLiveCircle = jest.fn(async (_: { role: string }) => reply({ token: 'secret' }));
  await openScreen(
    RoomDetail,
    {
      getConferenceCircleDetails: async () => reply(room),
      getListCircleSchedule: none,
      getCircleConferenceMembersList: none,
      postMyRoleInCircleConference: async () => reply({ id: 77, one_hundred_ms_role: role }),
      putAssignCircleConference,
      postTokenLiveCircle,
      ...endpoints,
    },
    { circle_id: 4, isMember: true },
  );
  // The async `act` lets the promises started by the press settle before the mocks are inspected.
  await act(async () => fireEvent.press(screen.getByRole('button', { name: 'Conference' })));
  return { putAssignCircleConference, postTokenLiveCircle };
};

beforeEach(() => changeLanguage('en'));

// The columns are owner, stored role, expected role, number of assignments and devices. With '9'
// and nothing stored, the text id still matches user 9, so `presenter` is assigned once and both
// devices are asked for. With 9 and an empty record the role is again `presenter`, but nothing is
// assigned.
it.each([
  ['the owner without a role', '9', undefined, 'presenter', 1, 'both'],
  ['a member without a role', 8, undefined, 'guest', 1, 'none'],
  ['the owner of an empty role', 9, roleText(null), 'presenter', 0, 'both'],
  ['an interpreter', 8, roleText('e-v'), 'e-v', 0, 'microphone'],
  ['a panelist', 8, roleText('panelist'), 'panelist', 0, 'none'],
])('%s comes in', async (_, owner, stored, role, assigned, devices) => {
  const { putAssignCircleConference, postTokenLiveCircle } = await enter(owner, stored);
  expect(putAssignCircleConference).toHaveBeenCalledTimes(assigned);
  expect(postTokenLiveCircle).toHaveBeenCalledWith({ user_id: 9, room_id: 'room-4', role });
  expect(videoAccess.request).toHaveBeenCalledTimes(devices === 'both' ? 1 : 0);
  expect(callAccess.microphone).toHaveBeenCalledTimes(devices === 'microphone' ? 1 : 0);
  expect(openRoom).toHaveBeenCalledWith(
    expect.objectContaining({ room_token: 'secret', circleId: 4, circleName: 'Plenary' }),
    expect.anything(),
  );
  expect(checkInOnline).toHaveBeenCalledTimes(1);
});

// Entry breaks at three different steps: the role request is refused, the token reply has no
// token, and the role text '{' cannot be parsed as JSON. They share one message, and none may open
// the room or check the user in.
it.each([
  ['no role', { postMyRoleInCircleConference: () => Promise.reject(refusal(403)) }],
  ['no token', { postTokenLiveCircle: async () => reply({}) }],
  [
    'a broken role',
    { postMyRoleInCircleConference: async () => reply({ one_hundred_ms_role: '{' }) },
  ],
])('says so when there is %s, and can be pressed again', async (_, endpoints) => {
  await enter(8, undefined, endpoints);
  expect(jest.mocked(tell).mock.lastCall?.[0]).toBe('Unable to join the conference room');
  expect(openRoom).not.toHaveBeenCalled();
  expect(checkInOnline).not.toHaveBeenCalled();
  // An enabled button shows that the failure also ended the busy state.
  expect(screen.getByRole('button', { name: 'Conference' })).toBeEnabled();
});

// An empty body and a 404 count as "no such room" and not as a failed load, so the page shows its
// empty text.
it.each([
  [null, async () => reply(null)],
  ['', async () => reply('')],
  [404, async () => Promise.reject(refusal(404))],
])('says so when there is no such room: %j', async (_, getConferenceCircleDetails) => {
  await openScreen(RoomDetail, { getConferenceCircleDetails }, { circle_id: 4 });
  expect(screen.getByText('There is no data yet')).toBeOnTheScreen();
});
