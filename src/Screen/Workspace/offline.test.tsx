/*
 * Opens workspace screens against a fake back end and checks what they show when an answer is
 * missing. The table runs one scenario on three screens: the first request fails, the reload
 * succeeds. The last test covers a doctor for whom the back end answers with nothing.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { changeLanguage } from '../../i18n/i18n';
import { envelope, openScreen } from '../../testing/openScreen';
import { NETWORK_ERROR } from '../../utils/isNetworkFailure';
import WorkspaceChatMember from './contractOnly/WorkspaceChatMember';
import WorkspaceListingScreen from './WorkspaceListingScreen';
import WorkspaceMemberDetail from './WorkspaceMemberDetail';

jest.mock('../../navigation/navigationService');
// It asks the phone.
jest.mock('../../session/calls/callAccount', () => ({ callDoctor() {} }));

const reply = (data: object) => ({ status: 200, headers: {}, data });
/**
 * The first page is also the last, so that paging ends after one request.
 */
const page = (...data: object[]) => ({ data, current_page: 1, last_page: 1 });
/**
 * The conversation id has to equal the `channelId` that is given to `openScreen`; otherwise no
 * circle matches and "Lan" doesn't appear.
 */
const circle = { id: 7, name: 'Lan', twilio_conversation: { twilio_conv_id: 'CH7' } };
const profile = { id: 502, name: 'Lan', user: { avatar: null }, exps: null, edus: null };

// Each answer contains the name "Lan", so that one check at the end serves all three screens.
test.each([
  ['workspaces', WorkspaceListingScreen, 'getClinics', envelope(page({ id: 1, name: 'Lan' }))],
  ['doctor', WorkspaceMemberDetail, 'getDoctorInfo', envelope(profile)],
  ['group', WorkspaceChatMember, 'getMyCircles', reply({ data: [circle] })],
])(
  'without a network the %s never looks empty, and can be asked for again',
  async (_, Screen, request, answer) => {
    await changeLanguage('en');
    // Only the first call fails; each later one gets the answer. Pressing "Reload" is thus what
    // brings the content.
    const load = jest
      .fn()
      .mockRejectedValueOnce({ message: NETWORK_ERROR })
      .mockResolvedValue(answer);
    // Needed by the group screen alone, which asks for members once it has its circle.
    const getCircleMembers = async () => envelope(page());
    await openScreen(
      Screen,
      { [request]: load, getCircleMembers },
      { doctor_id: 502, channelId: 'CH7' },
    );
    // `getByText` throws where the text is missing, so it needs no `expect`. The next check wants
    // null instead, and so uses `queryByText`; "00" would be the count of a group without members.
    screen.getByText('Please check your network');
    expect(screen.queryByText(/00|No info|Working Place/)).toBeNull();
    // The async `act` lets the second answer arrive and be rendered before "Lan" is looked for.
    await act(async () => fireEvent.press(screen.getByRole('button', { name: 'Reload' })));
    screen.getByText('Lan');
  },
);

test('a doctor who is gone has no profile', async () => {
  await changeLanguage('en');
  const getDoctorInfo = async () => envelope(null);
  await openScreen(WorkspaceMemberDetail, { getDoctorInfo }, { doctor_id: 502 });
  screen.getByText(/^Can't find doctor info/);
});
