/*
 * Edits a circle's name and description, or deletes the circle. The form starts from the route's
 * `circle_detail`, and both actions take the same steps: send the request, insist on a circle in
 * the answer, reload, tell the doctor, leave. Deleting goes through `DeleteCircleModal` first and
 * ends by replacing the screen with the circle stack. The screen counts as saving during either
 * request.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { backEnd } from '../../../api/backEnd';
import { thenReload } from '../../../api/reload';
import { unlessGone } from '../../../api/unlessGone';
import { MenuEntry } from '../../../Components/buttons/MenuEntry';
import { FormScreen } from '../../../Components/forms/FormScreen';
import { useForm } from '../../../Components/forms/useForm';
import { Images } from '../../../Image/Images';
import type { TextKey } from '../../../i18n/textKey';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { Colors } from '../../../utils/colors';
import { tell } from '../../../utils/tell';
import { reloadCircle, reloadCircleList } from '../queries';
import type { CircleParams } from '../routes';
import { CircleFields } from '../shared/CircleFields';
import { tellCircleFailure } from '../shared/tellCircleFailure';
import { useCircleChange } from '../shared/useCircleChange';
import { DeleteCircleModal } from './DeleteCircleModal';

/** An answer without the circle means that nothing was changed. */
const confirmed = async (answer: Promise<unknown>) => {
  // An empty answer becomes an error here, so that it takes the same path as a failed request.
  if (!(await answer)) throw new Error('No circle came back');
};

export default function EditCircle() {
  const t = useText();
  const {
    id,
    name,
    description = '',
  } = useRoute<RouteProp<CircleParams, 'EditCircle'>>().params.circle_detail;
  const [isDeleting, setDeleting] = useState(false);
  const { isBusy, change } = useCircleChange({ matter: 'EditCircle.deleteCircle', name });
  const screen = useOwnScreen();

  // Reads `form`, which is declared further down. That works because `say` is called only after a
  // save or a deletion, when `form` has long been set.
  const say = (done: TextKey) =>
    tell(`${t(done).trim()} "${form.values.name}" ${t('EditCircle.successfully')}`, {
      at: 'bottom',
    });

  const form = useForm({
    initial: { name, description },
    draft: `circle ${id}`,
    about: (values) => ({ matter: 'EditCircle.title', name: values.name }),
    check: (values) => (values.name.trim() ? undefined : 'EditCircle.namePlaceholder'),
    save: async (values, merge) => {
      // The circle is read again just before saving, so that `merge` gets the server's present
      // name and description and not those from the route. If no circle comes back, the form's own
      // values stand in.
      const { name, description = '' } = (await backEnd().getCircleDetail(id)) ?? values;
      const body = { ...(await merge({ name, description })), is_private: 0 } as const;
      await thenReload(confirmed(backEnd().updateCircle(id, body)), () => reloadCircle(id));
    },
    onRefused: tellCircleFailure,
    onSaved: (_, leave) => {
      say('EditCircle.editedCircle');
      leave();
    },
  });

  const remove = () =>
    change(async () => {
      // `catch` comes after `confirmed`, so `unlessGone` gets the error of an empty answer as well
      // as that of a failed request.
      await thenReload(confirmed(backEnd().deleteCircle(id)).catch(unlessGone), reloadCircleList);
      say('EditCircle.deletedCircle');
      form.leave(() => screen.replace('CircleStack'));
    });

  return (
    <FormScreen
      tx="EditCircle.title"
      button={{ tx: 'EditCircle.save', onPress: form.submit }}
      isSaving={form.isSaving || isBusy}
      isLost={form.isLost}
    >
      <CircleFields values={form.values} onChange={form.change} />
      <View style={styles.entry}>
        <MenuEntry
          icon={Images.OUT_CIRCLE}
          tx="EditCircle.deleteCircle"
          color={Colors.error}
          onPress={() => setDeleting(true)}
        />
      </View>
      <DeleteCircleModal
        visible={isDeleting}
        onClose={() => setDeleting(false)}
        onConfirm={() => {
          setDeleting(false);
          void remove();
        }}
      />
    </FormScreen>
  );
}

/** So that the entry's icon is in line with the fields */
const styles = StyleSheet.create({ entry: { marginHorizontal: -16 } });
