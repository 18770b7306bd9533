/*
 * Shows a form sheet that starts with the folder's present name and sends the changed one to the
 * back end. The check runs on the form's values, the save is followed by a reload of the circle's
 * documents, and a refusal goes to tellCircleFailure.
 */
import { backEnd } from '../../../../api/backEnd';
import type { CircleFolder } from '../../../../api/records/circles';
import type { GivenId } from '../../../../api/records/values';
import { thenReload } from '../../../../api/reload';
import { FormSheet } from '../../../../Components/forms/FormSheet';
import { TextInputSingle } from '../../../../Components/forms/FormTextInput';
import { useForm } from '../../../../Components/forms/useForm';
import { useText } from '../../../../i18n/useText';
import { tell } from '../../../../utils/tell';
import { tellCircleFailure } from '../../shared/tellCircleFailure';
import { reloadDocuments } from '../queries';

type Props = { folder: CircleFolder; circleId: GivenId; onClose: () => void };

/** Gives a folder another name. */
export const EditNameModal = ({ folder, circleId, onClose }: Props) => {
  const t = useText();
  // The folder's id is part of the draft's name, so that what is typed for one folder doesn't turn
  // up in another: folder 12 has "name of folder 12".
  const form = useForm({
    initial: { name: folder.name },
    draft: `name of folder ${folder.id}`,
    about: ({ name }) => ({ matter: 'CircleDetail.CircleDocument.changeName', name }),
    // A name of nothing but spaces trims to an empty string and yields the message; any other name
    // yields undefined, which stands for no objection.
    check: ({ name }) => (name.trim() ? undefined : 'CircleDetail.CircleDocument.changeNameFailed'),
    save: ({ name }) =>
      thenReload(backEnd().updateDocumentFolderCircle(circleId, folder.id, { name }), () =>
        reloadDocuments(circleId),
      ),
    onSaved: (_, leave) => {
      tell(t('CircleDetail.CircleDocument.changeNameCompleted'), { at: 'bottom' });
      leave(onClose);
    },
    onRefused: tellCircleFailure,
  });

  return (
    <FormSheet
      tx="CircleDetail.CircleDocument.changeName"
      form={form}
      saveTx="common.confirm"
      closeTx="common.close"
      onClose={onClose}
    >
      <TextInputSingle
        autoFocus
        onSubmit={form.submit}
        title={t('CircleDetail.AddDocumentModal.folderName')}
        value={form.values.name}
        onTextChange={(name) => form.change({ name })}
      />
    </FormSheet>
  );
};
