/*
 * Holds the form that plans a live session or changes a stored one; a given session makes the
 * difference. Entries live in useForm as Values, and the pickers and fields write into them
 * through change. On submit, checkFor names the first thing that is lacking; otherwise save brings
 * the entries together with what is stored now and passes them to useSaveSession. The start is
 * special: in a new session it may stay open, and then means the present time.
 */
import { useState } from 'react';
import { View } from 'react-native';
import type { CircleSchedule } from '../../../api/records/liveStreams';
import type { GivenId, Id } from '../../../api/records/values';
import { DateTimeDialog } from '../../../Components/dialogs/DateTimeDialog';
import { FormPicker } from '../../../Components/forms/FormPicker';
import { FormScreen } from '../../../Components/forms/FormScreen';
import { TextInputMultiline, TextInputSingle } from '../../../Components/forms/FormTextInput';
import { useForm } from '../../../Components/forms/useForm';
import type { TextKey } from '../../../i18n/textKey';
import { useText } from '../../../i18n/useText';
import { localTime } from '../../../utils/dates';
import { showAlert } from '../../../utils/showAlert';
import { tell } from '../../../utils/tell';
import { DASHED_DAY, TIME } from '../../../utils/timeFormats';
import { useTimePassing } from '../../../utils/useTimePassing';
import { ChoicePair } from '../shared/ChoicePair';
import { tellCircleFailure } from '../shared/tellCircleFailure';
import { ModalPickDuration } from './parts/ModalPickDuration';
import { ModalPickPresenter } from './parts/ModalPickPresenter';
import { readSession, useSaveSession } from './queries';
import { lengthText, presentTime } from './records';

/**
 * The name serves the form's display; only user_id is sent when saving.
 */
export type Presenter = { user_id: Id; name: string };

/**
 * A missing start is allowed here, and checkFor decides whether it will do.
 */
type Values = {
  start?: number;
  duration: number;
  title: string;
  content: string;
  status: CircleSchedule['status'];
  presenters: Presenter[];
};

/**
 * Has no start on purpose: a time put here would be fixed when the module loads, long before the
 * form opens.
 */
const newSession: Values = { duration: 60, title: '', content: '', status: 1, presenters: [] };

/**
 * Gives a stored session the shape of the form, both for the first values and for the merge at
 * saving, so the two can be compared field by field. Missing text becomes empty and a missing
 * duration 0, but start and status stay undefined so that checkFor can ask for them.
 */
const valuesOf = (session: CircleSchedule): Values => ({
  start: session.schedule_date,
  duration: session.duration ?? 0,
  title: session.title,
  content: session.content ?? '',
  status: session.status,
  presenters: (session.circle_schedule_speakers ?? []).map(({ user_id, user_speaker }) => ({
    user_id,
    name: user_speaker?.name ?? '',
  })),
});

/**
 * Gives, for example, 30-12-2026 00:00.
 */
const START = `${DASHED_DAY} ${TIME}`;

/** A stored session may lack its start or status; saved as it is, it would begin at once. */
const checkFor =
  (session?: CircleSchedule) =>
  ({ start, title, presenters, status }: Values): TextKey | undefined => {
    // Asked only of a stored session. The order of these checks is the order in which the doctor
    // is told, one at a time.
    if (session && !start) return 'circle.pleaseStartDateTime';
    if (!title) return 'circle.pleaseNameLive';
    if (!presenters.length) return 'circle.pleasePresenter';
    return status ? undefined : 'circle.pleaseStatus';
  };

type Props = { circle_id: GivenId; session?: CircleSchedule };

