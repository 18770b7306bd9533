/*
 * Shows a form sheet with one required text field, plus a description when a link is added. The
 * kind picks the texts, the hook that sends and the fields shown. On saving, the trimmed values go
 * to that hook's sender, and thenReload gets the request along with a reload of the circle's
 * documents; a refusal goes to tellCircleFailure.
 */
import { thenReload } from '../../../../api/reload';
import { FormSheet } from '../../../../Components/forms/FormSheet';
import { TextInputSingle } from '../../../../Components/forms/FormTextInput';
import { useForm } from '../../../../Components/forms/useForm';
import { useText } from '../../../../i18n/useText';
import { tell } from '../../../../utils/tell';
import { tellCircleFailure } from '../../shared/tellCircleFailure';
import { placeName, reloadDocuments, useAddFolder, useAddLink } from '../queries';
import type { NewKind, Place } from '../records';

type Props = { kind: NewKind; place: Place; onClose: () => void };

const texts = {
  folder: {
    header: 'CircleDetail.AddDocumentModal.addFolder',
    label: 'CircleDetail.AddDocumentModal.folderName',
    save: 'CircleDetail.AddDocumentModal.addNew',
  },
  link: {
    header: 'CircleDetail.AddDocumentModal.addLink',
    label: 'CircleDetail.AddDocumentModal.link',
    save: 'CircleDetail.AddDocumentModal.save',
  },
} as const;

/** Adds a folder or a link to a place among the documents. */
export const AddDocumentModal = ({ kind, place, onClose }: Props) => {
  const t = useText();
  const { header, label, save } = texts[kind];
  // Both hooks run whatever the kind is, since React needs the same hooks in the same order on
  // each render. Only one sender is used.
  const addFolder = useAddFolder(place);
  const addLink = useAddLink(place);

  // For a folder this draft name comes out the same as the one in useAddFolder, and for a link the
  // same as in useAddLink, so change them together.
  const form = useForm({
    initial: { value: '', description: '' },
    draft: `new ${kind} in ${placeName(place)}`,
    about: ({ value }) => ({ matter: header, name: value }),
    save: ({ value, description }) =>
      thenReload<unknown>(
        kind === 'folder'
          ? addFolder(value.trim())
          : addLink({ url: value.trim(), name: description.trim() }),
        () => reloadDocuments(place.circleId),
      ),
    onSaved: (_, leave) => {
      tell(t('CircleDetail.CircleDocument.uploadDocumentSuccessfully'));
      leave(onClose);
    },
    onRefused: tellCircleFailure,
  });

  // Spaces alone don't count as a value. A link's description may stay empty.
  const canSave = !!form.values.value.trim();

  return (
    <FormSheet tx={header} form={form} saveTx={save} canSave={canSave} onClose={onClose}>
      <TextInputSingle
        autoFocus
        onSubmit={kind === 'folder' && canSave ? form.submit : undefined}
        require
        title={t(label)}
        placeHolder={t(label)}
        keyboardType={kind === 'link' ? 'url' : 'default'}
        value={form.values.value}
        onTextChange={(value) => form.change({ value })}
      />
      {kind === 'link' ? (
        <TextInputSingle
          title={t('CircleDetail.AddDocumentModal.description')}
          placeHolder={t('CircleDetail.AddDocumentModal.descriptionPlaceholder')}
          value={form.values.description}
          onTextChange={(description) => form.change({ description })}
        />
      ) : null}
    </FormSheet>
  );
};
