/*
 * Opens the survey screen over one mocked request in three states: a failed load, a reload that
 * brings answers, and an empty result after a fresh mount. The text for a missing survey may
 * appear only in the last.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { changeLanguage } from '../../../i18n/i18n';
import { envelope, openScreen, refusal } from '../../../testing/openScreen';
import SurveyAnswerScreen from './SurveyAnswerScreen';

it('tells a patient without answers from answers that don’t load', async () => {
  await changeLanguage('en');
  const none = "Patient didn't do the survey";
  const getSurveyGroupsAnswer = jest.fn().mockRejectedValueOnce(refusal(500));
  const params = { id: 1, user_id: 3001 };
  await openScreen(SurveyAnswerScreen, { getSurveyGroupsAnswer }, params);
  expect(screen.queryByText(none)).toBeNull();

  // Neither row is complete: the first has no answer, the second no question. The second must
  // still be counted and show "2.".
  getSurveyGroupsAnswer.mockResolvedValue(
    envelope([{ question: { content: 'Do you smoke?' } }, { answer: 'No' }]),
  );
  await act(async () => fireEvent.press(screen.getByRole('button', { name: 'Reload' })));
  expect(screen.getByText('Do you smoke?')).toBeOnTheScreen();
  expect(screen.getByText('2.')).toBeOnTheScreen();

  screen.unmount();
  getSurveyGroupsAnswer.mockResolvedValue(envelope([]));
  await openScreen(SurveyAnswerScreen, { getSurveyGroupsAnswer }, params);
  expect(screen.getByText(none)).toBeOnTheScreen();
});
