/*
 * Shows a sheet with a name field and a note field, while the wording, the check and the saving
 * come from its caller. useForm holds both values, and each keystroke goes back into it through
 * form.change. The check and the save receive trimmed texts, and a save also gets the form's merge
 * to pass on. Once saved, the form confirms if there is a text for it, then closes and tells the
 * caller.
 */
import { askWhoseVersion } from '../../../../Components/forms/askWhoseVersion';
import { FormSheet } from '../../../../Components/forms/FormSheet';
import { TextInputMultiline, TextInputSingle } from '../../../../Components/forms/FormTextInput';
import type { Merge } from '../../../../Components/forms/saveChanges';
import { useForm } from '../../../../Components/forms/useForm';
import type { TextKey } from '../../../../i18n/textKey';
import { useText } from '../../../../i18n/useText';
import { usePatientName } from '../../../Careplan/queries';
import type { Plan } from '../../plan';
import type { NewSymptom } from '../records';

type Texts = Record<'title' | 'namePlaceholder' | 'note' | 'notePlaceholder' | 'send', TextKey> & {
  name?: TextKey;
  /**
   * Without this text, saving ends with no confirmation.
   */
  saved?: TextKey;
};

type Props = {
  draft: string;
  plan: Plan;
  texts: Texts;
  isNoteLong?: boolean;
  /** Why the symptom is refused, if it is. */
  check: (name: string, note: string) => TextKey | undefined;
  save: (symptom: NewSymptom, merge: Merge<NewSymptom>) => Promise<unknown>;
  onSaved?: () => void;
  onClose: () => void;
};

/** Asks for a symptom's name and a note. It is empty each time it opens. */
export const NewSymptomForm = ({
  draft,
  plan,
  texts,
  isNoteLong,
  check,
  save,
  onSaved,
  onClose,
}: Props) => {
  const t = useText();
  const patientName = usePatientName(plan);
  const form = useForm({
    initial: { name: '', note: '' },
    draft,
    // Trimmed just as for saving, so a name of three spaces reaches the caller's check as '' and
    // can be refused as missing.
    check: ({ name, note }) => check(name.trim(), note.trim()),
    save: ({ name, note }, merge) => save({ name: name.trim(), note: note.trim() }, merge),
    about: () => ({ matter: texts.title, name: patientName }),
    onConflict: (theirs, fields, mine) =>
      askWhoseVersion(theirs, mine, fields, 'SymptomUpdate.AddSymptomModal.alreadyNoted'),
    onSaved: (_, leave, confirm) => {
      if (texts.saved) confirm(texts.saved);
      // The sheet closes before the caller hears of it, so a reload started in onSaved comes after
      // onClose.
      leave(() => {
        onClose();
        onSaved?.();
      });
    },
  });

  const Note = isNoteLong ? TextInputMultiline : TextInputSingle;
  return (
    <FormSheet tx={texts.title} form={form} saveTx={texts.send} onClose={onClose}>
      <TextInputSingle
        autoFocus
        title={texts.name && t(texts.name)}
        placeHolder={t(texts.namePlaceholder)}
        value={form.values.name}
        onTextChange={(name) => form.change({ name })}
      />
      <Note
        title={t(texts.note)}
        placeHolder={t(texts.notePlaceholder)}
        value={form.values.note}
        onTextChange={(note) => form.change({ note })}
      />
    </FormSheet>
  );
};
