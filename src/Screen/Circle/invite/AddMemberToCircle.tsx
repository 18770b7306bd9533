/*
 * Collects addresses in a form and sends them to `invite` together. `add` moves the address from
 * the field to the list and then looks up its user; `InvitedAddress` shows the entry before and
 * after that. The list runs from the newest entry to the oldest, which both the numbering in `add`
 * and the order in `save` rely on. After sending, the circle is reloaded and the texts from
 * `invite` are told.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { Keyboard, StyleSheet, View } from 'react-native';
import { backEnd } from '../../../api/backEnd';
import { thenReload } from '../../../api/reload';
import { BottomBar } from '../../../Components/buttons/BottomBar';
import { IconButton } from '../../../Components/buttons/IconButton';
import { PrimaryButton } from '../../../Components/buttons/PrimaryButton';
import { FailureLine } from '../../../Components/forms/FailureLine';
import { FormScroll } from '../../../Components/forms/FormScroll';
import { InputField } from '../../../Components/forms/InputField';
import { useForm } from '../../../Components/forms/useForm';
import { LoadingOverlay } from '../../../Components/frame/LoadingOverlay';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { isInvitableAddress } from '../../../utils/emailAddress';
import { showAlert } from '../../../utils/showAlert';
import { tell } from '../../../utils/tell';
import { reloadCircle } from '../queries';
import type { CircleParams } from '../routes';
import { tellCircleFailure } from '../shared/tellCircleFailure';
import { type Invited, invite } from './invite';
import { InvitedAddress } from './parts/InvitedAddress';

/**
 * A failed lookup counts as no user found: spreading null in `add` changes nothing, so the address
 * stays in the list without a name.
 */
const findUser = (email: string) =>
  backEnd()
    .showUserByEmail(email)
    .catch(() => null);

/** Invites doctors by their addresses; whoever has no account yet gets a mail. */
export default function AddMemberToCircle() {
  const t = useText();
  const { circle_id, title } = useRoute<RouteProp<CircleParams, 'AddMemberToCircle'>>().params;
  const { values, change, submit, isSaving, isLost } = useForm({
    initial: { email: '', entries: [] as Invited[] },
    draft: `doctors for circle ${circle_id}`,
    about: () => ({ matter: 'AddMemberToCircle.addMember' }),
    // An address that is still in the field is invited, too.
    check: ({ email }) =>
      email && !isInvitableAddress(email) ? 'AddMemberToCircle.alertEmail' : undefined,
    save: ({ email, entries }) => {
      // Reversing restores the order of typing, and an address still in the field comes last.
      // Entries c, b, a with d in the field are sent as a, b, c, d.
      const emails = entries.map((entry) => entry.email).reverse();
      return thenReload(invite(circle_id, email ? [...emails, email] : emails), () =>
        reloadCircle(circle_id),
      );
    },
    onRefused: tellCircleFailure,
    // The first text becomes the message and the others go into `more`, one to a line. An empty
    // list gives an empty message instead of undefined.
    onSaved: ([news = '', ...more], leave) => {
      tell(news, { more: more.join('\n'), at: 'bottom' });
      leave();
    },
  });

  const { email, entries } = values;

  /**
   * Adds the address at once, and its name when the server has found it, so that the doctor can go
   * on typing.
   */
  const add = async () => {
    Keyboard.dismiss();
    if (!isInvitableAddress(email)) return showAlert('AddMemberToCircle.alertEmail');
    // The newest entry has the highest index, so adding 1 keeps the React keys distinct: after 3
    // and 1 comes 4. An empty list starts at 1.
    const added: Invited = { email, index: (entries[0]?.index ?? 0) + 1 };
    change({ email: '', entries: [added, ...entries] });
    const user = await findUser(email);
    // The list may have changed during the lookup, so the update starts from `former` and not from
    // the `entries` of this render. `added` is found by identity; if it was removed meanwhile,
    // nothing matches and it doesn't come back.
    change((former) => ({
      entries: former.entries.map((one) => (one === added ? { ...one, ...user } : one)),
    }));
  };

  return (
    <ScreenFrame>
      <HeaderCustom showBack title={title ?? t('AddMemberToCircle.addMember')} />
      <FormScroll contentStyle={styles.fields}>
        <View>
          <InputField
            tx="AddMemberToCircle.email"
            placeholder={t('AddMemberToCircle.email')}
            keyboardType="email-address"
            autoCapitalize="none"
            autoCorrect={false}
            value={email}
            onChangeText={(text) => change({ email: text.trim() })}
            onSubmitEditing={add}
          >
            <IconButton icon={Images.PLUS_CIRCLE_GRAY} label={t('common.add')} onPress={add} />
          </InputField>
        </View>
        {entries.map((entry) => (
          <InvitedAddress
            key={entry.index}
            entry={entry}
            onRemove={() =>
              change({ entries: entries.filter(({ index }) => index !== entry.index) })
            }
          />
        ))}
      </FormScroll>
      <BottomBar>
        {isLost ? <FailureLine tx="common.maybeUnsaved" style={{ paddingBottom: 12 }} /> : null}
        <PrimaryButton
          tx="AddMemberToCircle.sendInvitation"
          disabled={!entries.length || isSaving}
          onPress={submit}
        />
      </BottomBar>
      {isSaving ? <LoadingOverlay /> : null}
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({ fields: { gap: 8, padding: 16 } });
