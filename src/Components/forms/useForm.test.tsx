/*
 * Tests what becomes of a doctor's entries between sending and the answer: who is told and how,
 * what stays in the drafts, and how entries are put over a record that others have changed. The
 * components draw nothing but hand form and navigation to module variables, which the helpers use
 * to type, submit and move about. `Note` sends a text through `useSendOnce`, `StoredRecord` edits
 * one that a query fetches, and `Edit` and `EditOpened` save through `merge`. Many replies are
 * promises settled by hand, so that screen, session or record can change before they arrive.
 */
import { type NavigationProp, StackActions, useNavigation } from '@react-navigation/native';
import { onlineManager } from '@tanstack/react-query';
import { act, screen } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { useFormQuery } from '../../api/useFormQuery';
import { changeLanguage } from '../../i18n/i18n';
import { drafts } from '../../session/drafts';
import { useDraft } from '../../session/useDraft';
import { setAuthStack } from '../../store/actions';
import { store } from '../../store/store';
import { openScreen, refusal } from '../../testing/openScreen';
import { tell } from '../../utils/tell';
import { useForm } from './useForm';
import { useSendOnce } from './useSendOnce';

jest.mock('../../utils/tell', () => ({ tell: jest.fn(), takeBack: jest.fn() }));
const alert = jest.spyOn(Alert, 'alert');
const alerts = () => alert.mock.calls.map(([title, text]) => `${title} | ${text}`);

const draft = 'note on 7';
/**
 * Reads the drafts directly rather than through a hook, so it also works while no form is mounted.
 */
const kept = (key = draft) => drafts.of(key).parts.get(key);
const onRefused = jest.fn();
const send = jest.fn();
let navigation: NavigationProp<Record<string, undefined>>;
let form: {
  values: { note: string };
  submit: () => Promise<void>;
  change: (changes: { note: string }) => void;
};
let address: (to: string) => void;

const Note = () => {
  navigation = useNavigation();
  // A second draft beside the form's own, with a key that starts with the form's key. The tests
  // check that it stays as long as lost entries do.
  [, address] = useDraft(`${draft}/to`, '');
  const sendOnce = useSendOnce<string, string>({ draft, send, find: async () => undefined });
  form = useForm({
    initial: { note: '' },
    draft,
    about: () => ({ matter: 'NewTopic.message', name: 'Hoa' }),
    save: ({ note }) => sendOnce(note),
    onSaved: (_, leave, confirm) => {
      confirm('NewTopic.createTopicSuccessfully');
      leave();
    },
    onRefused,
  });
  return null;
};

/**
 * The server's copy, read anew by each fetch. Tests change it before they settle a save, as if the
 * save had got through.
 */
let record = 'Old';
const saveRecord = jest.fn();

const RecordEditor = ({ note }: { note: string }) => {
  navigation = useNavigation();
  form = useForm({
    initial: { note },
    draft,
    about: () => ({ matter: 'NewTopic.message' }),
    save: saveRecord,
  });
  return null;
};

/**
 * Mounts the editor only once there is a text, so the form doesn't start from undefined. Later
 * fetches reach it through `note`.
 */
const StoredRecord = () => {
  const { data } = useFormQuery({ queryKey: ['note'], queryFn: async () => record });
  return data ? <RecordEditor note={data} /> : null;
};

type Opened = Awaited<ReturnType<typeof openScreen>>;

/** Sends a note; gives the server's answer once the doctor has gone `away`. */
const answerAfter = async (
  away: (opened: Opened) => unknown,
  answer: 'stored' | object,
  to = '',
) => {
  const reply = Promise.withResolvers<string>();
  send.mockReturnValue(reply.promise);
  const opened = await openScreen(Note, {});
  await act(async () => address(to));
  await act(async () => form.change({ note: 'Fasting' }));
  // Not awaited, because the submission can't end before the reply, which is settled only after
  // `away`.
  await act(async () => void form.submit());
  await away(opened);
  await act(async () => (answer === 'stored' ? reply.resolve(answer) : reply.reject(answer)));
  return opened;
};

const stay = () => {};
const cover = () => act(async () => navigation.dispatch(StackActions.push('Before')));
const leave = () => act(async () => navigation.goBack());
const leaveAndReturn = async ({ openAnew }: Opened) => {
  await leave();
  await openAnew();
};

