import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { TextKey } from '../../i18n/textKey';
import { useText } from '../../i18n/useText';
import { ButtonPair } from '../buttons/ButtonPair';
import { BottomSheet } from '../dialogs/BottomSheet';
import { LoadingOverlay } from '../frame/LoadingOverlay';
import { FailureLine } from './FailureLine';

type Props = ({ tx: TextKey; title?: undefined } | { tx?: undefined; title: string }) & {
  /** What `useForm` gives */
  form: {
    isSaving: boolean;
    isLost: boolean;
    submit: () => unknown;
    askToLeave: (way: () => void) => void;
  };
  saveTx?: TextKey;
  /** Of the button that closes the sheet; "Hủy" means too much where something is being cancelled. */
  closeTx?: TextKey;
  canSave?: boolean;
  onClose: () => void;
  children: ReactNode;
};

/**
 * A short form over the screen that it belongs to. Closing it asks before entries are dropped, and
 * while nobody knows whether the server has them.
 */
export const FormSheet = ({
  tx,
  title,
  form: { isSaving, isLost, submit, askToLeave },
  saveTx = 'common.save',
  closeTx = 'common.cancel',
  canSave = true,
  onClose,
  children,
}: Props) => {
  const t = useText();
  const close = () => askToLeave(onClose);

  return (
    <BottomSheet visible hasTitle ownScroll onClose={close} label={tx ? t(tx) : title}>
      <View style={styles.fields}>
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.sheet}>
          {children}
        </ScrollView>
        {isSaving ? <LoadingOverlay /> : null}
      </View>
      {isLost ? <FailureLine tx="common.maybeUnsaved" style={styles.lost} /> : null}
      <ButtonPair
        lesser={{ tx: closeTx, onPress: close }}
        main={{ tx: saveTx, disabled: isSaving || !canSave, onPress: submit }}
        style={styles.buttons}
      />
    </BottomSheet>
  );
};

const styles = StyleSheet.create({
  fields: { flexShrink: 1 },
  sheet: { gap: 12, paddingHorizontal: 16 },
  lost: { paddingHorizontal: 16, paddingTop: 12 },
  buttons: { paddingHorizontal: 16, paddingTop: 16 },
});
