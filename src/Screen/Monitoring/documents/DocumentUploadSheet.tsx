/*
 * Collects a name and a file, checks them and hands them to useUploadDocument. The kind chooses
 * the texts and the accepted photo types, and useForm runs the steps: check, save, then either
 * confirm and close or show why it was refused. The inner component is mounted only while visible,
 * so its hooks start afresh with each opening.
 */
import { reasonOf } from '../../../api/reasonOf';
import { FormSheet } from '../../../Components/forms/FormSheet';
import { TextInputSingle } from '../../../Components/forms/FormTextInput';
import { useForm } from '../../../Components/forms/useForm';
import { useText } from '../../../i18n/useText';
import { alert } from '../../../utils/alert';
import { useIsPreparing } from '../../../utils/files/preparing';
import { usePatientName } from '../../Careplan/queries';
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
};

/** Asks for a document's name and file and uploads them. It is empty each time it opens. */
export const DocumentUploadSheet = ({ visible, ...rest }: Props) =>
  visible ? <UploadSheet {...rest} /> : null;

const UploadSheet = ({ kind, plan, onClose }: Omit<Props, 'visible'>) => {
  const t = useText();
  const { photoTypes, texts } = documentKinds[kind];
  // For example "testResult of 9". useUploadDocument builds the same string for its own records,
  // so change both together.
  const draft = `${kind} of ${plan.planId}`;
  const { file, ...choices } = useChosenFile(photoTypes, draft);
  const isPreparing = useIsPreparing();
  const upload = useUploadDocument(plan, kind);
  const patientName = usePatientName(plan);
  const form = useForm({
    initial: { name: '' },
    draft,
    hasMore: !!file,
    // The name is checked first, so one message shows at a time. A photo still being prepared has
    // no `part` and counts as no file.
    check: ({ name }) => {
      if (!name) return texts.noName;
      return file?.part ? undefined : texts.noFile;
    },
    // The check has already turned away a missing part; the test here satisfies the type.
    save: async ({ name }) => file?.part && upload(name, file.part),
    about: () => ({ matter: texts.title, name: patientName }),
    onSaved: (_, leave, confirm) => {
      confirm(texts.uploaded, { more: t(texts.isProcessing) });
      leave(onClose);
    },
    // The server's reason goes first, and the kind's own text stands in when there is none.
    onRefused: (failure) => alert(t('utils.alertError'), reasonOf(failure) || t(texts.failed)),
  });

  return (
    <FormSheet
      tx={texts.title}
      form={form}
      saveTx={texts.save}
      canSave={!isPreparing}
      onClose={onClose}
    >
      <TextInputSingle
        title={t(texts.name)}
        placeHolder={t(texts.placeholder)}
        value={form.values.name}
        onTextChange={(name) => form.change({ name })}
      />
      <FileField tx={texts.choose} file={file} {...choices} />
    </FormSheet>
  );
};