beforeEach(async () => {
  record = 'Old';
  // Drafts and session get the same doctor, 1. Where another one signs in while a send is under
  // way, the test changes both.
  drafts.forget();
  drafts.belongTo(1);
  await changeLanguage('en');
  store.dispatch(setAuthStack({ jwtToken: 'token', userID: 1 } as never));
  // Whoever is asked whether he wants to leave does.
  alert.mockImplementation((_title, _text, buttons) => buttons?.at(-1)?.onPress?.());
});

it('tells the outcome in short only to who has stayed', async () => {
  await answerAfter(stay, 'stored');
  expect(tell).toHaveBeenCalledWith('Create successfully', undefined);
  expect(alert).not.toHaveBeenCalled();

  // A 422 is left to the form's own `onRefused`, so no alert is shown.
  await answerAfter(stay, refusal(422));
  expect(onRefused).toHaveBeenCalledTimes(1);
  expect(alert).not.toHaveBeenCalled();

  // A 403 goes past `onRefused`, whose count stays at 1, and the server's reason is shown instead.
  await answerAfter(stay, { response: { status: 403, data: { message: 'Not your patient.' } } });
  expect(onRefused).toHaveBeenCalledTimes(1);
  expect(alert.mock.lastCall?.[1]).toBe('Not your patient.');
});

