import { backEnd } from '../../../api/backEnd';
import { NEWEST_FIRST } from '../../../api/pages';
import type { Circle } from '../../../api/records/circles';
import type { Id } from '../../../api/records/values';
import { thenReload } from '../../../api/reload';
import { useForm } from '../../../Components/forms/useForm';
import { useSendOnce } from '../../../Components/forms/useSendOnce';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { useKept } from '../../../session/useKept';
import { useSession } from '../../../session/useSession';
import { tell } from '../../../utils/tell';
import { reloadCircleList } from '../queries';
import { CircleType, isOwnerOf } from '../records';

type Entries = { name: string; description: string; type: Circle['type'] };

const empty: Entries = { name: '', description: '', type: CircleType.closed };

const DRAFT = 'new circle';

/** The doctor's newest circles */
const readNewest = async () => {
  const page = { status: 'accepted', page_num: 1, page_size: 10 } as const;
  const { data } = await backEnd().getMyCircles({ ...page, ...NEWEST_FIRST });
  return data ?? [];
};

/**
 * If the answer was lost, the next try finds the new circle instead of creating another, but never
 * an older one with the same name.
 */
const useCreateOnce = () => {
  const userId = useSession()?.userID;
  const older = useKept<Id[]>(`${DRAFT}/older ones`);
  return useSendOnce<Entries, Circle>({
    draft: DRAFT,
    send: async (entries) => {
      if (!older.read()) older.write((await readNewest()).map(({ id }) => id));
      const circle = await backEnd().createCircle(entries);
      if (!circle?.id) throw new Error('No circle came back');
      return circle;
    },
    find: async ({ name, description, type }) => {
      const known = older.read();
      // Nothing has been sent yet.
      if (!known) return undefined;
      return (await readNewest()).find(
        (circle) =>
          !known.includes(circle.id) &&
          isOwnerOf(circle, userId) &&
          circle.type === type &&
          circle.name.trim() === name.trim() &&
          (circle.description ?? '').trim() === description.trim(),
      );
    },
    edit: ({ id }, { name, description }) =>
      backEnd().updateCircle(id, { name, description, is_private: 0 }),
    canEdit: (former, { type }) => former.type === type,
    describe: ({ name }) => name,
  });
};

/** The form of a new circle. When it is saved, the circle opens in its place. */
export const useCircleForm = () => {
  const t = useText();
  const screen = useOwnScreen();
  const createOnce = useCreateOnce();
  const form = useForm({
    initial: empty,
    draft: DRAFT,
    about: ({ name }) => ({ matter: 'AddCircle.createCircle', name }),
    save: async (entries) => {
      const circle = await thenReload(createOnce(entries), reloadCircleList);
      // The circle exists now. If this fails, its owner can create the stream's room later.
      if (entries.type === CircleType.open)
        await backEnd()
          .createLivestream(circle.id)
          .catch(() => {});
      return circle;
    },
    onSaved: ({ id }, leave) => {
      tell(t('AddCircle.createdCircle', { value: form.values.name }).trim(), { at: 'bottom' });
      leave(() =>
        screen.replace('CircleDetail', { circle_id: id, isMember: true, isCreating: true }),
      );
    },
  });
  return form;
};
