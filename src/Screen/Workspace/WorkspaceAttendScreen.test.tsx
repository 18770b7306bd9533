/*
 * Plays a join request whose answer is lost through the whole screen, then checks that the
 * refusals after it are worded with that in mind.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { changeLanguage } from '../../i18n/i18n';
import { openScreen, refusal } from '../../testing/openScreen';
import { press } from '../../testing/press';
import { NETWORK_ERROR } from '../../utils/isNetworkFailure';
import WorkspaceAttendScreen from './WorkspaceAttendScreen';

test('a code whose first answer was lost isn’t called wrong when it is refused as used', async () => {
  await changeLanguage('en');
  // The first request fails on the network; every later one is refused with 422.
  const sendInvitationWs = jest
    .fn()
    .mockRejectedValueOnce({ message: NETWORK_ERROR })
    .mockRejectedValue(refusal(422));
  await openScreen(WorkspaceAttendScreen, { sendInvitationWs });
  const type = (code: string) =>
    act(async () => fireEvent.changeText(screen.getByLabelText('Workspace Code'), code));
  await type('NHI305');
  await press('button', 'Join');
  screen.getByText(/this may not be saved/);
  // Twice, because a refusal must not make the screen forget the lost answer.
  for (const _ of ['refused', 'refused again']) {
    await press('button', 'Join');
    screen.getByText(/perhaps because your first request has arrived/);
  }

  // Another code has no lost request behind it.
  await type('NHI306');
  await press('button', 'Join');
  screen.getByText('Invalid Workspace code.');
});
