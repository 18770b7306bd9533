/*
 * Shows a bottom sheet headed by the entry's own row, with deleting for a file and renaming for a
 * folder. Renaming is left to the parent through onRename. Deleting first closes the sheet and
 * asks in an alert, and only the alert's delete button starts the request. If canChange is false,
 * the row stands there alone.
 */
import { backEnd } from '../../../../api/backEnd';
import type { CircleAttachment, CircleDocumentEntry } from '../../../../api/records/circles';
import { unlessGone } from '../../../../api/unlessGone';
import { MenuEntry } from '../../../../Components/buttons/MenuEntry';
import { BottomSheet } from '../../../../Components/dialogs/BottomSheet';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { alert } from '../../../../utils/alert';
import { Colors } from '../../../../utils/colors';
import { tell } from '../../../../utils/tell';
import type { useCircleChange } from '../../shared/useCircleChange';
import { CircleDocumentItem } from './CircleDocumentItem';

type Props = {
  entry: CircleDocumentEntry;
  canChange: boolean;
  change: ReturnType<typeof useCircleChange>['change'];
  onRename: () => void;
  onClose: () => void;
};

/** What can be done with a file or a folder: the one is deleted, the other gets another name. */
export const OptionMenu = ({ entry, canChange, change, onRename, onClose }: Props) => {
  const t = useText();
  const { file, folder } = entry;

  // The request is made inside the function given to change, not before it. The success message
  // comes after the awaited delete, so a failure that unlessGone throws on skips the message.
  const remove = ({ id }: CircleAttachment) =>
    change(async () => {
      await backEnd().deleteDocumentCircle(id).catch(unlessGone);
      tell(t('CircleDetail.CircleDocument.deleteComplete'), { at: 'bottom' });
    });

  const askToDelete = (document: CircleAttachment) => {
    // The sheet goes before the alert opens, so the question doesn't compete with it. The document
    // is passed along as an argument, so deleting doesn't depend on the sheet still being there.
    onClose();
    const question = t('CircleDetail.CircleDocument.deleteAlertMessage');
    alert(t('common.alert'), `${question} ${document.name || document.url} ?`, [
      { text: t('common.cancel'), style: 'cancel' },
      { text: t('common.delete'), style: 'destructive', onPress: () => void remove(document) },
    ]);
  };

  return (
    <BottomSheet visible onClose={onClose} label={t('Forum.options')}>
      <CircleDocumentItem entry={entry} />
      {canChange && file ? (
        <MenuEntry
          icon={Images.TrashBin}
          tx="CircleDetail.CircleDocument.delete"
          color={Colors.error}
          onPress={() => askToDelete(file)}
        />
      ) : null}
      {canChange && folder ? (
        <MenuEntry
          icon={Images.Pen}
          tx="CircleDetail.CircleDocument.changeName"
          onPress={onRename}
        />
      ) : null}
    </BottomSheet>
  );
};
