import { backEnd } from '../../../api/backEnd';
import type { Circle } from '../../../api/records/circles';
import { useForm } from '../../../Components/forms/useForm';
import { useText } from '../../../i18n/useText';
import { replace } from '../../../navigation/navigationService';
import { showToast } from '../../../utils/showToast';
import { CircleType } from '../records';

type Entries = { name: string; description: string; type: Circle['type'] };

const empty: Entries = { name: '', description: '', type: CircleType.closed };

const create = async (entries: Entries) => {
  const circle = await backEnd().createCircle(entries);
  if (!circle?.id) throw new Error('No circle came back');
  // The circle stands; its owner can make the stream's room later, too.
  if (entries.type === CircleType.open)
    await backEnd()
      .createLivestream(circle.id)
      .catch(() => {});
  return circle;
};

/** The entries of a new circle. It opens in place of the form. */
export const useCreation = () => {
  const t = useText();
  const form = useForm({
    initial: empty,
    save: create,
    onSaved: ({ id }, leave) => {
      showToast(false, 'success', t('AddCircle.createdCircle', { value: form.values.name }).trim());
      leave(() => replace('CircleDetail', { circle_id: id, isMember: true, isCreating: true }));
    },
  });
  return form;
};
