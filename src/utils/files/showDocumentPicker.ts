import { PAPERS } from './fileLimits';
import { type PickedDocument, pickDocument } from './pickDocument';

/** Nothing is called when the doctor picks none. */
export const showDocumentPicker = async (onPicked: (document: PickedDocument) => void) => {
  const document = await pickDocument(PAPERS);
  if (document) onPicked(document);
};
