import { useMutation } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { PrimaryButton } from '../../../../Components/buttons/PrimaryButton';
import { TextInputMultiline, TextInputSingle } from '../../../../Components/forms/FormTextInput';
import { LoadingOverlay } from '../../../../Components/frame/LoadingOverlay';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { FontPicker } from '../../../../Image/FontPicker';
import type { TextKey } from '../../../../i18n/textKey';
import { useText } from '../../../../i18n/useText';
import { normalize } from '../../../../utils/normalize';
import { showAlert } from '../../../../utils/showAlert';
import { useOneAtATime } from '../../../../utils/useOneAtATime';

type Texts = Record<'title' | 'namePlaceholder' | 'note' | 'notePlaceholder' | 'send', TextKey>;

type Props = {
  texts: Texts & { name?: TextKey };
  isNoteLong?: boolean;
  /** What is missing, if anything is. */
  missing: (name: string, note: string) => TextKey | undefined;
  save: (name: string, note: string) => Promise<unknown>;
  onSaved: () => void;
};

/** Keeps what was typed until the back end has it. */
export const NewSymptomForm = ({ texts, isNoteLong, missing, save, onSaved }: Props) => {
  const t = useText();
  const [name, setName] = useState('');
  const [note, setNote] = useState('');
  const { mutateAsync, isPending } = useMutation({
    mutationFn: () => save(name.trim(), note.trim()),
    onSuccess: onSaved,
    onError: () => showAlert('common.unknownErrorMessage'),
  });

  const send = useOneAtATime(async () => {
    const key = missing(name.trim(), note.trim());
    if (key) showAlert(key);
    else await mutateAsync().catch(() => {});
  });

  const Note = isNoteLong ? TextInputMultiline : TextInputSingle;
  return (
    <>
      <TranslatedText role="heading" tx={texts.title} style={styles.title} />
      <TextInputSingle
        title={texts.name && t(texts.name)}
        placeHolder={t(texts.namePlaceholder)}
        value={name}
        onTextChange={setName}
      />
      <Note
        title={t(texts.note)}
        placeHolder={t(texts.notePlaceholder)}
        value={note}
        onTextChange={setNote}
      />
      <PrimaryButton tx={texts.send} disabled={isPending} onPress={() => void send()} />
      {isPending ? <LoadingOverlay /> : null}
    </>
  );
};

const styles = StyleSheet.create({
  title: {
    fontFamily: FontPicker.bold,
    fontSize: normalize(17),
    marginBottom: 16,
    textAlign: 'center',
  },
});
