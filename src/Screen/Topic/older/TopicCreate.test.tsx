/*
 * Tests the screen that changes an existing comment or topic. Each test opens it in a harness with
 * faked endpoints and route parameters, edits the content or picks a file, and then looks at which
 * screen is open. Two points run through them: the screen closes only once the change has arrived,
 * and nothing chosen or typed is dropped without a question. The last test also puts a thread
 * underneath, to see what it shows at the moment of closing.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Alert, Text } from 'react-native';
import { changeLanguage } from '../../../i18n/i18n';
import { drafts } from '../../../session/drafts';
import { envelope, openScreen, refusal } from '../../../testing/openScreen';
import { press } from '../../../testing/press';
import { showDocumentWithImagePicker } from '../../../utils/files/showDocumentWithImagePicker';
import { useTopic } from '../queries';
import TopicCreate from './TopicCreate';

jest.mock('../../../utils/files/showDocumentWithImagePicker');
const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
const send = () => act(async () => fireEvent.press(screen.getByRole('button', { name: 'Send' })));

/**
 * A minimal thread that shows only the first comment of topic 8, read through the real query, so a
 * reload becomes visible as text.
 */
const Thread = () => <Text>{useTopic(8, () => true).data?.topic_comments[0]?.content}</Text>;

/**
 * The screens that NextStep hands out, in order. The last test replaces the list before it opens
 * anything.
 */
let steps = [TopicCreate];
const NextStep = () => {
  // The initialiser runs once per mount, so each opened screen takes one step and keeps it when
  // drawn again. With [Thread, TopicCreate] the first is the thread and the second the form; an
  // empty list gives the form.
  const [Screen = TopicCreate] = useState(() => steps.shift());
  return <Screen />;
};

beforeEach(() => {
  drafts.forget();
  return changeLanguage('en');
});

it.each([
  ['comment', true, 'updateComment', 'getHistoryCommentTopic'],
  ['topic', false, 'updateTopic', 'getTopicDetail'],
])('changes a %s and leaves only when that is saved', async (_, isComment, endpoint, reading) => {
  // Every update is refused, so a saved state can only be recognised through the reading below.
  const update = jest.fn().mockRejectedValue(refusal(500));
  // Still returns the old text, which proves that the refused update didn't take effect. The
  // second press must therefore send again.
  const read = jest.fn().mockResolvedValue(envelope({ id: 3, content: 'More salt' }));
  const stored = { id: 4, name: 'stored.pdf', path: 'stored.pdf' };
  const { openRoute } = await openScreen(
    TopicCreate,
    { [endpoint]: update, [reading]: read },
    { id: 3, note: 'More salt', medias: [stored], isComment },
  );
  expect(screen.getByText('stored.pdf')).toBeOnTheScreen();
  fireEvent.changeText(screen.getByLabelText('Content'), 'Less salt');
  await send();
  expect(alert).toHaveBeenCalledTimes(1);
  await send();
  expect(update).toHaveBeenCalledTimes(2);
  expect(update).toHaveBeenLastCalledWith(3, expect.anything());
  // Two failed attempts later the form is still the open screen.
  expect(openRoute()).toBe('Screen');

  // Only the answer had got lost.
  read.mockResolvedValue(envelope({ id: 3, content: 'Less salt' }));
  await send();
  // The stored text now equals the typed one, so the third press sends no further update, the
  // count stays at two, and the screen closes.
  expect(update).toHaveBeenCalledTimes(2);
  expect(openRoute()).toBe('Before');
});

it('shows the files of an answer also where the thread knew none: they would be sent twice', async () => {
  // These files come only from the endpoint; the route parameters name none.
  const medias = [{ id: 4, name: 'stored.pdf', path: 'stored.pdf' }];
  const getHistoryCommentTopic = async () => envelope({ id: 3, content: 'More salt', medias });
  await openScreen(
    TopicCreate,
    { getHistoryCommentTopic },
    { id: 3, note: 'More salt', isComment: true },
  );
  expect(await screen.findByText('stored.pdf')).toBeOnTheScreen();
});

it('asks before a file that was only chosen is lost', async () => {
  jest.mocked(showDocumentWithImagePicker).mockImplementationOnce(async (_, onDone) => {
    onDone([{ name: 'a.pdf', uri: 'file:1', type: 'application/pdf', category: 'document' }]);
  });
  const { goBack, openRoute } = await openScreen(TopicCreate, {}, { id: 3, note: 'More salt' });
  await press('button', 'Upload');
  await press('button', 'Document');
  await goBack();
  // The text is unchanged, so the picked file alone must bring up the question and keep the screen
  // open.
  expect([openRoute(), alert.mock.calls.length]).toEqual(['Screen', 1]);
});

it('closes only when the thread below has the new words', async () => {
  const threadWith = (content: string) =>
    envelope({ ID: 8, doctor_read: 1, topic_comments: [{ ID: 3, content }] });
  const getInfoTopic = jest.fn().mockResolvedValue(threadWith('More salt'));
  // Holds back the reload of the thread until the test resolves it.
  const read = Promise.withResolvers();
  steps = [Thread, TopicCreate];
  const { openAnew } = await openScreen(
    NextStep,
    {
      getInfoTopic,
      getHistoryCommentTopic: async () => envelope({ id: 3, content: 'More salt' }),
      updateComment: async () => {
        // Switched only when the update arrives: the thread has loaded the old text before, and
        // its next reading hangs on the promise.
        getInfoTopic.mockReturnValue(read.promise);
        return envelope(null);
      },
    },
    { id: 3, note: 'More salt', isComment: true },
  );
  await openAnew();
  fireEvent.changeText(screen.getByLabelText('Content'), 'Less salt');
  await press('button', 'Send');
  // The update has succeeded, but the thread hasn't got the new text yet, so the form must still
  // be there. getByDisplayValue throws if it isn't.
  screen.getByDisplayValue('Less salt');
  await act(async () => read.resolve(threadWith('Less salt')));
  // With the reload resolved the form is gone, and the words now stand in the thread as plain
  // text.
  expect(screen.queryByDisplayValue('Less salt')).toBeNull();
  screen.getByText('Less salt');
});
