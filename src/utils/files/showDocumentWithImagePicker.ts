import { ATTACHMENTS } from './fileLimits';
import { type PickedDocument, pickDocument } from './pickDocument';

/**
 * A document for a list of attachments: `onDone` gets a new list with it at its end, `onFinally`
 * runs in any case once the picker has closed.
 */
export const showDocumentWithImagePicker = async <Entry>(
  list: readonly Entry[] | null | undefined,
  onDone: (list: (Entry | PickedDocument)[]) => void,
  onFinally?: () => void,
) => {
  const document = await pickDocument(ATTACHMENTS);
  if (document) onDone([...(list ?? []), document]);
  onFinally?.();
};