export const SessionForm = ({ circle_id, session }: Props) => {
  const t = useText();
  // One value for three dialogs, so two can't be open together.
  const [picker, setPicker] = useState<'start' | 'duration' | 'presenters'>();
  const close = () => setPicker(undefined);

  const headline = session ? 'circle.editSchedule' : 'circle.createSchedule';
  // Keeps drafts apart: changing session 5 uses "live session 5", while planning in circle 2 uses
  // "live session of 2". The same key goes to useSaveSession and to useForm.
  const draft = session ? `live session ${session.id}` : `live session of ${circle_id}`;
  const save = useSaveSession(draft, session?.id);

  const { values, change, submit, isSaving, isLost } = useForm({
    initial: session ? valuesOf(session) : newSession,
    draft,
    about: ({ title }) => ({ matter: headline, name: title }),
    check: checkFor(session),
    save: async (values, merge) => {
      // Reads the session again, since it may have changed while the form was open. If nothing
      // comes back, the session the form was opened with stands in for it.
      const stored = session && ((await readSession(session.id)) ?? session);
      // A new session has nothing to merge with and goes out as entered. Presenters are split off
      // because only their ids are sent.
      const { presenters, ...entries } = stored ? await merge(valuesOf(stored)) : values;
      // The session's own circle goes before the one from the route.
      return save({
        ...entries,
        circle_id: session?.circle_id ?? circle_id,
        presenter_ids: presenters.map(({ user_id }) => user_id),
      });
    },
    // Turns the raw milliseconds and the number for the duration into the same words that the
    // fields show.
    describe: ({ start, duration }) => ({
      start: localTime(start).format(START),
      duration: lengthText(duration),
    }),
    onRefused: tellCircleFailure,
    onSaved: (_, leave) => {
      // The words are chosen and told before leave closes the form.
      const done = session ? 'circle.editSuccessfulLive' : 'circle.createSuccessfulLive';
      tell(t(done));
      leave();
    },
  });
  // Until a start is chosen, it is the present time.
  useTimePassing('minute');
  // For display and as the dialog's first value only; it isn't written into values. A form left
  // open for 20 minutes therefore shows a start 20 minutes later, and a start nobody chose isn't
  // saved as if chosen.
  const start = values.start ? localTime(values.start) : presentTime();

  return (
    <FormScreen
      tx={headline}
      button={{ tx: session ? 'AddCircle.edit' : 'AddCircle.add', onPress: submit }}
      isSaving={isSaving}
      isLost={isLost}
    >
      <View>
        <FormPicker
          require
          title={t('circle.startDateTime')}
          value={start.format(START)}
          onPress={() => setPicker('start')}
        />
        <FormPicker
          title={t('circle.estimatedDuration')}
          value={lengthText(values.duration)}
          onPress={() => setPicker('duration')}
        />
        <TextInputSingle
          require
          title={t('circle.title')}
          placeHolder={t('circle.titlePlaceholder')}
          value={values.title}
          onTextChange={(title) => change({ title })}
        />
        <TextInputMultiline
          title={t('circle.description')}
          placeHolder={t('circle.descriptionPlaceholder')}
          value={values.content}
          onTextChange={(content) => change({ content })}
        />
        <FormPicker
          require
          title={t('circle.presenter')}
          placeHolder={t('circle.presenterPlaceholder')}
          value={values.presenters.map(({ name }) => name).join(', ')}
          onPress={() => setPicker('presenters')}
        />
        <ChoicePair
          isRequired
          tx="circle.status"
          options={[
            { value: 1, tx: 'circle.draft' },
            { value: 2, tx: 'circle.announcement' },
          ]}
          chosen={values.status}
          onChoose={(status) => change({ status })}
        />
      </View>
      {picker === 'start' ? (
        <DateTimeDialog
          mode="datetime"
          title={t('circle.startDateTime')}
          value={start.toDate()}
          onClose={close}
          onConfirm={(date) => {
            // Compared by the minute, so the current one still counts: at 10:05:40 a choice of
            // 10:05 passes and 10:04 doesn't. After the alert the dialog stays open for another
            // choice.
            if (localTime(date).isBefore(presentTime(), 'minute'))
              return showAlert('circle.startIsPast');
            // From now on the start is fixed and no longer moves with the clock.
            change({ start: date.getTime() });
            close();
          }}
        />
      ) : null}
      <ModalPickDuration
        visible={picker === 'duration'}
        duration={values.duration}
        onChoose={(duration) => change({ duration })}
        onClose={close}
      />
      <ModalPickPresenter
        visible={picker === 'presenters'}
        circleId={circle_id}
        presenters={values.presenters}
        onChange={(presenters) => change({ presenters })}
        onClose={close}
      />
    </FormScreen>
  );
};