it.each([
  ['covered', cover],
  ['left', leave],
])('names the patient once the screen is %s', async (_, away) => {
  // `onSaved` still runs, since its message is told, but its `leave` must not close the screen
  // that the doctor is looking at by now.
  const { openRoute } = await answerAfter(away, 'stored');
  expect(tell).toHaveBeenCalledWith('Message: Hoa', { more: 'Create successfully' });
  expect(alert).not.toHaveBeenCalled();
  expect(openRoute()).toBe('Before');
  expect(kept()).toBeUndefined();

  await answerAfter(away, { response: { status: 422, data: { message: 'Too long.' } } });
  expect(alerts().at(-1)).toMatch(/^Message: Hoa \| Too long.\nThis couldn't be saved/);
  expect(kept()).toMatchObject({ mine: { note: 'Fasting' } });
  // A refusal proves that the note hasn't arrived, so nothing is remembered as possibly sent; only
  // the entries stay.
  expect(kept(`${draft}/sent`)).toBeUndefined();
  expect(tell).toHaveBeenCalledTimes(1);
  expect(onRefused).not.toHaveBeenCalled();
});

it('still knows of an unanswered send, and whom it was for, when the form is opened again', async () => {
  const lost = { message: 'Network Error' };
  await answerAfter(leave, lost, 'Lan');
  expect(alerts().at(-1)).toMatch(/^Message: Hoa \| The connection was lost/);
  expect(kept()).toMatchObject({ mine: { note: 'Fasting' } });
  // Nobody knows whether the text has arrived, so what was sent is kept under its own key, beside
  // the entries that can still be edited.
  expect(kept(`${draft}/sent`)).toMatchObject({ thing: 'Fasting' });
  expect(kept(`${draft}/to`)).toBe('Lan');

  await answerAfter(leave, lost);
  expect(kept()).toMatchObject({ mine: { note: 'Fasting' } });
  // `answerAfter` has put the field back to the value that `useDraft` starts with, and nothing is
  // kept for that.
  expect(kept(`${draft}/to`)).toBeUndefined();

  drafts.forget();
  // Here the form is open again before the failure arrives, so entries given back by the old form
  // have to appear in the new one.
  await answerAfter(leaveAndReturn, lost, 'Lan');
  expect(form.values).toEqual({ note: 'Fasting' });
  expect(kept(`${draft}/to`)).toBe('Lan');
});

it('shows what was being saved when the doctor opened the form again', async () => {
  const reply = Promise.withResolvers<void>();
  saveRecord.mockReturnValue(reply.promise);
  const opened = await openScreen(StoredRecord, {});
  await act(async () => form.change({ note: 'New' }));
  await act(async () => void form.submit());
  await leaveAndReturn(opened);
  // While the save is under way its entries aren't offered as a draft, so the new form shows what
  // the server still has.
  expect(form.values.note).toBe('Old');
  // Changed before the reply, so that a fetch caused by the end of the save finds the new text.
  record = 'New';
  await act(async () => reply.resolve());
  expect(form.values.note).toBe('New');
});

it('keeps what is typed in a form below another screen when an earlier save ends on a slow line', async () => {
  const reply = Promise.withResolvers<void>();
  saveRecord.mockReturnValue(reply.promise);
  const opened = await openScreen(StoredRecord, {});
  await act(async () => form.change({ note: 'New' }));
  await act(async () => void form.submit());
  await leaveAndReturn(opened);
  await act(async () => form.change({ note: 'Newer' }));
  await cover();
  jest.useFakeTimers();
  // The query function returns this promise, so a fetch from now on never ends.
  record = new Promise(() => {}) as never;
  await act(async () => reply.resolve());
  // Three seconds pass with the fetch still hanging, enough for anything that waits for it no
  // longer than that to go on without it.
  await act(() => jest.advanceTimersByTimeAsync(3000));
  // Now a fetch can give 'New', which must not replace 'Newer', typed while the form still showed
  // 'Old'.
  record = 'New';
  await opened.goBack();
  expect(form.values.note).toBe('Newer');
});

it('keeps what couldn’t be sent beside what was typed since', async () => {
  const reply = Promise.withResolvers();
  // The first send hangs until it is refused below; the second one, of 'Thirsty', is stored.
  send.mockReturnValueOnce(reply.promise).mockResolvedValueOnce('stored');
  const { openAnew } = await openScreen(Note, {});
  await act(async () => form.change({ note: 'Fasting' }));
  await act(async () => void form.submit());
  await leave();
  await openAnew();
  await act(async () => form.change({ note: 'Thirsty' }));
  // 'Fasting' comes back while 'Thirsty' stands in the form, so it can't return to the fields
  // without destroying newer text.
  await act(async () => reply.reject(refusal(422)));
  expect(form.values.note).toBe('Thirsty');
  await act(async () => form.submit());
  await openAnew();
  // With 'Thirsty' stored, the form is free for the refused text, which is offered the next time
  // it is opened.
  expect(form.values.note).toBe('Fasting');
});

it('doesn’t offer again what was stored after the session had ended', async () => {
  const end = async () => {
    await act(async () => void store.dispatch(setAuthStack(null)));
    // The reply has to arrive with nothing mounted, so that removing the draft can't depend on a
    // living component.
    screen.unmount();
  };
  await answerAfter(end, 'stored');
  // The same doctor with a new token: a draft of his that had wrongly been left over would show up
  // in the form.
  store.dispatch(setAuthStack({ jwtToken: 'new', userID: 1 } as never));
  await openScreen(Note, {});
  expect(form.values.note).toBe('');
});

it('keeps what was refused after the doctor had left the form and his session had ended', async () => {
  const leaveAndExpire = async () => {
    await leave();
    store.dispatch(setAuthStack(null));
  };
  await answerAfter(leaveAndExpire, refusal(422));
  expect(kept()).toMatchObject({ mine: { note: 'Fasting' } });
});

it.each([
  ['couldn’t be sent', refusal(422), 'changes that aren'],
  ['may have arrived', { message: 'Network Error' }, 'may or may not be saved'],
  ['got no answer for a minute', { code: 'ECONNABORTED' }, 'may or may not be saved'],
])('asks whether to leave once his entries %s', async (_, failure, question) => {
  const { openRoute } = await answerAfter(stay, failure);
  let answer: (() => void) | undefined;
  // Holds on to the last button's handler instead of pressing it, so that the screen can be seen
  // to stay open until the doctor answers. The reset also drops the alerts of the failed send,
  // which leaves just the question to be counted.
  alert.mockReset().mockImplementation((_title, _text, buttons) => {
    answer = buttons?.at(-1)?.onPress as () => void;
  });
  await leave();
  expect(alerts()).toEqual([expect.stringContaining(question)]);
  expect(openRoute()).toBe('Screen');
  await act(async () => answer?.());
  expect(openRoute()).toBe('Before');
});

it.each(['stored', refusal(422)] as const)('names nobody to another doctor', async (answer) => {
  const signInAnother = async () => {
    await leave();
    store.dispatch(setAuthStack({ jwtToken: 'another', userID: 2 } as never));
    // The late answer concerns doctor 1. Doctor 2 must neither read the patient's name nor find
    // the entries among his own drafts.
    drafts.belongTo(2);
  };
  await answerAfter(signInAnother, answer);
  expect(alert).not.toHaveBeenCalled();
  expect(kept()).toBeUndefined();
});

const found = { name: 'Gout', notes: 'Pain', team: [{ id: 1 }, { id: 2 }] };
/**
 * Differs from `found` in the name and in the team, where 1 was taken out and 3 added. The notes
 * are the same, so a doctor who changes only those and the team needn't be asked.
 */
const theirs = { name: 'Gout, left foot', notes: 'Pain', team: [{ id: 2 }, { id: 3 }] };
let present = found;
let edited: ReturnType<typeof useForm<typeof found>>;
const storeRecord = jest.fn();

const useRecordForm = (initial: typeof found) => {
  navigation = useNavigation();
  edited = useForm({
    initial,
    draft: 'record 7',
    about: () => ({ matter: 'NewTopic.message', name: 'Hoa' }),
    // `merge` gets the record as the server has it at the moment of saving, and what it returns is
    // what counts as stored.
    save: async (_, merge) => storeRecord(await merge(present)),
  });
  return null;
};

/**
 * Reads `present` on each draw, so `initial` follows a colleague's change as soon as the form is
 * drawn again.
 */
const Edit = () => useRecordForm(present);
/** Has the record as it was when the form was opened. */
const EditOpened = () => useRecordForm(found);

/** While the doctor was writing, somebody else has changed the record to `now`. */
const writeBeside = async (now: typeof found) => {
  present = found;
  storeRecord.mockReset();
  const opened = await openScreen(Edit, {});
  await act(async () =>
    edited.change({ notes: 'No pain', team: [{ id: 1 }, { id: 2 }, { id: 4 }] }),
  );
  // Changed only after typing, so the entries were made over `found` and not over `now`.
  present = now;
  return opened;
};

it.each([
  ['at once', async () => {}],
  [
    'after the session had ended',
    async () => {
      await act(async () => void store.dispatch(setAuthStack(null)));
      screen.unmount();
      store.dispatch(setAuthStack({ jwtToken: 'new', userID: 1 } as never));
      await openScreen(Edit, {});
    },
  ],
  [
    'after a failure that came late',
    async ({ openAnew }: Opened) => {
      const reply = Promise.withResolvers();
      // Only this save hangs and fails; the one at the end of the test gets the plain answer of
      // the reset mock.
      storeRecord.mockReturnValueOnce(reply.promise);
      await act(async () => void edited.submit());
      await leave();
      await act(async () => reply.reject(refusal(500)));
      await openAnew();
    },
  ],
])('saved %s, leaves alone what others have changed meanwhile', async (_, until) => {
  await until(await writeBeside(theirs));
  expect(edited.values.notes).toBe('No pain');
  await act(async () => edited.submit());
  // Lists are merged by what each side did: from [1, 2] the doctor added 4, while the others took
  // out 1 and added 3. That gives [2, 3, 4], although his own list still had 1 in it.
  const team = [{ id: 2 }, { id: 3 }, { id: 4 }];
  expect(storeRecord).toHaveBeenLastCalledWith({ name: theirs.name, notes: 'No pain', team });
});

it.each([
  ['Keep this', 'Free of pain'],
  ['Use mine', 'No pain'],
])('is asked once whose text is to stay, also if the save fails: %s', async (choice, notes) => {
  await writeBeside({ ...theirs, notes: 'Free of pain' });
  alert.mockImplementation((_title, _text, buttons) =>
    buttons?.find(({ text }) => text === choice)?.onPress?.(),
  );
  // The save fails after the question was answered, so the choice has to outlast it for the second
  // try.
  storeRecord.mockRejectedValueOnce(refusal(500));
  await act(async () => edited.submit());
  expect(edited.values.notes).toBe(notes);
  await act(async () => edited.submit());
  // The question quotes the other text, so the opening quotation mark tells it apart from the
  // alert about the failed save.
  expect(alerts().filter((text) => text.includes('“'))).toHaveLength(1);
  expect(storeRecord).toHaveBeenLastCalledWith(expect.objectContaining({ notes }));
});

it.each([
  ['Continue editing', undefined],
  ['Keep this', 'Free of pain'],
  ['Use mine', 'No pain'],
])('asks whose text is to stay where two have written: %s', async (choice, notes) => {
  await writeBeside({ ...theirs, notes: 'Free of pain' });
  alert.mockImplementation((_title, _text, buttons) => {
    // While the doctor reads the question, others go on writing.
    present = { ...present, name: 'Gout, both feet' };
    buttons?.find(({ text }) => text === choice)?.onPress?.();
  });
  await act(async () => edited.submit());
  expect(alerts()).toEqual([expect.stringContaining('“Free of pain”')]);
  const team = [{ id: 2 }, { id: 3 }, { id: 4 }];
  // The name that changed during the question is stored too, so the record must have been read
  // again after the answer. A merge made before it would have brought back `theirs.name`.
  if (notes) expect(storeRecord.mock.calls).toEqual([[{ name: 'Gout, both feet', notes, team }]]);
  else {
    // Going on with editing ends the save without a failure: nothing is stored and the doctor's
    // text stays in the form.
    expect(storeRecord).not.toHaveBeenCalled();
    expect(edited.values.notes).toBe('No pain');
  }
});

it('still has what he took over from others, when he is asked about another field', async () => {
  const choose = (choice: string) =>
    alert.mockImplementation((_title, _text, buttons) =>
      buttons?.find(({ text }) => text === choice)?.onPress?.(),
    );
  present = found;
  storeRecord.mockReset();
  // Both saves fail after their question was answered, so the choices have to last in the form
  // until the third.
  storeRecord.mockRejectedValueOnce({ message: 'Network Error' });
  storeRecord.mockRejectedValueOnce({ message: 'Network Error' });
  await openScreen(EditOpened, {});
  await act(async () => edited.change({ name: 'Mine' }));
  present = { ...found, name: 'Theirs' };
  choose('Keep this');
  await act(async () => edited.submit());

  await act(async () => edited.change({ notes: 'No pain' }));
  present = { ...present, notes: 'Free of pain' };
  choose('Use mine');
  await act(async () => edited.submit());
  // `EditOpened` still starts from `found`, where the name is 'Gout'. 'Theirs' can therefore only
  // come from the changes the form keeps, and the second question must not drop it.
  expect(edited.values).toMatchObject({ name: 'Theirs', notes: 'No pain' });
  await act(async () => edited.submit());
  expect(storeRecord).toHaveBeenLastCalledWith({ ...present, notes: 'No pain' });
});

const lose = async (reply: PromiseWithResolvers<unknown>) =>
  act(async () => reply.reject({ message: 'Network Error' }));

const loseAfterLeaving = async ({ openAnew }: Opened, reply: PromiseWithResolvers<unknown>) => {
  await leave();
  await lose(reply);
  await openAnew();
};

/**
 * The test below stores the record before the reply, so this refusal stands for a save of which
 * something went through all the same.
 */
const refuseInPart = async (_: Opened, reply: PromiseWithResolvers<unknown>) =>
  act(async () => reply.reject(refusal(422)));

const loseAfterSession = async (_: Opened, reply: PromiseWithResolvers<unknown>) => {
  await act(async () => void store.dispatch(setAuthStack(null)));
  screen.unmount();
  await lose(reply);
  store.dispatch(setAuthStack({ jwtToken: 'new', userID: 1 } as never));
  await openScreen(Edit, {});
};

it.each([
  ['goes on writing', loseAfterLeaving, 'No pain at rest'],
  ['takes it back', loseAfterLeaving, 'Pain'],
  ['goes on after only a part was refused', refuseInPart, 'No pain at rest'],
  ['signs in again and goes on writing', loseAfterSession, 'No pain at rest'],
])(
  'is not asked about his own text, of which the answer got lost: he %s',
  async (_, until, notes) => {
    const opened = await writeBeside(found);
    const reply = Promise.withResolvers();
    let stored = found;
    storeRecord.mockImplementationOnce((sent) => {
      // The server has the text from here on, whatever the reply says later.
      stored = sent;
      return reply.promise;
    });
    await act(async () => void edited.submit());
    await until(opened, reply);
    await act(async () => edited.change({ notes }));
    expect(edited.values.notes).toBe(notes);
    // The server's copy now holds the doctor's own 'No pain', which differs both from `found` and
    // from what he has typed since. Taken for a colleague's text, it would bring up the question.
    present = stored;
    await act(async () => edited.submit());
    expect(alerts()).not.toContainEqual(expect.stringContaining('“'));
    expect(storeRecord).toHaveBeenLastCalledWith(expect.objectContaining({ notes }));
  },
);

it('has nothing unsaved once the former text stands there again, and still puts it over what has arrived', async () => {
  present = found;
  storeRecord.mockReset();
  storeRecord.mockRejectedValueOnce({ message: 'Network Error' });
  await openScreen(EditOpened, {});
  await act(async () => edited.change({ notes: 'No pain' }));
  await act(async () => edited.submit());
  await act(async () => edited.change({ notes: found.notes }));
  // 'Pain' stands there again, so nothing differs from `initial`. The server may have 'No pain'
  // all the same, which is why the form still counts as lost.
  expect([edited.isChanged, edited.isLost]).toEqual([false, true]);

  present = { ...found, notes: 'No pain' };
  await act(async () => edited.submit());
  // The save had arrived, so 'Pain' must be sent as a change, though it equals what the form was
  // opened with.
  expect(storeRecord).toHaveBeenLastCalledWith(found);
});

it('knows that nothing was saved without a network, unless an earlier try may have arrived', async () => {
  present = found;
  storeRecord.mockReset().mockRejectedValue({ message: 'Network Error' });
  await openScreen(EditOpened, {});
  await act(async () => edited.change({ notes: 'No pain' }));
  const isLostWhen = async (isOnline: boolean) => {
    onlineManager.setOnline(isOnline);
    await act(async () => edited.submit());
    return edited.isLost;
  };
  // The first try is offline and can't have arrived. The second may have, and a third one offline
  // doesn't make that any less possible, so the form stays lost.
  const lost = [await isLostWhen(false), await isLostWhen(true), await isLostWhen(false)];
  // The manager is shared by the whole file, so it goes back online before a failing check could
  // leave later tests offline.
  onlineManager.setOnline(true);
  expect(lost).toEqual([false, true, true]);
  expect(alerts()).toEqual([expect.stringContaining('Not saved')]);
});

it('takes out of a list what a lost save had added, also after a second one that never arrived', async () => {
  const [one, two, four] = [{ id: 1 }, { id: 2 }, { id: 4 }];
  await writeBeside(found);
  storeRecord.mockRejectedValueOnce({ message: 'Network Error' });
  await act(async () => edited.submit());
  // The first save has arrived after all, although its answer was lost: the server has 4 in the
  // team.
  present = { ...found, notes: 'No pain', team: [one, two, four] };
  await act(async () => edited.change({ team: [two] }));
  storeRecord.mockRejectedValueOnce({ message: 'Network Error' });
  await act(async () => edited.submit());
  // Meanwhile a colleague has taken out one of the two as well.
  present = { ...present, team: [two, four] };
  await act(async () => edited.submit());
  // 1 is gone on both sides. 4 was never in `found`, so its removal can only be known by
  // remembering the lost save that added it; taken out of [2, 4], it leaves [2].
  expect(storeRecord).toHaveBeenLastCalledWith({ ...present, team: [two] });
});

it('doesn’t save in the name of another doctor who has signed in during the question', async () => {
  await writeBeside({ ...theirs, notes: 'Free of pain' });
  alert.mockImplementation((_title, _text, buttons) => {
    // Doctor 2 signs in before the button is pressed, so the choice comes back under a session
    // other than the one in which the question was asked.
    store.dispatch(setAuthStack({ jwtToken: 'another', userID: 2 } as never));
    buttons?.at(-1)?.onPress?.();
  });
  await act(async () => edited.submit());
  expect(alerts()).toEqual([expect.stringContaining('“Free of pain”')]);
  expect(storeRecord).not.toHaveBeenCalled();
});
