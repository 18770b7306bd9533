import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PrimaryButton } from '../../../Components/buttons/PrimaryButton';
import { BottomSheet } from '../../../Components/dialogs/BottomSheet';
import { TextInputSingle } from '../../../Components/forms/FormTextInput';
import { LoadingOverlay } from '../../../Components/frame/LoadingOverlay';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { FontPicker } from '../../../Image/FontPicker';
import { useText } from '../../../i18n/useText';
import { alert } from '../../../utils/alert';
import { askToDiscard } from '../../../utils/askToDiscard';
import { Colors } from '../../../utils/colors';
import { normalize } from '../../../utils/normalize';
import { showToast } from '../../../utils/showToast';
import { useOneAtATime } from '../../../utils/useOneAtATime';
import { useUnsavedGuard } from '../../../utils/useUnsavedGuard';
import type { Plan } from '../plan';
import { FileField } from './parts/FileField';
import { useUploadDocument } from './queries';
import { type DocumentKind, documentKinds } from './records';
import { useChosenFile } from './useChosenFile';

type Props = {
  visible: boolean;
  kind: DocumentKind;
  plan: Plan;
  onClose: () => void;
  onFinish: () => void;
};

/** Asks for a document's name and file and uploads them. It is empty each time it opens. */
export const DocumentUploadSheet = ({ visible, ...rest }: Props) =>
  visible ? <UploadSheet {...rest} /> : null;

const UploadSheet = ({ kind, plan, onClose, onFinish }: Omit<Props, 'visible'>) => {
  const t = useText();
  const { type, photoTypes, texts } = documentKinds[kind];
  const [name, setName] = useState('');
  const { file, ...choices } = useChosenFile(photoTypes);
  const { mutateAsync: upload, isPending } = useUploadDocument(plan, type);
  const isUnsaved = name !== '' || !!file;
  useUnsavedGuard(isUnsaved);

  const save = useOneAtATime(async () => {
    if (!name) return alert('', t('Medicine.SelectModal.alertDocument'));
    if (!file?.part) return alert('', t('Medicine.SelectModal.alertSelect'));
    try {
      await upload({ name, file: file.part });
      showToast(true, 'success', t(texts.uploaded), t(texts.isProcessing));
      onFinish();
      onClose();
    } catch (failure) {
      alert(t('utils.alertError'), refusalOf(failure) ?? t(texts.failed));
    }
  });

  const close = () => {
    if (isPending) return;
    if (!isUnsaved) return onClose();
    askToDiscard(onClose);
  };

  return (
    <BottomSheet visible onClose={close} label={t(texts.title)}>
      <View style={styles.sheet}>
        <TranslatedText role="heading" tx={texts.title} style={styles.title} />
        <TextInputSingle
          title={t(texts.name)}
          placeHolder={t('Medicine.SelectModal.medicinePlaceholder')}
          value={name}
          onTextChange={setName}
        />
        <FileField file={file} {...choices} />
        <View style={styles.buttons}>
          <PrimaryButton
            tx="common.cancel"
            onPress={close}
            customStyle={[styles.button, styles.cancel]}
            textStyle={styles.cancelText}
          />
          <PrimaryButton
            tx="common.save"
            disabled={isPending || (file && !file.part)}
            onPress={save}
            customStyle={styles.button}
          />
        </View>
        {isPending ? <LoadingOverlay /> : null}
      </View>
    </BottomSheet>
  );
};

/** What the back end says of a document that it doesn't take. */
const refusalOf = (failure: unknown) => {
  const { response } = failure as { response?: { data?: { message?: unknown } } };
  const message = response?.data?.message;
  return typeof message === 'string' && message ? message : undefined;
};

const styles = StyleSheet.create({
  sheet: { paddingHorizontal: 16 },
  title: {
    color: Colors.neutral_90,
    fontFamily: FontPicker.bold,
    fontSize: normalize(18),
    marginBottom: 20,
  },
  buttons: { flexDirection: 'row', gap: 12, marginTop: 24 },
  button: { flex: 1 },
  cancel: { backgroundColor: Colors.primary_50 },
  cancelText: { color: Colors.blue_primary },
});
