import type { NewPersonBody, Person } from '../../api/records/patients';
import type { Id } from '../../api/records/values';
import { translate } from '../../i18n/i18n';
import type { TextKey } from '../../i18n/textKey';
import { youngAge } from '../../utils/age';
import { localTime } from '../../utils/dates';
import { isNumeric } from '../../utils/numbers';
import { isPatientPhone } from '../../utils/phoneNumber';
import { typedName } from '../../utils/typedName';

export const genders = [
  { id: 1, label: 'common.male' },
  { id: 2, label: 'common.female' },
  { id: 3, label: 'common.other' },
] as const;

/** None where nobody gave it. */
export const genderLabel = (gender: Person['gender']) =>
  gender ? (genders.find(({ id }) => id === gender)?.label ?? 'common.other') : undefined;

/** Whether somebody is the patient himself or one of his family */
export const relationLabel = (person?: Pick<Person, 'parent_type'>) =>
  person?.parent_type ? 'common.parent' : 'common.patient';

/** The account's picture shows who holds it: his family would stand there with his face. */
export const pictureOf = (person?: Partial<Pick<Person, 'parent_type' | 'avatar' | 'user'>>) =>
  (person?.parent_type ? undefined : person?.user?.avatar) || person?.avatar;

/** "8 tháng tuổi"; nothing for those who are told by years */
export const youngAgeText = (birthday?: string | null) => {
  const age = youngAge(birthday);
  return age && `${age.count} ${translate(`common.${age.unit}`)}`;
};

/** "58 tuổi"; nothing where nobody knows it */
export const ageText = ({ age, birthday }: Pick<Person, 'age' | 'birthday'>) =>
  youngAgeText(birthday) ?? (age ? `${age} ${translate('common.yearOld')}` : undefined);

export type PatientForm = {
  name: string;
  gender: (typeof genders)[number]['id'];
  phone: string;
  birthday?: Date;
};

/** What keeps a patient from being added, the first thing only. */
export const checkPatient = ({ name, phone }: PatientForm): TextKey | undefined => {
  if (!typedName(name)) return 'PatientAddScreen.alertPatientName';
  if (!phone) return 'PatientAddScreen.alertPatientPhone';
  if (!isPatientPhone(phone)) return 'PatientAddScreen.alertExistPhone';
  return isNumeric(phone) ? undefined : 'PatientAddScreen.alertPhoneNumber';
};

const dayOf = (date: Date | string) => localTime(date).format('YYYY/MM/DD');

export const newPatientOf = (
  { name, gender, phone, birthday }: PatientForm,
  workspaceId: Id,
): NewPersonBody => ({
  name: typedName(name),
  gender,
  identify_card: '',
  phone,
  workspace_id: workspaceId,
  birthday: birthday && dayOf(birthday),
});

/** Whether the back end keeps a patient just as he was typed. */
export const isSamePatient = (person: Person, { name, phone, gender, birthday }: NewPersonBody) =>
  typedName(person.name) === name &&
  person.phone === phone &&
  person.gender === gender &&
  (person.birthday ? dayOf(person.birthday) : undefined) === birthday;
