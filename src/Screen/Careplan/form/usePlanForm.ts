/*
 * Ties the form of a plan to its sending. On submit it first checks whether the doctor would drop
 * out of the team and asks him if so; then `useForm` calls `save`, which builds the body with
 * `bodyOf` and sends it. The outcome leads either to leaving the screen or to a message.
 */
import { reasonOf } from '../../../api/reasonOf';
import type { Person } from '../../../api/records/patients';
import type { Merge } from '../../../Components/forms/saveChanges';
import { useForm } from '../../../Components/forms/useForm';
import { translate } from '../../../i18n/i18n';
import type { TextKey } from '../../../i18n/textKey';
import { useDoctorId } from '../../../session/useDoctorId';
import { ask } from '../../../utils/ask';
import { tell } from '../../../utils/tell';
import { useOneAtATime } from '../../../utils/useOneAtATime';
import { type SentPlan, useSendPlan } from './queries';
import { locksOut, type PlanForm } from './records';

type Options = {
  initial: PlanForm;
  /** See `useForm`. */
  draft: string;
  /**
   * Matters only for an empty team, which locks nobody out of a new plan.
   */
  isNew?: boolean;
  patient?: Pick<Person, 'name'>;
  /** As `save` of `useForm` */
  bodyOf: (form: PlanForm, merge: Merge<PlanForm>) => Promise<SentPlan>;
  texts: { title: TextKey; saved: TextKey; failed: TextKey };
  /** Goes back one screen when absent. */
  goOn?: () => void;
};

/** The form of a new plan or of changes to one. */
export const usePlanForm = ({
  initial,
  draft,
  isNew = false,
  patient,
  bodyOf,
  texts,
  goOn,
}: Options) => {
  const doctorId = useDoctorId();
  // Gets the same `draft` as `useForm` below.
  const sendPlan = useSendPlan(draft);
  const form = useForm({
    initial,
    draft,
    about: () => ({ matter: texts.title, name: patient?.name }),
    describe: ({ mainDoctor }) => ({ mainDoctor: mainDoctor?.name }),
    save: async (values, merge) => sendPlan(await bodyOf(values, merge)),
    onSaved: (isDone, leave, confirm) => {
      // `isDone` is false when the service took the plan without reporting status 200. The form is
      // left all the same, but nothing claims that the plan is saved.
      if (isDone) confirm(texts.saved, { at: 'bottom' });
      leave(goOn);
    },
    // At the top, clear of the button that tries again
    onRefused: (failure) =>
      tell(translate(texts.failed), { more: reasonOf(failure) || translate('common.tryAgain') }),
  });

  const submit = useOneAtATime(async () => {
    // For doctor 1 and a team of doctor 2 alone, `locksOut` is true and the question comes up;
    // declining returns before anything is sent. `&&` skips the question for members.
    if (locksOut(form.values, doctorId, isNew) && !(await wantsToStayOut())) return;
    await form.submit();
  });

  // `submit` must follow the spread: it replaces the form's own, which would send without the team
  // check.
  return { ...form, submit };
};

/**
 * Resolves to the value of the pressed button: false to go on editing, true to save despite
 * leaving the team.
 */
const wantsToStayOut = () =>
  ask(translate('common.alert'), translate('CareplanEdit.notInTeam'), [
    { text: translate('common.stay'), style: 'cancel', value: false },
    { text: translate('common.save'), value: true },
  ]);
