/*
 * The form behind both a new and an existing address. The parent supplies the starting values, the
 * way to save and, for an existing address, the way to remove it. The useForm hook holds the
 * values and runs the check and the saving; each field reports its change to it as a partial form.
 * Saving and removing both reload the address lists and end in finish, which shows a message and
 * leaves.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { thenReload } from '../../../../api/reload';
import { tellFailure } from '../../../../api/tellFailure';
import { IconButton } from '../../../../Components/buttons/IconButton';
import { OutlinedButton } from '../../../../Components/buttons/OutlinedButton';
import { FormScreen } from '../../../../Components/forms/FormScreen';
import { TextInputMultiline, TextInputSingle } from '../../../../Components/forms/FormTextInput';
import { SwitchRow } from '../../../../Components/forms/SwitchRow';
import type { Merge } from '../../../../Components/forms/saveChanges';
import { useForm } from '../../../../Components/forms/useForm';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import type { TextKey } from '../../../../i18n/textKey';
import { useText } from '../../../../i18n/useText';
import { useOwnScreen } from '../../../../navigation/useOwnScreen';
import { askToConfirm } from '../../../../utils/askToConfirm';
import { Colors } from '../../../../utils/colors';
import { asReceiverPhone, isReceiverPhone } from '../../../../utils/phoneNumber';
import { tell } from '../../../../utils/tell';
import { reloadAddresses } from '../queries';
import { type AddressForm, checkAddress, DEFAULT, ORDINARY } from '../records';

type Props = {
  title: TextKey;
  /**
   * Names the draft in useForm. Each address needs its own name, or two forms would share one
   * draft.
   */
  draft: string;
  initial: AddressForm;
  /**
   * Gets the form as typed and a merge function. A new address is sent from the form alone, while
   * EditAddress uses merge on a fresh reading.
   */
  save: (form: AddressForm, merge: Merge<AddressForm>) => Promise<unknown>;
  /** Said once it is saved */
  savedTx: TextKey;
  /** Missing for a new address */
  remove?: () => Promise<unknown>;
};

export const AddressFields = ({ title, draft, initial, save, savedTx, remove }: Props) => {
  const { goBack } = useOwnScreen();
  const t = useText();
  const say = (key: TextKey) => tell(t(key), { at: 'bottom' });
  // Calls leave, which is declared further down. That works because finish runs only after a save
  // or a removal, when useForm has long returned.
  const finish = (key: TextKey) => {
    say(key);
    leave();
  };
  const { values, change, submit, isSaving, isLost, leave } = useForm({
    initial,
    draft,
    // The reload is tied to the save itself, so callers of this component needn't refresh the
    // lists.
    save: (form, merge) => thenReload(save(form, merge), reloadAddresses),
    about: () => ({ matter: title }),
    check: checkAddress,
    onSaved: () => finish(savedTx),
  });
  // Removal runs outside useForm, so it needs its own flag. Either flag puts the screen into its
  // saving state.
  const [isRemoving, setRemoving] = useState(false);

  // Takes the function as a parameter because the property may be missing. The bin is drawn only
  // when it exists, and askToConfirm stands between the press and this call.
  const removeIt = async (remove: () => Promise<unknown>) => {
    setRemoving(true);
    try {
      // The message and the leaving come after the await, so a failed removal keeps the form open.
      await thenReload(remove(), reloadAddresses);
      finish('Market.address.deletedSuccessfully');
    } catch (failure) {
      // The text about the failed deletion is handed over as a callback, so tellFailure decides
      // whether it is said.
      tellFailure(failure, () => say('Market.address.deleteFailed'));
    }
    // Reached after success and failure alike, so that the form can be used again when the removal
    // didn't work.
    setRemoving(false);
  };

  // The phone is cleaned by asReceiverPhone on each keystroke, before it enters the form, so the
  // hint below the field and the saved value both rest on the cleaned number. The switch
  // translates between a boolean and the two constants that the form stores. Cancel calls goBack,
  // whereas a finished save or removal calls leave.
  return (
    <FormScreen
      tx={title}
      RightComponents={
        remove ? (
          <IconButton
            icon={Images.TRASH_CAN}
            label={t('common.delete')}
            onPress={() => askToConfirm('Market.address.wantDelete', () => removeIt(remove))}
            iconStyle={styles.trash}
          />
        ) : null
      }
      button={{ tx: 'common.save', onPress: submit }}
      besideButton={
        <OutlinedButton tx="common.cancel" onPress={goBack} customStyle={styles.button} />
      }
      isSaving={isSaving || isRemoving}
      isLost={isLost}
      contentStyle={styles.fields}
    >
      <View style={styles.switch}>
        <SwitchRow
          label={t('Market.address.setDefaultAddress')}
          isOn={values.default === DEFAULT}
          onSwitch={(isOn) => change({ default: isOn ? DEFAULT : ORDINARY })}
        />
      </View>
      <TextInputSingle
        require
        title={t('common.fullname')}
        placeHolder={t('PatientAddScreen.fullnamePlaceholder')}
        value={values.name}
        onTextChange={(name) => change({ name })}
      />
      <TextInputSingle
        require
        title={t('common.phoneNumber')}
        placeHolder={t('Market.address.phonePlaceholder')}
        keyboardType="numeric"
        value={values.phone}
        onTextChange={(phone) => change({ phone: asReceiverPhone(phone) })}
      />
      {isReceiverPhone(values.phone) ? null : (
        <TranslatedText tx="Market.address.phoneErr" style={styles.mistake} />
      )}
      <TextInputMultiline
        title={t('Market.address.city')}
        placeHolder={t('Market.address.cityPlaceholder')}
        minHeight={100}
        value={values.city}
        onTextChange={(city) => change({ city })}
      />
      <TextInputSingle
        require
        title={t('Market.address.specific')}
        placeHolder={t('Market.address.specificPlaceholder')}
        value={values.address}
        onTextChange={(address) => change({ address })}
      />
      <TextInputSingle
        require
        title="Email"
        placeHolder={t('Market.address.emailPlaceholder')}
        keyboardType="email-address"
        value={values.email}
        onTextChange={(email) => change({ email })}
      />
    </FormScreen>
  );
};

/**
 * The hint's margin of -16 takes back the space under the phone field, and its own 16 below
 * restores it before the next one. A gap other than 0 between the fields would upset this.
 */
const styles = StyleSheet.create({
  fields: { gap: 0 },
  switch: { marginBottom: 16 },
  trash: { tintColor: Colors.gray_500 },
  button: { flex: 1 },
  // Belongs to the field above, which keeps its distance.
  mistake: { ...textStyles.caption, color: Colors.error, marginBottom: 16, marginTop: -16 },
});
